/*
 * Shows a member's avatar as a button that can be selected, and hands the member back when it is
 * pressed. The selection is kept by the parent, which passes it in again as isSelected. Pressing
 * draws the same border as selecting, so a touch is answered before the parent has updated.
 */
import { Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { smallHexagonCroppedImage, TextUtil, toggled } from '../../utils';
import { Avatar } from '../Avatar';
import { BaseButton } from '../BaseButton';
import { CORNER_RADIUS } from './Tile';

/**
 * Generic, so that onSelect receives the caller's own record type and not just the name and photo
 * read here.
 */
type Props<Member> = {
  member: Member;
  onSelect?: (member: Member) => void;
  isSelected?: boolean;
  isDisabled?: boolean;
  width?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A family member to choose. */
export const FamilyMembersAvatar = <Member extends { name: string; photoUrl?: string | null }>({
  member,
  onSelect,
  isSelected = false,
  isDisabled,
  width,
  containerStyle,
}: Props<Member>) => (
  <BaseButton.Pressable
    accessibilityLabel={member.name}
    {...toggled(isSelected)}
    disabled={isDisabled}
    onPress={() => onSelect?.(member)}
    style={[styles.row, containerStyle, isDisabled && styles.disabled]}
  >
    {({ pressed }) => (
      <Avatar
        photo={smallHexagonCroppedImage(member.photoUrl)}
        text={TextUtil.formatNonUserName(member.name)}
        width={width}
        borderColor={Theme.palette.color.lightOrange}
        borderVisible={isSelected || pressed}
        style={Platform.OS === 'android' && styles.raised}
      />
    )}
  </BaseButton.Pressable>
);

/**
 * The negative top on Android shifts the avatar upwards without changing the row's height or its
 * neighbours.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: Theme.spacing(11.17125), borderRadius: CORNER_RADIUS },
  disabled: { opacity: 0.6 },
  raised: { top: -Theme.spacing(3) },
});
