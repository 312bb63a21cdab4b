import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style'> & {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Stands in, for a screen reader and the keyboard, for a control that only a finger can reach. */
export const UnseenButton = ({ onPress, style, ...props }: Props) => (
  <Pressable
    role="button"
    accessibilityActions={[{ name: 'activate' }]}
    onAccessibilityAction={onPress}
    onAccessibilityTap={onPress}
    onPress={onPress}
    {...props}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({ button: { pointerEvents: 'none' } });
