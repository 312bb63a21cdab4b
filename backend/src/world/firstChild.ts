import { EDirectoryType, FamilyMemberType } from '../records';
import { communityOf } from './directories';
import { addChildToCommunity } from './members';
import type { Household, World } from './world';

const forAdults = [EDirectoryType.ALUMNI, EDirectoryType.STAFF_ONLY, EDirectoryType.ADMIN_ONLY];

/** The set-up asks for the child of one community by name, and no request of it says which. */
export const placeFirstChild = (world: World, household: Household) => {
  const child = household.members.find(({ type }) => type === FamilyMemberType.CHILD);
  const [community] = household.joined
    .map(({ directory }) => communityOf(world, directory))
    .filter(({ isMacroDir, directoryType }) => !isMacroDir && !forAdults.includes(directoryType))
    .sort((one, other) => one.name.localeCompare(other.name));

  if (child && community) addChildToCommunity(world, household, child.id, community.id);
};
