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
  /** Shows where the row has no address of its photo. */
  photoFilename?: string;
  onPrefixComponentPress?: (key: string) => void;
};

/** A member's photo, or the icon that stands for it, in front of the name. */
export const PrefixComponent = ({ member, isLast, photoFilename, onPrefixComponentPress }: Props) => {
  if (isLast) return null;

  const { key, name, photoUrl, type = FamilyMemberType.ADULT } = member;
  const isStored = !!photoUrl && !isNewPhoto(photoUrl);
  const photo = isStored ? smallHexagonCroppedImage(photoUrl) : photoUrl || photoFilename;
  const picture = photo ? (
    <Avatar width={40} photo={photo} hexagonView={!isStored} />
  ) : (
    <IconNode.Member type={type} />
  );

  if (!onPrefixComponentPress) return <View style={styles.prefix}>{picture}</View>;

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={`${photo ? 'Change' : 'Add'} photo${name ? ` of ${name}` : ''}`}
      hitSlop={Touchable.hitSlop}
      onPress={() => onPrefixComponentPress(key)}
      style={styles.prefix}
    >
      {picture}
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({ prefix: { marginRight: Theme.spacing(1.5) } });
