import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { Icons } from '../Icons';

const { white, lightOrange } = Theme.palette.color;
const SIZE = Theme.spacing(2);

type Props = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

export const FavoriteBadge = ({ width = SIZE, height = SIZE, style }: Props) => (
  <View style={[styles.chip, { backgroundColor: lightOrange }, style]}>
    <Icons.Star fill={white} stroke={white} strokeWidth={2} width={width} height={height} />
  </View>
);

export const FingerBadge = ({ width = SIZE, height = SIZE, style }: Props) => (
  <View style={[styles.chip, { backgroundColor: white }, style]}>
    <Icons.Thumbs stroke={lightOrange} strokeWidth={2} width={width} height={height} />
  </View>
);

const styles = StyleSheet.create({
  chip: { alignItems: 'center', justifyContent: 'center', padding: Theme.spacing(0.5), borderRadius: 26 },
});
