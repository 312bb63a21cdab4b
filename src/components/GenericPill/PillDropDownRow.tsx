import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

type Props = {
  name: string;
  indentation?: number;
  isSelected?: boolean;
  isChecked?: boolean;
  disabled?: boolean;
  onSelect: () => void;
  rowLabelContainer?: StyleProp<ViewStyle>;
  rowLabelStyle?: StyleProp<TextStyle>;
};

export const PillDropDownRow = ({
  name,
  indentation = 0,
  isSelected,
  isChecked,
  disabled,
  onSelect,
  rowLabelContainer,
  rowLabelStyle,
}: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityRole="menuitem"
    // A browser allows a menu's item to be current, a phone to be selected.
    aria-current={isSelected}
    accessibilityState={{ selected: isSelected }}
    disabled={disabled}
    onPress={onSelect}
    style={[
      styles.row,
      { marginLeft: Theme.spacing(2 * indentation) },
      disabled && styles.disabled,
      rowLabelContainer,
    ]}
  >
    <Text
      weight="Medium"
      color={isSelected ? 'burntOrange' : 'darkBrown'}
      numberOfLines={1}
      style={[styles.label, rowLabelStyle]}
    >
      {name}
    </Text>
    {isChecked && <Icons.Check width={14} strokeWidth={1.4} style={styles.check} />}
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 9, paddingHorizontal: Theme.spacing(2) },
  check: { position: 'absolute', top: 14, right: Theme.spacing(2) },
  disabled: { opacity: 0.5 },
  label: { fontSize: 17, lineHeight: 22 },
});
