import { EDirectoryRole, EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap, FamilyMember } from '../../types';
import { getCommunityNameWithRoot } from './communityNames';
import { getUserRoleDirectories } from './directoryRoles';
import { findDescendants, getRootDirectory } from './directoryTree';

const rootRoles = [EDirectoryRole.STAFF_ROOT, EDirectoryRole.ADMIN_ROOT];

const sortedOnce = (texts: string[]) => [...new Set(texts)].sort();

/** Who of the members holds one of the roles, and the names of the places. Both sorted by character code. */
export const getHeldRoles = (
  members: readonly FamilyMember[],
  roles: readonly EDirectoryRole[],
  map: DirectoryMap,
) => {
  const known = Object.values(map).filter(directory => directory !== undefined);
  const places = getUserRoleDirectories(members, roles).flatMap(id => map[id] ?? []);

  // All staff are in the staff's community, which says nothing beside a class of the same school.
  const isImplied = ({ id, directoryType }: Directory) =>
    directoryType === EDirectoryType.STAFF_ONLY &&
    findDescendants(getRootDirectory(id, map), known).some(
      below => below.id !== id && places.includes(below),
    );

  const listed = places
    .filter(place => !isImplied(place))
    .map(place => {
      const holders = members.flatMap(({ name, directoryRoles }) => {
        const role = directoryRoles?.find(
          ({ directory, type }) => directory === place.id && roles.includes(type),
        );

        return role ? { name, isOfRoot: rootRoles.includes(role.type) } : [];
      });

      return {
        names: holders.map(({ name }) => name),
        label: holders.at(-1)?.isOfRoot
          ? (map[getRootDirectory(place.id, map)] ?? place).name
          : getCommunityNameWithRoot(place, map),
      };
    });

  return {
    names: sortedOnce(listed.flatMap(({ names }) => names)),
    labels: sortedOnce(listed.map(({ label }) => label)),
  };
};
