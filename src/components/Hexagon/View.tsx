import type { ReactNode } from 'react';
import { View as Box, type StyleProp, type ViewStyle } from 'react-native';

import { ClippedView } from '../../platform/clippedView';
import { HexagonUtil } from '../../utils';

type Props = {
  width: number;
  cornerRadius?: number;
  color?: string;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const View = ({ width, cornerRadius, color, contentStyle, style, children }: Props) => {
  const height = HexagonUtil.heightFromWidth(width);
  return (
    <ClippedView
      outline={HexagonUtil.descriptionPath(width, cornerRadius)}
      width={width}
      height={height}
      style={style}
    >
      <Box style={[{ width, height }, contentStyle, color ? { backgroundColor: color } : undefined]}>
        {children}
      </Box>
    </ClippedView>
  );
};
