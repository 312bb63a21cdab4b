import type { StyleProp, TextStyle } from 'react-native';

import { GradientText, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = {
  title?: string | null;
  gradient?: boolean;
  /** Of the gradient form; the plain one is never cut. */
  numberOfLines?: number;
  titleStyle?: StyleProp<TextStyle>;
};

const { lightOrange, warmOrange } = Theme.palette.color;

export const Title = ({ title, gradient, numberOfLines = 2, titleStyle }: Props) =>
  gradient ? (
    <GradientText
      colors={[lightOrange, warmOrange]}
      numberOfLines={numberOfLines}
      style={[Theme.typography.defaultBold, titleStyle]}
    >
      {title ?? ''}
    </GradientText>
  ) : (
    <Text ownDirection variant="defaultBold" style={titleStyle} text={title ?? ''} />
  );
