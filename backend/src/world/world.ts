import type {
  Availability,
  CareAsk,
  CareOffer,
  CareSwap,
  ChatActionRecord,
  CommunityFyi,
  Directory,
  FamilyMember,
  GroupChat,
  GroupChatMembership,
  GroupChatPost,
  PublicUser,
  SlotOption,
  UserFlags,
} from '../records';
import { createClock, type Clock } from './clock';
import { createVersions, type Versions } from './versions';

/** What is true of a community whoever looks at it. */
export type Community = Omit<
  Directory,
  | 'parentDir'
  | 'notPartOf'
  | 'joinedTs'
  | 'hasStartedCalendarSetup'
  | 'hasFinishedCalendarSetup'
  | 'aiBuddyCount'
  | 'directoryInviteLink'
> & {
  parentDir: number | null;
  /** The last part of the invite link; null while there is none. */
  inviteCode: string | null;
  _nsVersion: number;
};

export type Member = Omit<FamilyMember, 'matchesAccessToken'> & {
  directories: number[];
  directoryRoles: NonNullable<FamilyMember['directoryRoles']>;
  _nsVersion: number;
};

type Joined = {
  directory: number;
  joinedTs: string;
  hasStartedCalendarSetup?: boolean;
  hasFinishedCalendarSetup?: boolean;
};

/** What one family has set for another. */
type Bond = { isFavorite: boolean; isBlocked: boolean; _nsVersion: number };

export type Household = Pick<
  PublicUser,
  | 'id'
  | 'familyName'
  | 'timezone'
  | 'dataSource'
  | 'createdBy'
  | 'isDraftAccount'
  | 'profilePhotoUrl'
  | 'homeAddress'
  | 'allMembersListed'
  | 'pets'
  | 'noPets'
  | 'sicknessPolicy'
  | 'askUsAbout'
  | 'joinUsIn'
  | 'canHelpWith'
> & {
  /** False until the family has finished setting itself up. */
  isActive: boolean;
  members: Member[];
  /** Without the communities above these: belonging there follows. */
  joined: Joined[];
  flags: UserFlags & { _nsVersion: number };
  bonds: Map<number, Bond>;
  /** The families that it has ever looked up by their numbers. */
  found: Set<number>;
  _nsVersion: number;
};

/** One signed-in phone. */
export type Session = { token: string; household: number; member: number; phone: string; metadata: object };

export type Membership = Omit<GroupChatMembership, 'groupChat'> & {
  joinedTs: string;
  chatListSortKey: string;
  /** When the muting ends by itself, in milliseconds. */
  mutedUntil?: number;
  _nsVersion: number;
};

export type Chat = Omit<GroupChat, 'memberships' | 'posts' | 'actions' | 'membership' | 'postCount'> & {
  memberships: Membership[];
  /** Oldest first. */
  posts: GroupChatPost[];
  actions: ChatActionRecord[];
  createdTs: string;
};

/** What a care ask, a care offer and a care swap have in common. */
export type CareTool = Omit<CareAsk & CareSwap, 'slotOptions'> & { slotOptions: SlotOption[] };

export type StoredFile = {
  type: string;
  bytes: Buffer;
  width?: number;
  height?: number;
  /** Made by this server, not uploaded: a browser may show it, whatever its type. */
  isOwn?: boolean;
};

type SentText = { phone: string; text: string; code?: string; sentTs: string };
type SentMail = { to: string; subject: string; text: string; linkUrl: string; sentTs: string };
export type Feedback = { household: number; feedback: string; type: number; sentTs: string };

export type World = {
  clock: Clock;
  versions: Versions;
  nextId(): number;
  directories: Map<number, Community>;
  households: Map<number, Household>;
  sessions: Map<string, Session>;
  chats: Map<number, Chat>;
  availabilities: Map<number, Availability>;
  careAsks: Map<number, CareAsk>;
  careOffers: Map<number, CareOffer>;
  careSwaps: Map<number, CareSwap>;
  fyis: Map<number, CommunityFyi>;
  /** By their address below the media folder. */
  files: Map<string, StoredFile>;
  texts: SentText[];
  mails: SentMail[];
  /** Verification codes that were mailed, with the household and address they stand for. */
  mailCodes: Map<string, { household: number; email: string }>;
  feedback: Feedback[];
};

/** Ids below this one are for accounts that the settings name. */
const firstId = 10_001;

export const createWorld = (): World => {
  let lastId = firstId - 1;

  return {
    clock: createClock(),
    versions: createVersions(),
    nextId: () => (lastId += 1),
    directories: new Map(),
    households: new Map(),
    sessions: new Map(),
    chats: new Map(),
    availabilities: new Map(),
    careAsks: new Map(),
    careOffers: new Map(),
    careSwaps: new Map(),
    fyis: new Map(),
    files: new Map(),
    texts: [],
    mails: [],
    mailCodes: new Map(),
    feedback: [],
  };
};
