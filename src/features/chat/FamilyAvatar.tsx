import { useNavigation } from '@react-navigation/native';

import { Avatar, BaseButton } from '../../components';
import { navigation as openScreen, type ScreenNavigation } from '../../routing';
import { useFamily } from '../../store';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';

/** A family's picture in a list; a friend's leads to the profile. */
export const FamilyAvatar = ({ userId }: { userId: number }) => {
  const navigation = useNavigation<ScreenNavigation>();
  const { user, name, isFavorite, isActiveFriend } = useFamily(userId);
  const picture = (
    <Avatar
      photo={smallHexagonCroppedImage(user?.profilePhotoUrl)}
      text={TextUtil.formatNonUserName(name)}
      isFavoriteVisible={isFavorite}
    />
  );

  return isActiveFriend ? (
    <BaseButton.TouchableOpacity
      accessibilityLabel={`Profile of ${name}`}
      onPress={() => openScreen.pushFriendProfile(navigation, userId)}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  ) : (
    picture
  );
};
