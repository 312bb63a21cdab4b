import { FamilyMemberType } from '../../constants';
import type { FamilyMember, Friend } from '../../types';
import { ObjectUtil } from '../../utils';
import { childrenOf } from './families';

/** A friend's child in the picker of an invitation, or the family itself while it has named no child. */
export type FriendChildRow = {
  /** Absent on the row that stands for a family. */
  id?: number;
  name: string;
  type: FamilyMemberType.CHILD;
  photoUrl?: string | null;
  dateOfBirth?: string | null;
  isFavorite?: boolean;
  parentId: number;
  parentName: string;
  familyName: string;
  isInitiallySelected?: boolean;
  numberOfDirectoriesKidIsIn?: number;
  numberOfGoingOpenKidDirectoriesKidIsIn?: number;
  isSiblingSelected?: boolean;
};

export type FriendChildrenOptions = {
  /** The directories of the child whom the get-together is for. */
  ownChildDirectories: readonly number[];
  /** Empty for no filter. */
  directoryFilter: readonly number[];
  initiallySelected: readonly number[];
  selected: readonly number[];
};

const inOrder = ObjectUtil.compare([
  '-isInitiallySelected',
  '-numberOfDirectoriesKidIsIn',
  '-numberOfGoingOpenKidDirectoriesKidIsIn',
  'dateOfBirth',
]);

const countIn = (ids: readonly number[], others: readonly number[]) =>
  ids.filter(id => others.includes(id)).length;

/** Friend id to that friend's rows. */
export const getFriendChildren = (
  friends: readonly Friend[],
  { ownChildDirectories, directoryFilter, initiallySelected, selected }: FriendChildrenOptions,
): Record<string, FriendChildRow[]> => {
  const rowsOf = (friend: Friend): FriendChildRow[] => {
    const { familyName, familyMembers } = friend;
    const family = {
      type: FamilyMemberType.CHILD as const,
      isFavorite: friend.isFavorite,
      parentId: friend.id,
      parentName: familyName,
      familyName,
    };
    const hasSelectedSibling = ({ id }: FamilyMember) =>
      familyMembers.some(member => member.id !== id && selected.includes(member.id));
    const children = childrenOf(friend);

    if (children.length === 0) return [{ ...family, name: familyName, photoUrl: friend.profilePhotoUrl }];

    return children
      .map(child => {
        const { id, name, photoUrl, dateOfBirth, directories = [] } = child;

        return {
          ...family,
          id,
          name,
          photoUrl,
          dateOfBirth,
          isInitiallySelected: initiallySelected.includes(id),
          numberOfDirectoriesKidIsIn:
            directoryFilter.length > 0 ? countIn(directoryFilter, directories) : directories.length,
          numberOfGoingOpenKidDirectoriesKidIsIn: countIn(directories, ownChildDirectories),
          isSiblingSelected: hasSelectedSibling(child),
        };
      })
      .sort(inOrder);
  };

  return Object.fromEntries(
    friends
      .filter(friend => !friend.isActive || childrenOf(friend).length > 0)
      .filter(
        ({ directories }) =>
          directoryFilter.length === 0 || directories.some(({ id }) => directoryFilter.includes(id)),
      )
      .map(friend => [String(friend.id), rowsOf(friend)]),
  );
};
