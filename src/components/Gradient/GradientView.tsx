import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Gradient } from '../../platform/gradientText';

type Props = Omit<Gradient, 'locations'> & { style?: StyleProp<ViewStyle>; children?: ReactNode };

export const GradientView = (props: Props) => <LinearGradient {...props} />;
