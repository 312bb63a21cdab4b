import { EUploadToDirectory, type Directory } from '../records';
import { communityFor, ownDirectory } from './directories';
import { uploadedPicture } from './files';
import type { Household, World } from './world';

/** Keeps the picture that a member's app took of the community's families. */
export const setGridPicture = (
  world: World,
  household: Household,
  directory: number,
  storedName: string,
): Directory => {
  const community = communityFor(world, household, directory);

  const path = `${directory}/${storedName}`;
  community.directoryTabSnapshotUrl = uploadedPicture(world, EUploadToDirectory.DIRECTORY, path);
  community._nsVersion = world.versions.next();
  return ownDirectory(world, household, community);
};
