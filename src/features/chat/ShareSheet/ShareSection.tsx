import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components';
import { Theme } from '../../../theme';

/** Closes the sheet, and runs `action` once it is gone. */
export type Choose = (action: () => Promise<void>) => void;

export const ShareSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" variant="defaultBold">
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: Theme.spacing(1) } });
