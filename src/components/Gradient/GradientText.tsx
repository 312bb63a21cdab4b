import { use } from 'react';
import type { TextProps } from 'react-native';

import { GradientTextMask, type Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';
import { MaxFontScale } from '../Text';

type Props = TextProps & Gradient;

export const GradientText = ({ colors, start, end, locations, style, ...text }: Props) => (
  <GradientTextMask
    maxFontSizeMultiplier={use(MaxFontScale)}
    {...text}
    gradient={{ colors, start, end, locations }}
    style={[Theme.fontsPresets.Regular, style]}
  />
);
