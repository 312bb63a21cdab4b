import type { ComponentProps } from 'react';

import { pushFriendProfile } from '../../routing';
import { useFamily } from '../../store';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';
import { Avatar } from '../Avatar';
import { BaseButton } from '../BaseButton';

export type AvatarLook = ComponentProps<typeof Avatar>;

type Props = AvatarLook & {
  userId: number;
  /** What a screen reader calls the way to the profile. */
  label?: string;
};

/** A family's picture in a list; a friend's leads to the profile. */
export const FamilyAvatar = ({ userId, label, ...look }: Props) => {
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
      accessibilityLabel={label ?? `Profile of ${name}`}
      onPress={() => pushFriendProfile(userId)}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  ) : (
    picture
  );
};
