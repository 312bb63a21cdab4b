import type { ComponentType } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { Touchable as TouchableConstant } from '../../constants';
import { BaseButton } from '../BaseButton';

const SPACE = 2.5;

export type IconComponent = ComponentType<SvgProps>;

type Props = {
  icon: IconComponent;
  width: number;
  height?: number;
  color?: string;
  fillColor?: string;
  strokeWidth?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the icon. */
  accessibilityLabel?: string;
};

export const Touchable = ({
  icon: Icon,
  width,
  height = width,
  color,
  fillColor,
  strokeWidth,
  onPress,
  style,
  accessibilityLabel,
}: Props) => (
  <BaseButton.GestureHandlerTouchableOpacity
    accessibilityLabel={accessibilityLabel}
    hitSlop={TouchableConstant.hitSlop}
    onPress={onPress}
    style={[styles.area, style]}
  >
    <Icon
      width={width - 2 * SPACE}
      height={height - 2 * SPACE}
      {...(strokeWidth ? { stroke: color, strokeWidth, fill: fillColor ?? color } : { fill: color })}
    />
  </BaseButton.GestureHandlerTouchableOpacity>
);

const styles = StyleSheet.create({ area: { padding: SPACE } });
