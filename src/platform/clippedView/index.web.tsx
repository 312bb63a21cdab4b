import { View, type ViewStyle } from 'react-native';

import type { ClippedViewProps } from './contract';

export const ClippedView = ({ outline, width, height, style, children }: ClippedViewProps) => {
  const clip = { clipPath: `path('${outline.replace(/\s+/g, ' ')}')` } as unknown as ViewStyle;
  return <View style={[style, { width, height }, clip]}>{children}</View>;
};
