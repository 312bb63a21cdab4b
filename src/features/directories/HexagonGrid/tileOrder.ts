import { SpecialInviteTileIDs } from '../../../constants';
import { matchFriendSearch } from '../../../store/model';
import type { Directory, User } from '../../../types';

const { FRIEND_INVITE, ILLUSTRATION_1, ILLUSTRATION_2 } = SpecialInviteTileIDs;

type Family = Pick<User, 'id' | 'familyName' | 'familyMembers'>;

type Content = {
  /** Absent where the own family only looks on. */
  ownId?: number;
  families: readonly Family[];
  searchValue?: string;
  canInvite: boolean;
  hideNonUserTiles?: boolean;
};

/** User ids, and the negative ids of the tiles that are no family. */
export const getTileIds = ({
  ownId,
  families,
  searchValue,
  canInvite,
  hideNonUserTiles,
}: Content): number[] => {
  if (searchValue)
    return families.filter(family => matchFriendSearch(searchValue, family)).map(({ id }) => id);

  const others = [...(canInvite ? [FRIEND_INVITE] : []), ILLUSTRATION_1, ILLUSTRATION_2];

  return [...(ownId ? [ownId] : []), ...families.map(({ id }) => id), ...(hideNonUserTiles ? [] : others)];
};

type Member = { id: number; directories: readonly Pick<Directory, 'id' | 'joinedTs'>[] };

/** Whoever joined the community first stands first; equals keep their order. */
export const getIdsByJoiningTime = (families: readonly Member[], directoryId: number): number[] => {
  const joinedAt = ({ directories }: Member) =>
    Date.parse(directories.find(({ id }) => id === directoryId)?.joinedTs ?? '') || 0;

  return [...families].sort((one, other) => joinedAt(one) - joinedAt(other)).map(({ id }) => id);
};
