import { StyleSheet } from 'react-native';

import { Avatar, BaseButton } from '../../../components';
import { pushFriendProfile } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember, KnownUser } from '../../../types';
import { smallHexagonCroppedImage } from '../../../utils';
import { useSenderPhotoDetails } from './useSenderPhotoDetails';

export const AVATAR_WIDTH = Theme.spacing(6.25);

type Props = {
  sender?: KnownUser;
  familyMember?: FamilyMember;
  /** Takes the place of opening the profile. */
  onPress?: () => void;
};

/** Leads to the profile of a friend. */
export const SenderAvatar = ({ sender, familyMember, onPress }: Props) => {
  const selfId = useAppSelector(select.selfUser.id);
  const friend = useParameterizedSelector(select.friends.byId, sender?.id);
  const { photo, initials } = useSenderPhotoDetails(sender, familyMember);
  const picture = <Avatar width={AVATAR_WIDTH} photo={smallHexagonCroppedImage(photo)} text={initials} />;

  if (!friend || friend.id === selfId) return picture;

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={friend.familyName}
      onPress={onPress ?? (() => pushFriendProfile(friend.id))}
      style={styles.button}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start' } });
