import type { ReactNode } from 'react';
import type { AccessibilityProps, Insets, StyleProp, ViewStyle } from 'react-native';

export type GestureTouchableProps = AccessibilityProps & {
  onPress?: () => void;
  disabled?: boolean;
  hitSlop?: Insets | number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Touchables of the gesture system, which keep their touch inside its own scroll views and recognisers. */
export type GestureTouchables = {
  TouchableOpacity: (props: GestureTouchableProps) => ReactNode;
  TouchableWithoutFeedback: (props: GestureTouchableProps) => ReactNode;
};
