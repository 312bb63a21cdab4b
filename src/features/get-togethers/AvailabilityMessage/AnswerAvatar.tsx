import { StyleSheet } from 'react-native';

import { Avatar, BaseButton } from '../../../components';
import { pushFriendProfile } from '../../../routing';
import { useFamily } from '../../../store';
import type { KnownUser } from '../../../types';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

/** Leads to the profile of a friend whose account is active. */
export const AnswerAvatar = ({ user }: { user: KnownUser }) => {
  const { isActiveFriend } = useFamily(user.id);
  const face = (
    <Avatar
      photo={smallHexagonCroppedImage(user.profilePhotoUrl)}
      text={TextUtil.formatNonUserName(user.familyName)}
    />
  );

  return isActiveFriend ? (
    <BaseButton.TouchableOpacity
      accessibilityLabel={user.familyName}
      onPress={() => pushFriendProfile(user.id)}
      style={styles.button}
    >
      {face}
    </BaseButton.TouchableOpacity>
  ) : (
    face
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start' } });
