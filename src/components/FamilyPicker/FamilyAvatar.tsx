import type { ComponentProps } from 'react';

import { pushFriendProfile } from '../../routing';
import { useFamily } from '../../store';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';
import { Avatar } from '../Avatar';
import { BaseButton } from '../BaseButton';

export type AvatarLook = ComponentProps<typeof Avatar>;

/** A family's picture in a list; a friend's leads to the profile. */
export const FamilyAvatar = ({ userId, ...look }: { userId: number } & AvatarLook) => {
  const { user, name, isFavorite, isActiveFriend } = useFamily(userId);
  const picture = (
    <Avatar
      photo={smallHexagonCroppedImage(user?.profilePhotoUrl)}
      text={TextUtil.formatNonUserName(name)}
      isFavoriteVisible={isFavorite}
      {...look}
    />
  );

  return isActiveFriend ? (
    <BaseButton.TouchableOpacity
      accessibilityLabel={`Profile of ${name}`}
      onPress={() => pushFriendProfile(userId)}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  ) : (
    picture
  );
};
