/*
 * Plans four sample get-togethers and leaves each one complete in the world: a chat of its own,
 * the stored record, its history, its comments and a post in the chat where it was made. The
 * pieces point at each other by id, so they are built in a fixed order; the history is derived
 * from the stored record and can only follow it. Families and chats are looked up by name and have
 * to exist before this runs. All times count back or forward from the world's clock.
 */
import {
  ChatType,
  EIrlSubType,
  EPostType,
  EReactionType,
  EUploadToDirectory,
  EWhenType,
  EWhereType,
  GroupChatMuteType,
  type Availability,
} from '../../records';
import { announceTool, expiryAfter } from '../announcements';
import { answerAction } from '../answers';
import { addChat, muteChat } from '../chats';
import { timeText } from '../clock';
import { writeHistory } from '../getTogethers';
import { householdOf } from '../profiles';
import type { Chat, World } from '../world';
import { addComments, chatNamed, type Comment } from './chats';
import { communityChat } from './communities';
import { actorOf, familyNamed, parent } from './families';
import { addSampleFile } from './sampleFile';
import { dateIn, daysAgo } from './times';

const ids = (world: World, names: string[]) => names.map(name => familyNamed(world, name).id);

/**
 * `about` holds family names, which become ids when the line is written. [3, 'Marchetti',
 * 'NAGGED_NOT_REACTED', ['Okonkwo', 'Brennan']] reads: three days ago Marchetti reminded these
 * two.
 */
type HistoryLine = [daysAgo: number, family: string, action: string, about?: string[]];

/**
 * Besides the named keys, any field of the record may be given, and it then wins over the default.
 * Only the description and the date are required of those.
 */
type GetTogether = {
  host: string;
  invited: string[];
  inChat: Chat;
  joining?: string[];
  declining?: string[];
  /** What families wrote with their answers, by their names. */
  notes?: Record<string, string>;
  /** Besides the creation and the present answers. */
  history?: HistoryLine[];
  comments?: Comment[];
} & Partial<Availability> &
  Pick<Availability, 'description' | 'slotDate'>;

/**
 * The creation and the answers are taken from the record itself, so they cannot disagree with it;
 * only what the record does not tell has to be listed in `history`. Entries are written in the
 * order creation, answers, listed lines, which is not the order of their times: 12 days ago, 6
 * days ago, then for example 10, 8, 7 and 3.
 */
const addHistory = (world: World, getTogether: Availability, history: HistoryLine[]) => {
  const write = (family: number, action: string, createdTs?: string, relatedUsers?: number[]) => {
    writeHistory(world, getTogether, actorOf(householdOf(world, family)), action, {
      createdTs,
      relatedUsers,
    });
  };

  write(getTogether.user, 'CREATED', getTogether.createdTs);
  for (const { fromUser, type, ts } of getTogether.reactions ?? []) {
    // Date.parse counts in milliseconds, so the entry is stamped one millisecond after the answer
    // it tells of.
    write(fromUser, answerAction(getTogether, type), timeText(Date.parse(ts) + 1));
  }
  for (const [days, family, action, about] of history) {
    // Without `about` this passes undefined on, not an empty list.
    write(familyNamed(world, family).id, action, daysAgo(world, days), about && ids(world, about));
  }
};

/**
 * Whatever is not destructured here ends up in `record` and is stored as it is, so a new key that
 * is meant only for this builder must be taken out in this list too.
 */
const addGetTogether = (
  world: World,
  {
    host,
    invited,
    inChat,
    joining = [],
    declining = [],
    notes = {},
    history = [],
    comments = [],
    ...record
  }: GetTogether,
) => {
  const household = familyNamed(world, host);
  // Taken before anything is stored, because the chat refers to the get-together by this id and
  // the record refers back to the chat.
  const id = world.nextId();
  const createdTs = daysAgo(world, 12);
  const invitees = ids(world, invited);
  // Members are the host and `invited`, whatever `visibilitySelections` a caller passes, so the
  // two have to be kept in step by hand.
  const toolChat = addChat(
    world,
    {
      type: ChatType.EVENT,
      parentTool: id,
      topic: record.description,
      creator: household.id,
      creatorFamilyMember: parent(household),
      createdTs,
    },
    [household.id, ...invitees],
  );
  // Takes the type first and returns the function for `map`, which ignores the index that `map`
  // also hands over. A family without a note gets an undefined comment.
  const answer = (type: EReactionType) => (family: string) => ({
    id: world.nextId(),
    type,
    fromUser: familyNamed(world, family).id,
    comment: notes[family],
    isAuto: false,
    ts: daysAgo(world, 6),
  });

  // `record` is spread last, so a caller's values replace the defaults above it: the painting
  // afternoon swaps in its own `whereIrl`, `irlSubtype` and `visibilitySelections`.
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
      ...joining.map(answer(EReactionType.FINGERS_CROSSED)),
      ...declining.map(answer(EReactionType.WAVE)),
    ],
    posts: [],
    toolChat: toolChat.id,
    createdTs,
    _nsVersion: world.versions.next(),
    ...record,
  });
  // As the answer itself does in a group.
  for (const family of declining) {
    muteChat(world, familyNamed(world, family), toolChat.id, GroupChatMuteType.ALWAYS);
  }
  // Reads back the record stored above, with any overrides already in it, which is why the lookup
  // cannot come up empty.
  addHistory(world, world.availabilities.get(id)!, history);
  addComments(world, toolChat, comments);
  announceTool(world, inChat, actorOf(household), {
    type: EPostType.EVENT,
    relatedTool: id,
    toolMetadata: { description: record.description ?? '', expiryTs: expiryAfter(record.slotDate) },
  });
};

export const addGetTogethers = (world: World) => {
  const sunflowers = communityChat(world, 'Sunflowers');
  // Okonkwo and Brennan are invited but in neither list of answers, which is why the reminder
  // names just them. Mehta appears only in the history, as one who left, and so is not among the
  // invited. The history comes to eight entries: one creation, three answers and the four lines
  // here.
  addGetTogether(world, {
    host: 'Marchetti',
    invited: ['Osei', 'Lindholm', 'Okonkwo', 'Castillo', 'Brennan'],
    joining: ['Osei', 'Castillo'],
    declining: ['Lindholm'],
    notes: { Castillo: 'We’ll be a little late, after swimming.' },
    history: [
      [10, 'Lindholm', 'REACTED_FINGERS_CROSSED'],
      [8, 'Marchetti', 'UPDATED_TIME'],
      [7, 'Mehta', 'MEMBER_EXITED'],
      [3, 'Marchetti', 'NAGGED_NOT_REACTED', ['Okonkwo', 'Brennan']],
    ],
    comments: [['Osei', 37, 'We’ll bring a picnic blanket big enough for everybody.']],
    inChat: sunflowers,
    description: 'Splash pad morning',
    details: 'We bring the watermelon. Spare towels welcome!',
    location: 'Riverside Park',
    slotDate: dateIn(world, 5),
    slotStartTime: '10:00:00',
    slotEndTime: '14:00:00',
  });
  // Invites one child instead of a whole family. Both children are picked by position, the last
  // member of Osei and the third of Marchetti, so reordering those families changes who is meant.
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
  // Has a start time and is still to be confirmed, which overrides the default of false. The photo
  // is stored while the argument is being built, so its address already has a file behind it.
  addGetTogether(world, {
    host: 'Marchetti',
    invited: ['Osei', 'Okonkwo', 'Nguyen-Walsh'],
    inChat: chatNamed(world, 'Garden crew'),
    description: 'Planting day',
    details: 'Gloves and trowels are in the shed. Wear something that may get muddy.',
    location: 'School garden',
    photoUrl: addSampleFile(world, EUploadToDirectory.AVAILABILITY, 'sunflower.jpg').url,
    slotDate: dateIn(world, 12),
    slotStartTime: '15:00:00',
    timeToBeConfirmed: true,
  });
};
