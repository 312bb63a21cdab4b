/*
 * Draws a round orange button with an arrow that calls onSend when pressed, and fades it to half
 * opacity while it is disabled.
 */
import { StyleSheet } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';

type Props = { onSend?: () => void; disabled?: boolean };

export const Send = ({ onSend, disabled }: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel="Send"
    disabled={disabled}
    hitSlop={Theme.spacing(1)}
    onPress={onSend}
    style={[styles.circle, disabled && styles.disabled]}
  >
    <Icons.Arrow height={10} stroke={Theme.palette.color.white} />
  </BaseButton.TouchableOpacity>
);

/**
 * The radius is half of the 28 point side, which makes a full circle. The hit slop widens the
 * touch area without changing this size.
 */
const styles = StyleSheet.create({
  circle: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.color.lightOrange,
    // The arrow then points up.
    transform: [{ rotate: '90deg' }],
  },
  disabled: { opacity: 0.5 },
});
