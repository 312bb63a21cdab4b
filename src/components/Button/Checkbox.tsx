/*
 * Draws a check box that holds no state of its own. A press reports the opposite of `value`, and
 * the picture changes once the caller passes the new value back.
 */
import { StyleSheet } from 'react-native';

import { Touchable } from '../../constants';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';

type Props = {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /**
   * The side of the square. When absent, the box measures 20 and the icon is given no size.
   */
  size?: number;
  accessibilityLabel?: string;
};

export const Checkbox = ({ value, onChange, disabled, size, accessibilityLabel }: Props) => {
  const Icon = value ? Icons.CheckedBox : Icons.UncheckedBox;
  return (
    <BaseButton.GestureHandlerTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      hitSlop={Touchable.hitSlop}
      onPress={() => onChange(!value)}
      style={[styles.box, { width: size ?? 20, height: size ?? 20 }]}
    >
      <Icon width={size} height={size} />
    </BaseButton.GestureHandlerTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  box: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});
