/*
 * Shows a name and, next to it, how long ago the post was sent, counted from the time that the
 * clock hook supplies.
 */
import { StyleSheet, View } from 'react-native';

import { TimeHook } from '../../hooks';
import { Theme, type PaletteColor } from '../../theme';
import { DateUtil } from '../../utils';
import { Text } from '../Text';

export type LastPost = {
  /** Who wrote it, or where. */
  name: string;
  sentAt: string;
};

export const LastPostLine = ({ name, sentAt, color }: LastPost & { color: PaletteColor }) => {
  // The feed stays mounted for days.
  const now = TimeHook.useTime('minutes', true);

  return (
    <View style={styles.line}>
      <Text variant="extraSmallEmphasized" color={color} numberOfLines={1} style={styles.name} text={name} />
      <Text
        variant="extraSmallMedium"
        color={color}
        numberOfLines={1}
        style={styles.time}
        text={DateUtil.formatTimeAgo(sentAt, now)}
      />
    </View>
  );
};

/**
 * Only the name may shrink: when both do not fit, it is cut short and the time stays whole.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: Theme.spacing(0.5) },
  name: { flexShrink: 1, lineHeight: 15 },
  time: { lineHeight: 15 },
});
