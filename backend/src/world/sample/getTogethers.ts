import {
  ChatType,
  EIrlSubType,
  EPostType,
  EReactionType,
  EWhenType,
  EWhereType,
  type Availability,
} from '../../records';
import { addChat } from '../chats';
import type { Chat, World } from '../world';
import { communityChat } from './communities';
import { familyNamed } from './families';
import { dateIn, daysAgo } from './times';
import { addComments, announce, type Comment } from './toolPosts';

const ids = (world: World, names: string[]) => names.map(name => familyNamed(world, name).id);

type GetTogether = {
  host: string;
  invited: string[];
  inChat: Chat;
  joining?: string[];
  declining?: string[];
  comments?: Comment[];
} & Partial<Availability> &
  Pick<Availability, 'description' | 'slotDate'>;

const addGetTogether = (
  world: World,
  { host, invited, inChat, joining = [], declining = [], comments = [], ...record }: GetTogether,
) => {
  const household = familyNamed(world, host);
  const id = world.nextId();
  const createdTs = daysAgo(world, 12);
  const invitees = ids(world, invited);
  const toolChat = addChat(
    world,
    { type: ChatType.EVENT, parentTool: id, topic: record.description, creator: household.id, createdTs },
    [household.id, ...invitees],
  );
  const answer = (type: EReactionType) => (fromUser: number) => ({
    id: world.nextId(),
    type,
    fromUser,
    isAuto: false,
    ts: daysAgo(world, 6),
  });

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
  addComments(world, toolChat, comments);
  announce(world, inChat, household, EPostType.EVENT, id, record.description ?? '', record.slotDate);
};

export const addGetTogethers = (world: World) => {
  const sunflowers = communityChat(world, 'Sunflowers');
  addGetTogether(world, {
    host: 'Marchetti',
    invited: ['Osei', 'Lindholm', 'Okonkwo', 'Castillo', 'Brennan'],
    joining: ['Osei', 'Castillo'],
    declining: ['Lindholm'],
    comments: [['Osei', 27, 'We’ll bring a picnic blanket big enough for everybody.']],
    inChat: sunflowers,
    description: 'Splash pad morning',
    details: 'We bring the watermelon. Spare towels welcome!',
    location: 'Riverside Park',
    slotDate: dateIn(world, 5),
    slotStartTime: '10:00:00',
    slotEndTime: '14:00:00',
  });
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
  addGetTogether(world, {
    host: 'Brennan',
    invited: ['Marchetti', 'Osei', 'Mehta'],
    joining: ['Marchetti', 'Mehta'],
    inChat: sunflowers,
    description: 'Pizza in the park',
    slotDate: dateIn(world, -9),
    slotInDay: EWhenType.DINNER,
  });
};
