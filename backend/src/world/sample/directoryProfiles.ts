/*
 * Fills in the profile page of one school and switches on that of the swim club, which keeps its
 * empty one. The literals name families and communities in words, and these are resolved to ids
 * when the entries are built. Communities and families must therefore exist already, or the
 * lookups throw.
 */
import { drawnPath } from '../../pictures/drawnPath';
import { EUploadToDirectory, type DirectoryProfileEntry } from '../../records';
import { mediaAddress } from '../files';
import type { World } from '../world';
import { communityNamed } from './communities';
import { familyNamed } from './families';
import { addSampleFile } from './sampleFile';
import { daysAgo } from './times';

const school = 'Maplewood Elementary';

/**
 * "by" is a family name and "to" a community name, both spelled exactly as in the sample data.
 * "days" is the age of the entry.
 */
type Entry = { description: string; by: string; to: string; days: number; pinned?: boolean };

/**
 * "page" becomes the last part of the link's address. The preview pairs a text with the name of a
 * drawn scene.
 */
const links: (Entry & { page: string; preview?: [text: string, scene: string] })[] = [
  {
    description: 'Lunch menu',
    by: 'Whitcomb',
    to: school,
    days: 80,
    pinned: true,
    page: 'lunch',
    preview: ['What the kitchen serves this month, with allergens', 'picnic'],
  },
  { description: 'Report an absence', by: 'Marchetti', to: school, days: 20, page: 'absence' },
  {
    description: 'Swim lessons after school',
    by: 'Osei',
    to: 'Kindergarten',
    days: 12,
    page: 'swim-lessons',
    preview: ['Small groups for beginners, Tuesdays and Thursdays', 'pool'],
  },
  {
    description: 'Garden volunteers',
    by: 'Lindholm',
    to: 'Sunflowers',
    days: 3,
    page: 'garden',
    preview: ['Pick a morning to help in the class garden', 'garden'],
  },
];

const files: (Entry & { name: string })[] = [
  {
    description: 'Field trip permission slip',
    by: 'Whitcomb',
    to: school,
    days: 9,
    name: 'permission-slip.docx',
  },
  {
    description: 'What we plant this year',
    by: 'Marchetti',
    to: 'Kindergarten',
    days: 15,
    name: 'planting-plan.pdf',
  },
  { description: 'Who waters when', by: 'Osei', to: 'Sunflowers', days: 4, name: 'watering-rota.xlsx' },
];

/** The school's profile is well filled and the club's is empty; the other schools have none to show. */
export const addDirectoryProfiles = (world: World) => {
  // This is the object held in the world's map, so changing it changes the world.
  const root = communityNamed(world, school);
  root.directoryProfileEnabled = true;
  communityNamed(world, 'Riverside Swim Club').directoryProfileEnabled = true;

  // The profile exists because addPart gives one to each root. Its id is kept when the profile is
  // replaced below, and it also names the folder of the uploaded files.
  const { id } = root.profile!;
  // Picks out the fields it needs, so the helper fields "by", "to" and "days" don't end up in the
  // stored record. Both timestamps get the same age, which makes an entry look unedited.
  const entry = ({ description, by, to, days, pinned = false }: Entry): DirectoryProfileEntry => ({
    id: world.nextId(),
    description,
    pinned,
    targetDirectory: communityNamed(world, to).id,
    creator: familyNamed(world, by).id,
    createdTs: daysAgo(world, days),
    updatedTs: daysAgo(world, days),
  });

  // Replaces the whole profile rather than adding to it. A link without a preview, such as "Report
  // an absence", gets empty strings for text and picture, not missing fields.
  root.profile = {
    id,
    links: links.map(({ page, preview, ...link }) => ({
      ...entry(link),
      url: `https://example.com/${page}`,
      previewText: preview?.[0] ?? '',
      previewImageUrl: preview ? mediaAddress(drawnPath.scene(preview[1])) : '',
    })),
    files: files.map(({ name, ...file }) => ({
      ...entry(file),
      name,
      fileUrl: addSampleFile(world, `${EUploadToDirectory.DIRECTORY_PROFILE}/${id}`, name).url,
    })),
    addresses: [
      { id: world.nextId(), streetAddress: '410 Maple Street', city: 'Portland', zip: '97214' },
      { id: world.nextId(), approximateAddress: 'Sports field behind the library' },
    ],
    phoneNumbers: [
      { id: world.nextId(), label: 'Front office', phone: '+15035550142', callable: true },
      { id: world.nextId(), label: 'Fax', phone: '+15035550143', callable: false },
    ],
    emailAddresses: [{ id: world.nextId(), label: 'Attendance', email: 'attendance@example.com' }],
  };
};
