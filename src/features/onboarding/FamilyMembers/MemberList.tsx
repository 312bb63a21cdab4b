import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../../theme';

/** Rows on one white card, with a thin line between them. */
export const MemberList = ({ children }: { children: ReactNode[] }) => (
  <View style={styles.list}>
    {Children.map(children, (row, index) => (
      <View style={index > 0 && styles.divided}>{row}</View>
    ))}
  </View>
);

const { lightCamel, white } = Theme.palette.color;

const styles = StyleSheet.create({
  list: { borderRadius: 15, backgroundColor: white, paddingHorizontal: Theme.spacing(2) },
  divided: { borderTopWidth: 1, borderTopColor: lightCamel },
});
