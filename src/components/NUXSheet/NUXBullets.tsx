/*
 * Lays out each bullet as a row, with the sign in front and the marked-up text in the space left.
 * Screen readers skip the sign and read only the text. The text is also the React key, so no two
 * bullets of one list may share it.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Text } from '../Text';
import { TextLine } from '../TextLine';

/** The text may carry the display markup. */
export type NUXBullet = readonly [emojiOrIcon: string | ReactElement, text: string];

/** The lines of a hint, each behind its emoji. */
export const NUXBullets = ({ bullets }: { bullets: readonly NUXBullet[] }) => (
  <View style={styles.list}>
    {bullets.map(([sign, text]) => (
      <View key={text} style={styles.bullet}>
        <View aria-hidden style={styles.sign}>
          {typeof sign === 'string' ? <Text variant="header2">{sign}</Text> : sign}
        </View>
        <TextLine.Html text={text} baseStyle={Theme.typography.default} containerTextStyle={styles.text} />
      </View>
    ))}
  </View>
);

/**
 * The minimum width lines up the texts behind narrow signs. `flex: 1` makes a long text wrap
 * inside its row instead of running past the edge.
 */
const styles = StyleSheet.create({
  list: { gap: Theme.spacing(1.5) },
  bullet: { flexDirection: 'row', gap: Theme.spacing(1.5) },
  sign: { minWidth: 28, alignItems: 'center' },
  text: { flex: 1 },
});
