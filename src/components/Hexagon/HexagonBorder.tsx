import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { ColorUtil } from '../../utils';
import { HexagonShape } from './HexagonShape';

const { lightOrange, lightRed, camel } = Theme.palette.color;
const halfway = ColorUtil.interpolateHex(lightOrange, lightRed, 0.5) ?? lightOrange;

const fade = (top: string) => [
  { offset: 0, color: top, opacity: 1 },
  { offset: 1, color: lightRed, opacity: 1 },
];
const plainGradient = fade(lightOrange);
const pulsingGradient = fade(halfway);

type Props = {
  /** The width of what lies inside the border. */
  width: number;
  cornerRadius?: number;
  borderColor?: string;
  borderWidth?: number;
  isGradient?: boolean;
  isPulsing?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const HexagonBorder = memo(function HexagonBorder({
  width,
  cornerRadius,
  borderColor = camel,
  borderWidth = 3,
  isGradient,
  isPulsing,
  style,
}: Props) {
  const gradient = isPulsing ? pulsingGradient : isGradient ? plainGradient : undefined;
  return (
    <HexagonShape
      width={width + 2 * borderWidth}
      cornerRadius={cornerRadius}
      color={borderColor}
      gradient={gradient}
      style={style}
    />
  );
});
