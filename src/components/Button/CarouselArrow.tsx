/*
 * Draws the arrow button for one side of a carousel. One icon serves both directions: it is used
 * as drawn for "Previous" and turned by 180 degrees for "Next".
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { EDirection } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';

type Props = {
  direction: EDirection;
  disabled?: boolean;
  onPress?: () => void;
  /**
   * Applied after the dimming of a disabled button, so an opacity given here wins; `iconStyle`
   * likewise comes after the turn, and a `transform` in it replaces the rotation.
   */
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
};

export const CarouselArrow = ({ direction, disabled, onPress, style, iconStyle }: Props) => {
  // A direction other than `RIGHT` counts as "Previous".
  const isRight = direction === EDirection.RIGHT;
  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={isRight ? 'Next' : 'Previous'}
      disabled={disabled}
      onPress={onPress}
      style={[disabled && styles.disabled, style]}
    >
      <Icons.Arrow
        width={19}
        height={16}
        stroke={Theme.palette.color.white}
        style={[isRight && styles.turned, disabled && styles.disabled, iconStyle]}
      />
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  turned: { transform: [{ rotate: '180deg' }] },
});
