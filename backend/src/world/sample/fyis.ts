import { EDirectoryType, EFYISourceType, type CommunityFyi } from '../../records';
import { lineOf } from '../directories';
import { addFyiChat } from '../fyis';
import type { World } from '../world';
import { communityNamed } from './communities';
import { familyNamed } from './families';
import { dateIn, dateInMonths, daysAgo } from './times';
import { addComments, type Comment } from './toolPosts';

type SampleFyi = Partial<CommunityFyi> & Pick<CommunityFyi, 'title' | 'startDate'>;

const storeFyi = (world: World, directory: number, family: string, record: SampleFyi): CommunityFyi => {
  const id = world.nextId();
  const fyi = {
    id,
    directory,
    creator: familyNamed(world, family).id,
    descriptionV2: '',
    location: '',
    isDraft: false,
    isPublished: false,
    isRejected: false,
    dedupeKey: `fyi-${id}`,
    dedupeScope: directory,
    toolChat: null,
    parentGroupChat: null,
    notificationsEnabled: true,
    sourceType: EFYISourceType.USER_GENERATED,
    createdTs: daysAgo(world, 15),
    _nsVersion: world.versions.next(),
    ...record,
  };
  world.fyis.set(id, fyi);
  return fyi;
};

export const addFyi = (world: World, community: string, family: string, record: SampleFyi) =>
  storeFyi(world, communityNamed(world, community).id, family, record);

const talkAbout = (world: World, fyi: CommunityFyi, comments: Comment[]) =>
  addComments(world, addFyiChat(world, fyi, daysAgo(world, 3)), comments);

const addSchoolFyi = (world: World) => {
  const school = communityNamed(world, 'Maplewood Elementary').id;
  const talk: Record<string, Comment[] | undefined> = {
    Sunflowers: [
      ['Okonkwo', 30, 'Can the little ones pay with coins from their own purse?'],
      ['Lindholm', 29, 'Yes, and there’s a table where every book is a dollar.'],
    ],
    'Room 9': [['Zhao', 26, 'I can help at the till after lunch.']],
  };
  const communities = [...world.directories.values()].filter(
    ({ id, isMacroDir, directoryType }) =>
      !isMacroDir && directoryType !== EDirectoryType.ADMIN_ONLY && lineOf(world, id).at(-1)?.id === school,
  );

  for (const { id, name } of communities) {
    const copy = storeFyi(world, id, 'Marchetti', {
      title: 'Book fair',
      descriptionV2: 'Every class visits in the morning. Families are welcome after school.',
      location: 'School library',
      startDate: dateIn(world, 8),
      dedupeKey: 'book-fair',
      dedupeScope: school,
    });
    if (talk[name]) talkAbout(world, copy, talk[name]);
  }
};

const addComingWeeks = (world: World) => {
  addFyi(world, 'Sunflowers', 'Lindholm', { title: 'Picture day', startDate: dateIn(world, 4) });
  const earlyRelease = addFyi(world, 'Sunflowers', 'Marchetti', {
    title: 'Early release',
    descriptionV2: 'After-care is open as usual.',
    startDate: dateIn(world, 10),
    startTime: '12:30:00',
  });
  talkAbout(world, earlyRelease, [
    ['Brennan', 50, 'Is there lunch before they go?'],
    ['Marchetti', 49, 'Yes, half an hour earlier than usual.'],
    ['Castillo', 28, 'We can take two more to the playground until three.'],
  ]);
  addFyi(world, 'Dolphins', 'Dunne', {
    title: 'Home meet',
    startDate: dateIn(world, 6),
    startTime: '09:00:00',
    sourceType: EFYISourceType.GOOGLE_CALENDAR,
  });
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
