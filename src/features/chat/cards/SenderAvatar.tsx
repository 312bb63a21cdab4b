import { StyleSheet } from 'react-native';

import { Avatar, BaseButton } from '../../../components';
import { pushFriendProfile } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember, KnownUser } from '../../../types';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

export const AVATAR_WIDTH = Theme.spacing(6.25);

/** The face beside a post: the member who wrote it, or the family when that is not known. */
const useSenderPhotoDetails = (sender: KnownUser | undefined, familyMember: FamilyMember | undefined) =>
  familyMember
    ? { photo: familyMember.photoUrl, initials: TextUtil.formatNonUserName(familyMember.name) }
    : { photo: sender?.profilePhotoUrl, initials: TextUtil.formatNonUserName(sender?.familyName) };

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
