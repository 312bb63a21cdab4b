import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { Theme } from '../../theme';
import type { IconComponent } from '../IconNode';

const SIZE = Theme.spacing(2);

export type ChipProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

type Props = ChipProps & { icon: IconComponent; color: string; look: SvgProps };

export const Chip = ({ icon: Icon, color, look, width = SIZE, height = SIZE, style }: Props) => (
  <View style={[styles.chip, { backgroundColor: color }, style]}>
    <Icon {...look} strokeWidth={2} width={width} height={height} />
  </View>
);

const styles = StyleSheet.create({
  chip: { alignItems: 'center', justifyContent: 'center', padding: Theme.spacing(0.5), borderRadius: 26 },
});
