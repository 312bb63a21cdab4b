import { EDirectoryType, EPostType, EWhenType, FamilyMemberType } from '../../constants/codes';
import {
  ChatType,
  type Availability,
  type CareAsk,
  type CareOffer,
  type CareSwap,
  type CommunityFyi,
  type Directory,
  type FamilyMember,
  type Friendship,
  type GroupChat,
  type GroupChatMembership,
  type GroupChatPost,
  type MembershipWithChat,
  type MinimalUser,
  type RefreshSnapshot,
  type User,
} from '../../types';

/**
 * Whole records for tests. A test names only the fields that matter to it; ids
 * that it leaves out are unique within the process.
 */
let lastId = 1000;
const nextId = () => (lastId += 1);

export const makeDirectory = (fields: Partial<Directory> = {}): Directory => ({
  id: nextId(),
  name: 'Sunflowers',
  parentDir: null,
  isMacroDir: false,
  directoryType: EDirectoryType.ELEMENTARY,
  ...fields,
});

export const makeFamilyMember = (fields: Partial<FamilyMember> = {}): FamilyMember => ({
  id: nextId(),
  type: FamilyMemberType.ADULT,
  name: 'Ada',
  directories: [],
  directoryRoles: [],
  ...fields,
});

export const makeChild = (fields: Partial<FamilyMember> = {}): FamilyMember =>
  makeFamilyMember({ type: FamilyMemberType.CHILD, name: 'Kim', ...fields });

export const makeUser = (fields: Partial<User> = {}): User => ({
  id: nextId(),
  isActive: true,
  familyName: 'Rivera',
  familyMembers: [],
  directories: [],
  _nsVersion: 1,
  ...fields,
});

export const makeMinimalUser = (fields: Partial<MinimalUser> = {}): MinimalUser => ({
  id: nextId(),
  familyName: 'Okafor',
  hash: 'first',
  ...fields,
});

/** The fields are those of the friend's household, except for the friendship's own. */
export const makeFriendship = ({
  connected,
  isFavorite = false,
  isBlocked = false,
  ...user
}: Partial<User> & Omit<Partial<Friendship>, 'user'> = {}): Friendship => ({
  user: makeUser(user),
  connected,
  isFavorite,
  isBlocked,
});

export const makeMembership = (fields: Partial<GroupChatMembership> = {}): GroupChatMembership => ({
  user: nextId(),
  _nsVersion: 1,
  ...fields,
});

export const makePost = (fields: Partial<GroupChatPost> = {}): GroupChatPost => ({
  id: nextId(),
  type: EPostType.MESSAGE,
  fromUser: 1,
  text: 'Hello',
  createdTs: '2026-03-02T09:00:00.000000Z',
  ...fields,
});

export const makeGroupChat = (fields: Partial<GroupChat> = {}): GroupChat => ({
  id: nextId(),
  type: ChatType.DEFAULT,
  topic: 'Picnic',
  memberships: [],
  posts: [],
  isActive: true,
  createdTs: '2026-03-01T09:00:00.000000Z',
  _nsVersion: 1,
  ...fields,
});

/** A chat as the backend answers it: inside the caller's membership. */
export const makeMembershipWithChat = (
  chat: Partial<GroupChat> = {},
  membership: Partial<Omit<GroupChatMembership, 'groupChat'>> = {},
): MembershipWithChat => ({ user: 1, _nsVersion: 1, ...membership, groupChat: makeGroupChat(chat) });

export const makeAvailability = (fields: Partial<Availability> = {}): Availability => ({
  id: nextId(),
  type: 'R',
  slotDate: '2026-03-07',
  slotStartTime: '10:00:00',
  description: 'Park morning',
  user: 1,
  _nsVersion: 1,
  ...fields,
});

const careTool = () => ({ id: nextId(), creator: 1, details: 'Late meeting', _nsVersion: 1 });
const careSlot = { slotDate: '2026-03-07', slotInDay: EWhenType.AFTERNOON };

export const makeCareAsk = (fields: Partial<CareAsk> = {}): CareAsk => ({
  ...careTool(),
  slotOptions: [careSlot],
  ...fields,
});

export const makeCareOffer = (fields: Partial<CareOffer> = {}): CareOffer => ({
  ...careTool(),
  slotOptions: [careSlot],
  ...fields,
});

export const makeCareSwap = (fields: Partial<CareSwap> = {}): CareSwap => ({
  ...careTool(),
  slotOptions: [],
  ...fields,
});

export const makeCommunityFyi = (fields: Partial<CommunityFyi> = {}): CommunityFyi => ({
  id: nextId(),
  title: 'Picture day',
  startDate: '2026-03-09',
  directory: 1,
  isPublished: true,
  _nsVersion: 1,
  ...fields,
});

export const makeRefreshSnapshot = (fields: Partial<RefreshSnapshot> = {}): RefreshSnapshot => ({
  user: makeUser(),
  friends: [],
  availabilities: [],
  groupChatMemberships: [],
  minimalUsers: [],
  careAsks: [],
  careOffers: [],
  careSwaps: [],
  communityFyis: [],
  ...fields,
});
