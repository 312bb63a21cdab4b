import MaskedView from '@react-native-masked-view/masked-view';
import Svg, { Path } from 'react-native-svg';

import type { ClippedViewProps } from './contract';

export const ClippedView = ({ outline, width, height, style, children }: ClippedViewProps) => (
  <MaskedView
    style={[style, { width, height }]}
    maskElement={
      <Svg width={width} height={height}>
        <Path d={outline} fill="black" />
      </Svg>
    }
  >
    {children}
  </MaskedView>
);
