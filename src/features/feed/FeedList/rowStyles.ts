import { StyleSheet } from 'react-native';

import { Theme } from '../../../theme';

/** Cards and the names of months begin beside a column for the days. */
export const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', paddingLeft: Theme.spacing(1), paddingRight: Theme.spacing(2) },
  dayColumn: { flex: 1, alignItems: 'center' },
  cardColumn: { flex: 10, marginLeft: Theme.spacing(0.75) },
});
