import type { ReactNode } from 'react';
import { StyleSheet, View, type Insets, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';

const { color } = Theme.palette;

type Props = {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Stands after the mark. */
  text?: ReactNode;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  inActiveStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const SquareRadio = ({
  value,
  onChange,
  disabled,
  text,
  hitSlop,
  style,
  activeStyle,
  inActiveStyle,
  accessibilityLabel,
}: Props) => (
  <BaseButton.Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={accessibilityLabel}
    aria-checked={value}
    disabled={disabled}
    hitSlop={hitSlop}
    onPress={() => onChange(!value)}
    style={[styles.row, style]}
  >
    <View
      style={[styles.square, value ? styles.active : styles.inactive, value ? activeStyle : inActiveStyle]}
    >
      {value && <Icons.Check width={10} height={8} stroke={color.lightOrange} strokeWidth={1.6} />}
    </View>
    {text}
  </BaseButton.Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  square: {
    width: 20,
    height: 20,
    borderRadius: 4,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { backgroundColor: color.buff, borderColor: color.lightOrange },
  inactive: { backgroundColor: color.white, borderColor: color.lightBrown },
});
