import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';

type Props = Omit<Gradient, 'locations'> & {
  borderRadius: number;
  borderWidth: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const GradientBorder = ({ borderRadius, borderWidth, style, children, ...gradient }: Props) => (
  <LinearGradient {...gradient} style={[{ borderRadius, padding: borderWidth }, style]}>
    <View
      style={{
        flexGrow: 1,
        justifyContent: 'center',
        borderRadius,
        backgroundColor: Theme.palette.color.white,
      }}
    >
      {children}
    </View>
  </LinearGradient>
);
