import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = { isCovered: boolean; children?: ReactNode };

/** Keeps Android's screen reader out of what lies beneath a layer; elsewhere the layer says that it is modal. */
export const Covered = ({ isCovered, children }: Props) => (
  <View
    collapsable={false}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    style={styles.fill}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
