import { StyleSheet, View } from 'react-native';

import { Avatar, BaseButton, IconNode } from '../../../components';
import { FamilyMemberType, Touchable } from '../../../constants';
import type { TemporaryFamilyMember } from '../../../store/slices';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage } from '../../../utils';
import { isNewPhoto } from '../../profile';

type Props = {
  member: TemporaryFamilyMember;
  /** The row that waits for the next name has nobody to show. */
  isLast?: boolean;
  onPrefixComponentPress?: (key: string) => void;
};

/** A member's photo, or the icon that stands for it, in front of the name. */
export const PrefixComponent = ({ member, isLast, onPrefixComponentPress }: Props) => {
  if (isLast) return null;

  const { key, name, photoUrl, type = FamilyMemberType.ADULT } = member;
  const isNew = isNewPhoto(photoUrl);
  const picture = photoUrl ? (
    <Avatar width={40} photo={isNew ? photoUrl : smallHexagonCroppedImage(photoUrl)} hexagonView={isNew} />
  ) : (
    <IconNode.Member type={type} />
  );

  if (!onPrefixComponentPress) return <View style={styles.prefix}>{picture}</View>;

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={`${photoUrl ? 'Change' : 'Add'} photo${name ? ` of ${name}` : ''}`}
      hitSlop={Touchable.hitSlop}
      onPress={() => onPrefixComponentPress(key)}
      style={styles.prefix}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({ prefix: { marginRight: Theme.spacing(1.5) } });
