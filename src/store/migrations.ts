import { SerializeUtil } from '../utils';
import { initialStates } from './slices';

/** The whole record as some version of the app stored it. */
export type StoredRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is StoredRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const without = (record: StoredRecord, ...keys: string[]): StoredRecord =>
  Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));

const copy = <Value>(value: Value): Value => SerializeUtil.deserialize(value);

/**
 * By version, each turning the record of the version before into its own. They
 * are history: phones skip versions, so add at the end and leave the rest alone.
 */
export const migrations: Record<number, (stored: StoredRecord) => StoredRecord> = {
  0: stored => without(stored, 'familyMembers', 'userFlags'),

  1: stored => ({
    ...stored,
    availabilities: copy(initialStates.availability),
    user: copy(initialStates.user),
    friends: copy(initialStates.friend),
  }),

  2: stored => ({ ...stored, friends: copy(initialStates.friend) }),

  3: stored => without(stored, 'mruVisibilities', 'mruIRLVisibility'),

  4: stored => without(stored, 'groupChats'),

  5: stored =>
    'friends' in stored
      ? { ...stored, friends: (stored.friends as { data?: unknown } | null)?.data }
      : stored,

  6: stored =>
    without(
      stored,
      'friends',
      'availabilities',
      'careOffers',
      'careAsks',
      'careSwaps',
      'communityFyis',
      'groupChats',
      'directMessages',
    ),

  7: stored => {
    const { user } = stored;
    if (!isRecord(user) || !Array.isArray(user.familyMembers)) return stored;
    const familyMembers = user.familyMembers.map((member: StoredRecord) => ({
      ...member,
      directoryRoles: member.directoryRoles ?? [],
    }));

    return { ...stored, user: { ...user, familyMembers } };
  },

  8: stored => {
    const { appState } = stored;

    return isRecord(appState) && isRecord(appState.perm)
      ? { ...stored, appState: { ...appState.perm } }
      : stored;
  },

  9: stored =>
    isRecord(stored.appState)
      ? { ...stored, appState: without(stored.appState, 'tabsSelectedDirectory') }
      : stored,

  10: stored =>
    isRecord(stored.user)
      ? { ...stored, user: without(stored.user, 'flags'), userFlags: stored.user.flags }
      : stored,
};
