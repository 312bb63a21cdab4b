/*
 * Draws an on/off switch whose position comes entirely from value. A press reports the opposite
 * value through onChange, and the knob stays where it is until the parent passes that value back.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { shadow, Theme } from '../../theme';
import { BaseButton } from '../BaseButton';

const { lightOrange, dimmedSilver, white } = Theme.palette.color;
const GAP = 2;

type Props = {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const ToggleButton = ({ value, onChange, disabled, style, accessibilityLabel }: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityRole="switch"
    accessibilityLabel={accessibilityLabel}
    aria-checked={value}
    disabled={disabled}
    onPress={() => onChange(!value)}
    style={[styles.track, { backgroundColor: value ? lightOrange : dimmedSilver }, style]}
  >
    <View style={[styles.knob, value ? { right: GAP } : { left: GAP }]} />
  </BaseButton.TouchableOpacity>
);

/**
 * The 27 point knob in the 31 point track leaves 2 points above and below, the same as GAP at the
 * sides. When on, its left edge lies at 51 - 2 - 27 = 22.
 */
const styles = StyleSheet.create({
  track: { width: 51, height: 31, borderRadius: 16, justifyContent: 'center' },
  knob: {
    position: 'absolute',
    width: 27,
    height: 27,
    borderRadius: 13.5,
    backgroundColor: white,
    ...shadow(0, 2, 2, 0.15),
  },
});
