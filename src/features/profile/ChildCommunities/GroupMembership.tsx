import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Icons, ProfileCard, Text } from '../../../components';
import { handleError } from '../../../errors';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { getCommunityName, isTerminalEligibleForChildToJoin } from '../../../store/model';
import { select } from '../../../store/selectors';
import { useAddChildContext } from './AddChildContext';
import { isInCommunity, type CommunityChoice } from './choices';
import { MemberGroupToggle } from './MemberGroupToggle';

type Props = {
  /** The child; absent for one that is not saved yet. */
  id?: number;
  /** Ticks what the add-child context holds, in place of the stored child's communities. */
  isAddChild?: boolean;
  /** What the caller already keeps of the choices made here. */
  choices?: readonly CommunityChoice[];
  callback: (choice: CommunityChoice) => void;
  style?: StyleProp<ViewStyle>;
};

export const useCommunitiesForChildren = () =>
  useAppSelector(select.selfUser.terminalDirectories).filter(isTerminalEligibleForChildToJoin);

/** Ticks the communities of one child. Sends nothing itself. */
export const GroupMembership = ({ id, isAddChild, choices = [], callback, style }: Props) => {
  const dispatch = useAppDispatch();
  const communities = useCommunitiesForChildren();
  const map = useAppSelector(select.selfUser.directoryMap);
  const child = useParameterizedSelector(select.familyMembers.byId, id);
  const { groupArray = [] } = useAddChildContext();

  const isMemberOf = (directoryId: number) =>
    (isAddChild ? groupArray : choices).find(choice => choice.directoryId === directoryId)?.value ??
    (!isAddChild && isInCommunity(child, directoryId));

  return (
    <ProfileCard icon={<Icons.Communities />} title="Community membership" style={style}>
      <Text variant="smallMedium" color="lightBrown">
        Assign your child to the communities they belong to.
      </Text>
      <View>
        {communities.map(({ id: directoryId, name }) => (
          <MemberGroupToggle
            key={directoryId}
            directory={{
              id: directoryId,
              name: getCommunityName({ id: directoryId, name }, map),
              isMemberInThisDirectory: isMemberOf(directoryId),
            }}
            onChange={async value => callback({ value, directoryId })}
            onChangeError={error => dispatch(handleError(error))}
          />
        ))}
      </View>
    </ProfileCard>
  );
};
