import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';

const SIZE = 10.4;

/** The id lets the control around it name the dot as its description. */
export const UnreadDot = ({ id, style }: { id?: string; style?: StyleProp<ViewStyle> }) => (
  <View id={id} aria-label={UNREAD} role="img" style={[styles.dot, style]} />
);

export const UNREAD = 'Unread messages';

const styles = StyleSheet.create({
  dot: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: Theme.palette.color.orange,
  },
});
