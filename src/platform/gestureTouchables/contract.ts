import type { ReactNode } from 'react';
import type { AccessibilityProps, Insets, LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

export type GestureTouchableProps = AccessibilityProps & {
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onLongPress?: () => void;
  delayLongPress?: number;
  disabled?: boolean;
  hitSlop?: Insets | number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
};

/** Touchables of the gesture system, which keep their touch inside its own scroll views and recognisers. */
export type GestureTouchables = {
  TouchableOpacity: (props: GestureTouchableProps & { activeOpacity?: number }) => ReactNode;
  TouchableWithoutFeedback: (props: GestureTouchableProps) => ReactNode;
};
