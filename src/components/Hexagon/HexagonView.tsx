import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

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

export const HexagonView = ({ width, cornerRadius, color, contentStyle, style, children }: Props) => {
  const height = HexagonUtil.heightFromWidth(width);
  return (
    <ClippedView
      outline={HexagonUtil.descriptionPath(width, cornerRadius)}
      width={width}
      height={height}
      style={style}
    >
      <View style={[{ width, height }, contentStyle, color ? { backgroundColor: color } : undefined]}>
        {children}
      </View>
    </ClippedView>
  );
};
