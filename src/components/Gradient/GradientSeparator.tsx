import type { Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';
import { GradientView } from './GradientView';

type Props = Pick<Gradient, 'colors'> & { height?: number };

export const GradientSeparator = ({ colors, height }: Props) => (
  <GradientView colors={colors} style={{ width: '100%', height: height || Theme.spacing(1) }} />
);
