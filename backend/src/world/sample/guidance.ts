/*
 * Adds three more families, an alumni community and a video to a world that already has its
 * classes. Each family is put into a different state by what is changed around it: an unverified
 * email and a second community, a class with its own opportunity size, or membership of the alumni
 * community. Communities are referred to by name, so they have to be there before the families
 * that mention them.
 */
import { EDirectoryStatus, EDirectoryType, EUploadToDirectory } from '../../records';
import { drawnPath } from '../../pictures/drawnPath';
import { emptyProfile } from '../directoryProfiles';
import { mediaAddress } from '../files';
import { joinCommunity } from '../households';
import type { World } from '../world';
import { communityNamed } from './communities';
import { addFamily, familyNamed } from './families';
import { addSampleFile } from './sampleFile';
import { daysAgo } from './times';

/**
 * Shared by the exported address and the stored file, so that the two cannot drift apart. The
 * address exists on import; the file only once addGuidance has run.
 */
const video = { folder: `${EUploadToDirectory.POSTS}/help`, name: 'beans.mp4' };

export const smartCalendarVideoUrl = mediaAddress(`${video.folder}/${video.name}`);

const addAlumni = (world: World, name: string) => {
  const id = world.nextId();
  world.directories.set(id, {
    id,
    name,
    parentDir: null,
    isMacroDir: false,
    directoryType: EDirectoryType.ALUMNI,
    directoryStatus: EDirectoryStatus.LIVE,
    directoryOpportunitySize: -1,
    allowsInvitations: false,
    inviteCode: null,
    directoryTabSnapshotUrl: mediaAddress(drawnPath.scene('garden')),
    profile: emptyProfile(world),
    _nsVersion: world.versions.next(),
  });
};

/** Families for whom one of the rarer promos is due, and the video of the calendar's set-up. */
export const addGuidance = (world: World) => {
  addSampleFile(world, video.folder, video.name);
  const room4 = communityNamed(world, 'Room 4');

  addFamily(
    world,
    {
      name: 'Ferreira',
      tone: 3,
      adults: ['Bia'],
      children: [{ name: 'Caio', born: '2019-03', in: ['Room 5'] }],
    },
    () => '+12003000051',
  );
  const ferreira = familyNamed(world, 'Ferreira');
  // Position 0 is the first adult; the line throws if that member or the email is absent.
  ferreira.members[0]!.profileEmail!.isVerified = false;
  // The household joins Room 4 directly, in addition to Room 5, which it has through the child.
  joinCommunity(world, ferreira, room4.id, daysAgo(world, 1));

  addFamily(
    world,
    { name: 'Ueda', tone: 2, adults: ['Aya'], children: [{ name: 'Ren', born: '2019-07', in: ['Room 4'] }] },
    () => '+12003000052',
  );
  room4.directoryOpportunitySize = 6;

  const alumni = 'Birchwood Alumni';
  // Must precede the Gallagher family, whose `also` refers to this community by name.
  addAlumni(world, alumni);
  addFamily(world, { name: 'Gallagher', adults: ['Nora'], also: [[alumni]] }, () => '+12003000053');
};
