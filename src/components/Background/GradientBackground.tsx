import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const GREY_FADE = ['rgba(243, 243, 243, 1.0)', 'rgba(243, 243, 243, 0.0)'] as const;

type Props = { colors?: readonly [string, string, ...string[]]; style?: StyleProp<ViewStyle> };

/** A fade under the status bar, which keeps its signs readable over what scrolls beneath. */
export const GradientBackground = ({ colors = GREY_FADE, style }: Props) => {
  const { top } = useSafeAreaInsets();
  return <LinearGradient colors={colors} style={[styles.fade, { height: top }, style]} />;
};

const styles = StyleSheet.create({ fade: { position: 'absolute', top: 0, left: 0, width: '100%' } });
