import { useIsFocused } from '@react-navigation/native';
import { BlurView } from 'expo-blur';
import { useEffect, useState, type ReactNode } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

/** What a sheet of "full" height leaves free at the top. */
const TOP_GAP = 60;

type Props = {
  /** "full" leaves a gap at the top; absent fills the screen. */
  height?: 'full' | 'fullScreen' | number;
  style?: StyleProp<ViewStyle>;
  safeAreaEnabled?: boolean;
  extraBottomPadding?: number;
  /** Blurs what lies behind; this colour takes its place where the system reduces transparency. */
  blurViewFallbackColor?: string;
  children?: ReactNode;
};

const Blur = ({ fallbackColor }: { fallbackColor: string }) => {
  const isFocused = useIsFocused();
  const [isOpaque, setIsOpaque] = useState(false);

  useEffect(() => {
    AccessibilityInfo.isReduceTransparencyEnabled().then(setIsOpaque, () => setIsOpaque(false));
    const subscription = AccessibilityInfo.addEventListener('reduceTransparencyChanged', setIsOpaque);
    return () => subscription.remove();
  }, []);

  if (!isFocused && Platform.OS !== 'ios') return null;
  return isOpaque ? (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: fallbackColor }]} />
  ) : (
    <BlurView tint="extraLight" intensity={25} style={StyleSheet.absoluteFill} />
  );
};

export const BottomSheet = ({
  height,
  style,
  safeAreaEnabled,
  extraBottomPadding = 0,
  blurViewFallbackColor,
  children,
}: Props) => {
  const frame = useSafeAreaFrame();
  const insets = useSafeAreaInsets();

  const contentHeight = () => {
    if (height === 'full') return frame.height - TOP_GAP;
    return typeof height === 'number' && height > 0 ? Math.min(height, frame.height) : frame.height;
  };

  return (
    <View style={styles.container}>
      {blurViewFallbackColor && <Blur fallbackColor={blurViewFallbackColor} />}
      <View
        style={[
          styles.content,
          { height: contentHeight() },
          style,
          safeAreaEnabled && { paddingTop: insets.top, paddingBottom: insets.bottom + extraBottomPadding },
        ]}
      >
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    flexDirection: 'column',
    flexGrow: 1,
    flexShrink: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    height: '100%',
  },
  content: { width: '100%' },
});
