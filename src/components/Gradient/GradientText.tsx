import type { TextProps } from 'react-native';

import { GradientTextMask, type Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';
import { useFontLimit } from '../Text';

type Props = TextProps & Gradient;

export const GradientText = ({ colors, start, end, locations, style, ...text }: Props) => (
  <GradientTextMask
    {...useFontLimit()}
    {...text}
    gradient={{ colors, start, end, locations }}
    style={[Theme.fontsPresets.Regular, style]}
  />
);
