import type { TextProps } from 'react-native';

import { GradientTextMask, type Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';

type Props = TextProps & Gradient;

export const GradientText = ({ colors, start, end, locations, style, ...text }: Props) => (
  <GradientTextMask
    {...text}
    gradient={{ colors, start, end, locations }}
    style={[Theme.fontsPresets.Regular, style]}
  />
);
