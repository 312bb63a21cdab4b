import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboard } from '../../hooks';

type Props = {
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  leftStyle?: StyleProp<ViewStyle>;
  centerStyle?: StyleProp<ViewStyle>;
  rightStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Leaves the bar at the bottom, behind the keyboard. */
  disableKeyboardAdjust?: boolean;
};

export const Footer = ({
  leftComponent,
  centerComponent,
  rightComponent,
  leftStyle,
  centerStyle,
  rightStyle,
  style,
  disableKeyboardAdjust,
}: Props) => {
  const { keyboardHeight } = useKeyboard();
  const { bottom: inset } = useSafeAreaInsets();
  // On Android the screen itself ends above the keyboard.
  const ridesOnKeyboard = Platform.OS === 'ios' && keyboardHeight !== 0 && !disableKeyboardAdjust;
  return (
    <View style={[styles.footer, { bottom: ridesOnKeyboard ? keyboardHeight - inset : 0 }, style]}>
      {leftComponent && <View style={leftStyle}>{leftComponent}</View>}
      {centerComponent && <View style={[styles.center, centerStyle]}>{centerComponent}</View>}
      {rightComponent && <View style={rightStyle}>{rightComponent}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    flexDirection: 'row',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 15,
  },
  center: { flex: 1 },
});
