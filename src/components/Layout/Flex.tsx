import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode };

export const Row = ({ style, children }: Props) => <View style={[styles.row, style]}>{children}</View>;

export const Column = ({ style, children }: Props) => <View style={[styles.column, style]}>{children}</View>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column', width: '100%' },
});
