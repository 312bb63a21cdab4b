/*
 * Fills the calendars with FYIs: some in the coming weeks, some that are over, and a row for the
 * months ahead. Community and family names are resolved to ids on the way into storeFyi, so
 * communities and families must have been added before. A few FYIs also get a chat with comments,
 * and one gets a post in the community's chat and a change notice in its own. The e-mail samples
 * later look some of these up by the start of their title.
 */
import { EFYISourceType, EPostType, type CommunityFyi } from '../../records';
import { writePost } from '../chats';
import { communityOf } from '../directories';
import { addFyiChat } from '../fyiChats';
import { storeCopies, storeFyi } from '../fyiWriting';
import type { World } from '../world';
import { addComments, type Comment } from './chats';
import { communityChat, communityNamed } from './communities';
import { familyNamed, parent } from './families';
import { dateIn, dateInMonths, daysAgo } from './times';

type SampleFyi = Partial<CommunityFyi> & Pick<CommunityFyi, 'title' | 'startDate'>;

/**
 * Default author and age. Callers spread their own fields after or around it, and the later ones
 * win.
 */
const addedBy = (world: World, family: string) => ({
  creator: familyNamed(world, family).id,
  createdTs: daysAgo(world, 15),
});

/**
 * The record is spread last, so it can override the community, the author or the age.
 */
export const addFyi = (world: World, community: string, family: string, record: SampleFyi) =>
  storeFyi(world, { directory: communityNamed(world, community).id, ...addedBy(world, family), ...record });

/**
 * Opens the FYI's own chat first, because the comments need a chat to go into.
 */
const talkAbout = (world: World, fyi: CommunityFyi, comments: Comment[]) =>
  addComments(world, addFyiChat(world, fyi, daysAgo(world, 3)), comments);

/** Its post in the community's chat, and a change in its own. */
const addTraces = (world: World, id: number, community: string) => {
  // Reads the FYI afresh from the world and expects toolChat to be set, so the FYI must have its
  // chat before this runs.
  const { creator, creatorFamilyMember, title, toolChat } = world.fyis.get(id)!;
  const author = { fromUser: creator!, fromFamilyMember: creatorFamilyMember };
  writePost(world, communityChat(world, community), {
    ...author,
    type: EPostType.FYI,
    relatedTool: id,
    toolMetadata: { description: title ?? '' },
    createdTs: daysAgo(world, 3),
  });
  // One and three quarter days is 42 hours, which puts the change after the post of three days
  // ago. The post and the action inside it share the moment.
  const createdTs = daysAgo(world, 1.75);
  writePost(world, world.chats.get(toolChat!)!, {
    ...author,
    type: EPostType.FYI_ACTION,
    fyiAction: {
      type: 'UPDATED_TIMING',
      actionUser: creator!,
      actionFamilyMember: creatorFamilyMember,
      createdTs,
    },
    createdTs,
  });
};

const addSchoolFyi = (world: World) => {
  const school = communityNamed(world, 'Maplewood Elementary').id;
  // Keyed by community name. A copy whose community has no entry here gets neither comments nor a
  // chat from this function.
  const talk: Record<string, Comment[] | undefined> = {
    Sunflowers: [
      ['Okonkwo', 40, 'Can the little ones pay with coins from their own purse?'],
      ['Lindholm', 39, 'Yes, and there’s a table where every book is a dollar.'],
    ],
    'Room 9': [['Zhao', 36, 'I can help at the till after lunch.']],
  };
  // Stored for the school as a whole, which yields several copies, each with its own directory.
  // That is why the talk is attached per copy and not once.
  const copies = storeCopies(world, school, {
    title: 'Book fair',
    descriptionV2: 'Every class visits in the morning. Families are welcome after school.',
    location: 'School library',
    startDate: dateIn(world, 8),
    ...addedBy(world, 'Marchetti'),
  });

  for (const copy of copies) {
    const comments = talk[communityOf(world, copy.directory).name];
    if (comments) talkAbout(world, copy, comments);
  }
};

const addComingWeeks = (world: World) => {
  // "Picture day", "Early release" and "Nature week" are looked up by these opening words when the
  // e-mail drafts are made. Renaming one here makes that step throw.
  addFyi(world, 'Sunflowers', 'Lindholm', { title: 'Picture day', startDate: dateIn(world, 4) });
  // Names the first adult as well as the family, so that the post and the change notice made from
  // it can show who wrote them.
  const earlyRelease = addFyi(world, 'Sunflowers', 'Marchetti', {
    title: 'Early release',
    creatorFamilyMember: parent(familyNamed(world, 'Marchetti')),
    descriptionV2: 'After-care is open as usual.',
    startDate: dateIn(world, 10),
    startTime: '12:30:00',
  });
  talkAbout(world, earlyRelease, [
    ['Brennan', 50, 'Is there lunch before they go?'],
    ['Marchetti', 49, 'Yes, half an hour earlier than usual.'],
    ['Castillo', 38, 'We can take two more to the playground until three.'],
  ]);
  // Must follow talkAbout, which opens the chat that the change notice goes into.
  addTraces(world, earlyRelease.id, 'Sunflowers');
  addFyi(world, 'Dolphins', 'Dunne', {
    title: 'Home meet',
    startDate: dateIn(world, 6),
    startTime: '09:00:00',
    sourceType: EFYISourceType.GOOGLE_CALENDAR,
  });
  // The description mixes tags, a bare link and plain text, and the dates run from 16 to 20 days
  // ahead, so this one covers a long title, rich text and several days at once.
  addFyi(world, 'Sunflowers', 'Marchetti', {
    title: 'Nature week: bugs, birds and very muddy boots',
    descriptionV2:
      'We are outdoors <b>every morning</b>, whatever the weather.<p>Please pack rain boots, a spare pair of socks and a named water bottle.</p><p>Helpers can sign up at https://maplewood.example/nature-week</p>',
    location: 'Meadow behind the gym',
    startDate: dateIn(world, 16),
    endDate: dateIn(world, 20),
    sourceType: EFYISourceType.FROM_DRAFT,
    reviewedBy: familyNamed(world, 'Lindholm').id,
  });
};

const addWhatIsOver = (world: World) => {
  // A negative offset counts back from today, so this one is a single day past.
  addFyi(world, 'Sunflowers', 'Osei', { title: 'Pajama day', startDate: dateIn(world, -1) });
  addFyi(world, 'Sunflowers', 'Arroyo', {
    title: 'Garden party',
    location: 'School garden',
    startDate: dateIn(world, -12),
    startTime: '15:00:00',
    endDate: dateIn(world, -12),
    endTime: '17:00:00',
  });
};

/** One for each of the next thirteen months; none of them needs a season. */
const yearAhead = [
  'Show and tell',
  'Visit to the fire station',
  'Parent conferences',
  'Grandparents’ morning',
  'Bake sale',
  'Crazy hair day',
  'Class play',
  'Trip to the farm',
  'Art show',
  'Family math night',
  'Teddy bear picnic',
  'Sing-along',
  'Science morning',
];

const addYearAhead = (world: World) => {
  const imported = { sourceType: EFYISourceType.CSV_IMPORT };
  const synced = { sourceType: EFYISourceType.ICAL };

  // The index starts at 0 and the months at 1: "Show and tell" comes next month and "Science
  // morning" in month 13. Each round adds two FYIs, the listed one and a PTA meeting, which makes
  // 26 in all.
  yearAhead.forEach((title, index) => {
    const months = index + 1;
    addFyi(world, 'Sunflowers', 'Marchetti', {
      title,
      startDate: dateInMonths(world, months, 12),
      ...imported,
    });
    addFyi(world, 'Sunflowers', 'Marchetti', {
      title: 'PTA meeting',
      location: 'Cafeteria',
      startDate: dateInMonths(world, months, 21),
      startTime: '18:30:00',
      endDate: dateInMonths(world, months, 21),
      endTime: '19:30:00',
      ...synced,
    });
  });
  // Passes the same month and day as "Crazy hair day", the sixth title, so that date holds two
  // FYIs.
  addFyi(world, 'Sunflowers', 'Lindholm', {
    title: 'Library books due',
    startDate: dateInMonths(world, 6, 12),
  });
};

export const addFyis = (world: World) => {
  addComingWeeks(world);
  addSchoolFyi(world);
  addWhatIsOver(world);
  addYearAhead(world);
};
