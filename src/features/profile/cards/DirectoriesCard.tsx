import { Icons } from '../../../components';
import { useAppSelector } from '../../../store';
import { getCommunityNameWithRoot } from '../../../store/model';
import { select } from '../../../store/selectors';
import { TextUtil } from '../../../utils';
import { CommunityList, type ListLook } from './CommunityList';

export enum EProfileType {
  FAMILY,
  CHILD,
}

type Props = ListLook & {
  type: EProfileType;
  isSelfUser: boolean;
  userId: number;
  childId?: number;
  /** Of the family or the child. */
  name: string;
};

export const DirectoriesCard = ({ type, isSelfUser, userId, childId = 0, name, ...look }: Props) => {
  const isChild = type === EProfileType.CHILD;
  const map = useAppSelector(select.selfUser.directoryMap);
  const communities = useAppSelector(state => {
    if (isSelfUser) {
      return isChild
        ? select.selfUser.childTerminalDirectories(state, childId)
        : select.selfUser.terminalDirectories(state);
    }

    return isChild
      ? select.friends.childTerminalDirectoriesByFriendId(state, userId, childId)
      : select.friends.terminalDirectoriesByFriendId(state, userId);
  });

  const aboutFamily = isSelfUser ? 'Your family is a member of:' : `${name} are members of:`;

  return (
    <CommunityList
      {...look}
      icon={<Icons.Communities />}
      title="Communities"
      sentence={TextUtil.upperFirst(isChild ? `${name} belongs to:` : aboutFamily)}
      labels={communities.map(place => getCommunityNameWithRoot(place, map, true))}
    />
  );
};
