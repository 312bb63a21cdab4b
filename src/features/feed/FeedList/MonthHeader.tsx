import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components';
import { Theme } from '../../../theme';
import type { MonthRow } from './feedRows';
import { rowStyles } from './rowStyles';

export const MONTH_HEADER_HEIGHT = 47;

/** The month that has reached the top. Not a prop, or every row would be drawn anew when it changes. */
export const TopMonth = createContext(0);

export const MonthHeader = ({ label, month }: Pick<MonthRow, 'label' | 'month'>) => (
  // Further down, a background would cut off the shadows of the cards.
  <View style={[rowStyles.row, styles.header, month <= use(TopMonth) && styles.pinned]}>
    <View style={rowStyles.dayColumn} />
    <View style={[rowStyles.cardColumn, styles.content]}>
      {/* The row's height is fixed, and iOS leaves out a line that is too high for its place. */}
      <Text
        role="heading"
        variant="smallBold"
        color="lightBrown"
        maxFontSizeMultiplier={1.8}
        style={styles.label}
      >
        {label.toUpperCase()}
      </Text>
      <View style={styles.line} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { height: MONTH_HEADER_HEIGHT },
  pinned: { backgroundColor: Theme.palette.color.lightBuff },
  content: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  label: { letterSpacing: 1 },
  line: {
    flex: 1,
    height: 1,
    marginRight: -Theme.spacing(2),
    backgroundColor: Theme.palette.color.darkCamel,
  },
});
