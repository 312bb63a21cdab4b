import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';

type Props = { width?: number; strokeWidth: number; cornerRadius?: number; style?: StyleProp<ViewStyle> };

export const HexagonDotted = ({ width, strokeWidth, cornerRadius = 10, style }: Props) => {
  if (!width) return null;
  const height = HexagonUtil.heightFromWidth(width);
  const innerWidth = HexagonUtil.widthFromHeight(height - 2 * strokeWidth);
  return (
    <Svg aria-hidden width={width} height={height} style={style}>
      <Path
        d={HexagonUtil.descriptionPath(innerWidth, cornerRadius, strokeWidth)}
        fill="transparent"
        stroke={Theme.palette.color.camel}
        strokeWidth={strokeWidth}
        strokeDasharray={[2 * strokeWidth, 2 * strokeWidth]}
      />
    </Svg>
  );
};
