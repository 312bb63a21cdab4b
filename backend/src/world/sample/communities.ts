/*
 * Builds the sample directory tree and looks communities up in it by name. The nested literals are
 * walked depth first: a parent is stored before its children, because a child carries the parent's
 * id. Type and zipcode flow down from each root, while closed groups bring their own type. The
 * other sample modules find their communities by name through the lookups here, so addCommunities
 * has to run before them.
 */
import { DefaultChatSubtype, EDirectoryCreatorType, EDirectoryStatus, EDirectoryType } from '../../records';
import { addChat, defaultChatOf } from '../chats';
import { emptyProfile } from '../directoryProfiles';
import type { Community, World } from '../world';
import { daysAgo } from './times';

type Part = {
  name: string;
  /** Makes it a grouping, which has no chat. */
  parts?: Part[];
  /**
   * Left out, the part takes the type of its root. Below a root, setting it also closes the part:
   * no invite code and no chat.
   */
  type?: EDirectoryType;
  /** Shares newsletters, which Quillet reads. */
  hasNewsletter?: boolean;
};

/**
 * One literal serves several roots. That works because addPart only reads it and draws a new id
 * for each use.
 */
const administrators: Part = { name: 'Administrators', type: EDirectoryType.ADMIN_ONLY };
const staffRoom: Part = { name: 'Staff', type: EDirectoryType.STAFF_ONLY };

const roots: (Part & { type: EDirectoryType; zipcode: string })[] = [
  {
    name: 'Maplewood Elementary',
    type: EDirectoryType.ELEMENTARY,
    zipcode: '97214',
    parts: [
      {
        name: 'Kindergarten',
        parts: [{ name: 'Sunflowers', hasNewsletter: true }, { name: 'Ladybugs' }],
      },
      { name: '1st grade', parts: [{ name: 'Room 4' }, { name: 'Room 5' }] },
      { name: '2nd grade', parts: [{ name: 'Room 9' }] },
      administrators,
      staffRoom,
    ],
  },
  {
    name: 'Harbor Lane Preschool',
    type: EDirectoryType.PRESCHOOL,
    zipcode: '97202',
    parts: [
      { name: 'Threes', parts: [{ name: 'Starfish' }] },
      { name: 'Fours', parts: [{ name: 'Otters' }] },
      administrators,
      staffRoom,
    ],
  },
  {
    name: 'Riverside Swim Club',
    type: EDirectoryType.TEAM,
    zipcode: '97214',
    parts: [{ name: 'Minnows' }, { name: 'Dolphins' }, administrators],
  },
  {
    name: 'Alder Creek School',
    type: EDirectoryType.ELEMENTARY,
    zipcode: '97266',
    parts: [{ name: '3rd grade', parts: [{ name: 'Room 12' }] }, administrators],
  },
];

/**
 * Stores one part, then calls itself for the children with its own id as their parent. It passes
 * on the inherited type, not the part's own.
 */
const addPart = (
  world: World,
  part: Part,
  type: EDirectoryType,
  parentDir: number | null,
  zipcode: string,
) => {
  const id = world.nextId();
  const isMacroDir = part.parts !== undefined;
  // A root has a type as well, so the parent check keeps roots from counting as closed.
  const isClosed = part.type !== undefined && parentDir !== null;
  // Every school has its own staff and administrators.
  const mailbox = part.name.toLowerCase().replace(/\W+/g, '-') + (isClosed ? `-${id}` : '');
  // Invitations and invite code follow the same condition. "Room 4" gets the mailbox "room-4" and
  // an invite code of "room-4-" plus its id; "Staff" gets its id in the mailbox and no invite
  // code.
  const community: Community = {
    id,
    name: part.name,
    parentDir,
    isMacroDir,
    directoryType: part.type ?? type,
    directoryStatus: EDirectoryStatus.LIVE,
    directoryOpportunitySize: isMacroDir ? -1 : 24,
    directoryZipcode: zipcode,
    directoryCreatorType: EDirectoryCreatorType.PTA,
    isOptIn: false,
    allowsInvitations: !isMacroDir && !isClosed,
    inviteCode: isMacroDir || isClosed ? null : `${part.name.toLowerCase().replace(/\W+/g, '-')}-${id}`,
    newsletterEmailAlias: isMacroDir ? null : `${mailbox}@quillet.tandrel.example`,
    directoryTabSnapshotUrl: null,
    enableCalendarNux: false,
    isCalendarSetupComplete: Boolean(part.hasNewsletter),
    profile: parentDir === null ? emptyProfile(world) : undefined,
    _nsVersion: world.versions.next(),
  };
  world.directories.set(id, community);

  if (!isMacroDir && !isClosed) {
    const subtypes = [
      DefaultChatSubtype.COMMUNITY,
      ...(part.hasNewsletter
        ? [DefaultChatSubtype.NEWSLETTER_FYI, DefaultChatSubtype.NEWSLETTER_SUMMARY]
        : []),
    ];
    for (const defaultChatSubtype of subtypes) {
      const chat = addChat(
        world,
        {
          directory: id,
          defaultChatSubtype,
          topic: '',
          isExplicitEveryoneChat: defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI,
          createdTs: daysAgo(world, 200),
        },
        [],
      );
      // The community is already in the map, but the map holds this same object, so the late
      // assignment shows there too.
      if (defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI) community.reviewChannelId = chat.id;
    }
  }
  for (const child of part.parts ?? []) addPart(world, child, type, id, zipcode);
};

/** Two schools and a club, and the school of a parent who set it up alone. */
export const addCommunities = (world: World) => {
  for (const root of roots) addPart(world, root, root.type, null, root.zipcode);
};

/**
 * Returns the first match in insertion order, so "Administrators" without a root means
 * Maplewood's. The root is compared with the direct parent only: "Sunflowers" with the school's
 * name finds nothing and throws.
 */
export const communityNamed = (world: World, name: string, root?: string): Community => {
  const found = [...world.directories.values()].find(
    community =>
      community.name === name && (!root || world.directories.get(community.parentDir ?? 0)?.name === root),
  );
  if (!found) throw new Error(`The sample community has no "${name}".`);
  return found;
};

/**
 * Meant for open communities without parts, since groupings and closed groups get no chat in
 * addPart.
 */
export const communityChat = (world: World, name: string) =>
  defaultChatOf(world, communityNamed(world, name).id, DefaultChatSubtype.COMMUNITY)!;
