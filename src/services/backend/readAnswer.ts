import { crashReporter } from '../../platform/crashReporter';
import { SerializeUtil } from '../../utils';
import { ApiPaths } from './ApiPaths';

type Fields = Record<string, unknown>;

/** What the app relies on in one kind of record. */
type Kind = {
  /** Absent when any entry will do. */
  isUsable?: (entry: unknown) => boolean;
  /** The lists that are read without a second look. */
  lists?: readonly string[];
  /** What its pills and rows are called where it has no name. */
  nameless?: string;
};

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const hasId = (entry: unknown) => isRecord(entry) && typeof entry.id === 'number';
/** The way from such a community up to its root would never end. */
const isOwnParent = (entry: unknown) => isRecord(entry) && hasId(entry) && entry.parentDir === entry.id;

const anything: Kind = {};
const record: Kind = { isUsable: hasId };
const careTool: Kind = { isUsable: hasId, lists: ['slotOptions'] };
const household: Kind = { isUsable: hasId, lists: ['directories', 'familyMembers'] };
const friendship: Kind = { isUsable: entry => isRecord(entry) && hasId(entry.user) };
const chat: Kind = { isUsable: hasId, lists: ['posts', 'memberships'] };
const membership: Kind = { isUsable: entry => isRecord(entry) && hasId(entry.groupChat) };
/** A family member names its communities by their ids alone. */
const community: Kind = {
  isUsable: entry => typeof entry === 'number' || (hasId(entry) && !isOwnParent(entry)),
  nameless: 'Community',
};
const snapshot: Kind = {
  lists: ['friends', 'minimalUsers', 'careAsks', 'careOffers', 'careSwaps', 'communityFyis'],
};

/** By the name of the field that holds the record, or a list of them. */
const kinds = new Map<string, Kind>(
  Object.entries({
    availabilities: record,
    careAsks: careTool,
    careOffers: careTool,
    careSwaps: careTool,
    communityFyis: record,
    directories: community,
    directoriesNotPartOf: community,
    familyMembers: record,
    friends: friendship,
    groupChat: chat,
    groupChatMemberships: membership,
    minimalUsers: record,
    registered: household,
    toolChats: membership,
    user: household,
  }),
);

/** What `data` holds in the answer of a list. */
const listedKinds = new Map<string, Kind>([
  [ApiPaths.GROUP_CHATS, membership],
  [ApiPaths.CARE_ASKS, careTool],
  [ApiPaths.CARE_OFFERS, careTool],
  [ApiPaths.CARE_SWAPS, careTool],
]);

/**
 * Converts the text of an answer, and in the same pass leaves out what cannot be used
 * and gives missing lists an empty one, and a community a name: one odd record must not cost a family the app.
 */
export const readAnswer = (text: string, url = ''): unknown => {
  const [path = ''] = url.split('?');
  const faults = new Set<string>();

  const mend = (entry: unknown, { isUsable, lists, nameless }: Kind, name: string): boolean => {
    if (entry === null || isUsable?.(entry) === false) {
      faults.add(`unusable ${name}`);
      return false;
    }
    if (lists && isRecord(entry)) {
      for (const list of lists) {
        if (Array.isArray(entry[list])) continue;
        faults.add(`${name} without ${list}`);
        entry[list] = [];
      }
    }
    if (nameless && isRecord(entry) && entry.name === null) {
      faults.add(`${name} without name`);
      entry.name = nameless;
    }

    return true;
  };

  const revise = (value: object, name: string): unknown => {
    if (!Array.isArray(value)) return mend(value, kinds.get(name) ?? anything, name) ? value : null;

    const kind = name === 'data' ? (listedKinds.get(path) ?? record) : (kinds.get(name) ?? anything);
    // These stand in the order of the numbers that were asked for; null is a number that belongs to nobody.
    if (name === 'registered') return value.map(entry => (entry && mend(entry, kind, name) ? entry : null));

    return value.filter(entry => mend(entry, kind, name));
  };

  const answer = SerializeUtil.deserialize(text, revise);
  const kind = path === ApiPaths.REFRESH ? snapshot : { isUsable: (entry: unknown) => !isOwnParent(entry) };
  const isUsable = answer === null || mend(answer, kind, 'answer');

  if (faults.size > 0) {
    crashReporter.captureMessage('Mended an answer', {
      level: 'warning',
      tags: { url },
      ...Object.fromEntries([...faults].map(fault => [fault, true])),
    });
  }

  return isUsable ? answer : null;
};
