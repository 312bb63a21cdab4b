/*
 * Creates two imported households: a family with two adults and a child in one class, and a single
 * adult in the staff community of a school. The household is made and joined to its community
 * first, since its adults take their last name from it. Both communities have to exist already.
 */
import { EDirectoryRole, EUserDataSource, FamilyMemberType } from '../../records';
import { addHousehold, joinCommunity } from '../households';
import { addMember } from '../members';
import type { Household, World } from '../world';
import { communityNamed } from './communities';
import { daysAgo } from './times';

const importHousehold = (world: World, familyName: string, community: number) => {
  const household = addHousehold(world, { familyName, dataSource: EUserDataSource.CSV_IMPORT });
  joinCommunity(world, household, community, daysAgo(world, 6));
  return household;
};

/**
 * The phone gives access to the account but is not shown on the profile. The new member is
 * returned so that callers can set what only some adults have, such as an email or roles.
 */
const importAdult = (world: World, household: Household, name: string, approvedPhone: string) => {
  const adult = addMember(world, household, {
    name,
    lastName: household.familyName,
    approvedPhone,
    phoneHasAccountAccess: true,
    phoneIsVisibleOnProfile: false,
    createdTs: daysAgo(world, 6),
  });
  adult.createdViaImport = true;
  return adult;
};

/** Those whom the school's list brought in, and who have not signed in yet. */
export const addNewcomers = (world: World) => {
  const ladybugs = communityNamed(world, 'Ladybugs').id;
  const family = importHousehold(world, 'Varga', ladybugs);
  importAdult(world, family, 'Judit', '+12003000041').profileEmail = {
    email: 'judit.varga@example.com',
    isVisibleOnProfile: false,
    isVerified: false,
  };
  importAdult(world, family, 'Peter', '+12003000042');
  // The child does not go through importAdult, so it gets no phone and no import mark; its class
  // is given directly.
  addMember(world, family, {
    type: FamilyMemberType.CHILD,
    name: 'Bence',
    directories: [ladybugs],
    createdTs: daysAgo(world, 6),
  });

  // Looked up by community and school name together. The same id serves for joining and for both
  // roles, so the roles apply to the community that the household is in.
  const staffRoom = communityNamed(world, 'Staff', 'Maplewood Elementary').id;
  const librarian = importHousehold(world, 'Ellery', staffRoom);
  importAdult(world, librarian, 'June', '+12003000043').directoryRoles = [
    { type: EDirectoryRole.STAFF_TERMINAL, directory: staffRoom },
    { type: EDirectoryRole.AI_BUDDY, directory: staffRoom },
  ];
};
