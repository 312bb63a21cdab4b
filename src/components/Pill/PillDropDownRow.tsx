import { useId } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { describedBy } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';
import type { BadgeMap } from './types';
import { UNREAD, UnreadDot } from './UnreadDot';

const { burntOrange, darkBrown } = Theme.palette.color;

type Props = {
  id: number;
  name: string;
  /** Where the name alone needs the rows around it to be understood. */
  accessibilityLabel?: string;
  isSelected: boolean;
  onSelect: () => void;
  showBadges?: boolean;
  badgeMap?: BadgeMap;
  /** Faded, but it can still be chosen. */
  showDisabled?: boolean;
  disabled?: boolean;
  rowLabelContainer?: StyleProp<ViewStyle>;
  rowLabelStyle?: StyleProp<TextStyle>;
};

export const PillDropDownRow = ({
  id,
  name,
  accessibilityLabel = name,
  isSelected,
  onSelect,
  showBadges,
  badgeMap = {},
  showDisabled,
  disabled,
  rowLabelContainer,
  rowLabelStyle,
}: Props) => {
  const dotId = useId();
  const hasDot = showBadges && Object.hasOwn(badgeMap, id) && !!badgeMap[id];

  return (
    <BaseButton.TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isSelected}
      {...(hasDot && describedBy(dotId, UNREAD))}
      disabled={disabled}
      onPress={onSelect}
      style={styles.row}
    >
      <View style={[styles.label, (showDisabled || disabled) && styles.faded, rowLabelContainer]}>
        <Text
          variant="default"
          numberOfLines={1}
          style={[{ color: isSelected ? burntOrange : darkBrown }, rowLabelStyle]}
        >
          {name}
        </Text>
      </View>
      {hasDot && <UnreadDot id={dotId} />}
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40, gap: Theme.spacing(1) },
  label: { flex: 1 },
  faded: { opacity: 0.5 },
});
