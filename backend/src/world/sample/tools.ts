/*
 * Fills the world with three get-togethers, three care tools and four notices for communities. A
 * get-together or care tool consists of a chat, a record and a post that announces it, tied
 * together by one id; a notice is only a record. Families, communities and chats are found by
 * name, so they have to be in the world before addTools runs.
 */
import {
  CareSwapSlotType,
  ChatType,
  EFYISourceType,
  EIrlSubType,
  EPostType,
  EReactionType,
  EWhenType,
  EWhereType,
  type Availability,
  type CommunityFyi,
} from '../../records';
import { addChat, writePost } from '../chats';
import { day, timeText } from '../clock';
import type { Chat, Household, World } from '../world';
import { communityChat, communityNamed } from './communities';
import { familyNamed } from './families';
import { dateIn, daysAgo } from './times';

/**
 * The first member stands for the household in its posts; a household without members would throw
 * here.
 */
const parent = (household: Household) => household.members[0]!.id;

const ids = (world: World, names: string[]) => names.map(name => familyNamed(world, name).id);

/**
 * Any other field of the record may be given as well and then replaces the default; the
 * description and the date are a must.
 */
type GetTogether = {
  host: string;
  invited: string[];
  inChat: Chat;
  joining?: string[];
  declining?: string[];
} & Partial<Availability> &
  Pick<Availability, 'description' | 'slotDate'>;

/**
 * Builds the chat, then the record, then the post. The keys taken out here steer the building, and
 * all that remain are stored in the record unchanged.
 */
const addGetTogether = (
  world: World,
  { host, invited, inChat, joining = [], declining = [], ...record }: GetTogether,
) => {
  const household = familyNamed(world, host);
  // Needed by the chat, the record and the post alike, hence drawn before any of them.
  const id = world.nextId();
  const createdTs = daysAgo(world, 12);
  const invitees = ids(world, invited);
  const toolChat = addChat(
    world,
    { type: ChatType.EVENT, parentTool: id, topic: record.description, creator: household.id, createdTs },
    [household.id, ...invitees],
  );
  // Called with the type, it returns the function that `map` applies to each family id. Every
  // answer draws an id of its own and is dated six days ago, halfway between the creation and
  // today.
  const answer = (type: EReactionType) => (fromUser: number) => ({
    id: world.nextId(),
    type,
    fromUser,
    isAuto: false,
    ts: daysAgo(world, 6),
  });

  // The spread at the end lets a caller override any default above it. The members of the chat are
  // not affected by that: they were settled from `invited` before.
  world.availabilities.set(id, {
    id,
    type: 'R',
    whereIrl: EWhereType.OUTSIDE,
    irlSubtype: EIrlSubType.FAMILY_GATHERING,
    timeToBeConfirmed: false,
    visibilitySelections: invitees.map(user => ({ user })),
    user: household.id,
    creator: household.id,
    groupChat: inChat.id,
    reactions: [
      ...ids(world, joining).map(answer(EReactionType.FINGERS_CROSSED)),
      ...ids(world, declining).map(answer(EReactionType.WAVE)),
    ],
    posts: [],
    toolChat: toolChat.id,
    createdTs,
    _nsVersion: world.versions.next(),
    ...record,
  });
  announce(world, inChat, household, EPostType.EVENT, id, record.description ?? '', record.slotDate);
};

/**
 * The post expires two days after the date of the tool. A date without a time is parsed as
 * midnight UTC, so a slot on 2027-06-15 gives an expiry of 2027-06-17 at 00:00 UTC.
 */
const announce = (
  world: World,
  chat: Chat,
  household: Household,
  type: EPostType,
  relatedTool: number,
  description: string,
  slotDate: string,
) =>
  writePost(world, chat, {
    type,
    fromUser: household.id,
    fromFamilyMember: parent(household),
    relatedTool,
    toolMetadata: { description, expiryTs: timeText(Date.parse(slotDate) + 2 * day) },
  });

const addCareTools = (world: World) => {
  // Takes the first chat with this topic; without one, the first call of `add` fails on its
  // memberships.
  const chat = [...world.chats.values()].find(({ topic }) => topic === 'Garden crew')!;
  // Creates the chat and the post but does not store the tool: it returns the fields that all
  // three kinds share, and the caller adds the slots and puts the result into the map of its kind.
  // Until then the post refers to an id with no record. Everybody in the parent chat becomes a
  // member of the new one.
  const add = (family: string, type: ChatType, post: EPostType, details: string, days: number) => {
    const household = familyNamed(world, family);
    const id = world.nextId();
    const toolChat = addChat(
      world,
      { type, parentTool: id, topic: '', creator: household.id },
      chat.memberships.map(({ user }) => user),
    );
    announce(world, chat, household, post, id, details, dateIn(world, days));
    return {
      id,
      creator: household.id,
      creatorFamilyMember: parent(household),
      details,
      parentGroupChat: chat.id,
      toolChat: toolChat.id,
      createdTs: world.clock.stamp(),
      _nsVersion: world.versions.next(),
    };
  };
  // Each slot draws its own id, also where two belong to the same tool.
  const slot = (days: number, slotInDay: EWhenType) => ({
    id: world.nextId(),
    slotDate: dateIn(world, days),
    slotInDay,
  });

  // The 3 is given twice, once for the expiry of the post and once for the slot; the two must be
  // changed together.
  const ask = add('Osei', ChatType.CARE_ASK, EPostType.CARE_ASK, 'Nia naps until three', 3);
  world.careAsks.set(ask.id, { ...ask, slotOptions: [slot(3, EWhenType.AFTERNOON)] });

  const offer = add('Okonkwo', ChatType.CARE_OFFER, EPostType.CARE_OFFER, 'Two more fit at our table', 6);
  world.careOffers.set(offer.id, { ...offer, slotOptions: [slot(6, EWhenType.DINNER)] });

  // With two slots, the post follows the later one: 8 days ahead, so that it does not expire
  // before the offered morning, and 2 more days until it does.
  const swap = add('Marchetti', ChatType.CARE_SWAP, EPostType.CARE_SWAP, 'We live next to the park', 8);
  world.careSwaps.set(swap.id, {
    ...swap,
    slotOptions: [
      { ...slot(7, EWhenType.MORNING), optionType: CareSwapSlotType.REQUEST },
      { ...slot(8, EWhenType.MORNING), optionType: CareSwapSlotType.OFFER },
    ],
  });
};

/**
 * Stores a published notice that a family wrote. Title and start date are required, and whatever
 * else is passed replaces a default, because `record` is spread last.
 */
const addFyi = (
  world: World,
  community: string,
  family: string,
  record: Partial<CommunityFyi> & Pick<CommunityFyi, 'title' | 'startDate'>,
) => {
  const id = world.nextId();
  const directory = communityNamed(world, community).id;
  world.fyis.set(id, {
    id,
    directory,
    creator: familyNamed(world, family).id,
    isDraft: false,
    isPublished: true,
    isRejected: false,
    dedupeKey: `fyi-${id}`,
    toolChat: null,
    parentGroupChat: null,
    notificationsEnabled: true,
    sourceType: EFYISourceType.USER_GENERATED,
    createdTs: daysAgo(world, 15),
    _nsVersion: world.versions.next(),
    ...record,
  });
};

/**
 * The chat is looked up once and shared by the three get-togethers; the care tools find theirs
 * themselves.
 */
export const addTools = (world: World) => {
  const sunflowers = communityChat(world, 'Sunflowers');
  addGetTogether(world, {
    host: 'Marchetti',
    invited: ['Osei', 'Lindholm', 'Okonkwo', 'Castillo', 'Brennan'],
    joining: ['Osei', 'Castillo'],
    declining: ['Lindholm'],
    inChat: sunflowers,
    description: 'Splash pad morning',
    details: 'We bring the watermelon. Spare towels welcome!',
    location: 'Riverside Park',
    slotDate: dateIn(world, 5),
    slotStartTime: '10:00:00',
    slotEndTime: '14:00:00',
  });
  // Between two children, not whole families. They are chosen by their place in the family, the
  // last member of Osei and the third of Marchetti, so the order of members matters here.
  addGetTogether(world, {
    host: 'Osei',
    invited: ['Marchetti'],
    inChat: sunflowers,
    description: 'Painting at our place',
    irlSubtype: EIrlSubType.CHILD_ONLY,
    whereIrl: EWhereType.HOME,
    familyMember: familyNamed(world, 'Osei').members.at(-1)!.id,
    visibilitySelections: [
      {
        user: familyNamed(world, 'Marchetti').id,
        familyMember: familyNamed(world, 'Marchetti').members[2]!.id,
      },
    ],
    slotDate: dateIn(world, 2),
    slotInDay: EWhenType.AFTERNOON,
  });
  // A negative count gives a date in the past. The post expired 7 days ago, two days after the
  // slot.
  addGetTogether(world, {
    host: 'Brennan',
    invited: ['Marchetti', 'Osei', 'Mehta'],
    joining: ['Marchetti', 'Mehta'],
    inChat: sunflowers,
    description: 'Pizza in the park',
    slotDate: dateIn(world, -9),
    slotInDay: EWhenType.DINNER,
  });
  addCareTools(world);

  addFyi(world, 'Sunflowers', 'Lindholm', { title: 'Picture day', startDate: dateIn(world, 4) });
  addFyi(world, 'Sunflowers', 'Marchetti', {
    title: 'Early release',
    descriptionV2: 'After-care is open as usual.',
    startDate: dateIn(world, 10),
    startTime: '12:30:00',
  });
  // Already over: created 15 days ago for a date 12 days ago, so it was announced three days
  // ahead. Start and end fall on the same day.
  addFyi(world, 'Sunflowers', 'Arroyo', {
    title: 'Garden party',
    location: 'School garden',
    startDate: dateIn(world, -12),
    startTime: '15:00:00',
    endDate: dateIn(world, -12),
    endTime: '17:00:00',
  });
  addFyi(world, 'Dolphins', 'Dunne', {
    title: 'Home meet',
    startDate: dateIn(world, 6),
    startTime: '09:00:00',
  });
};
