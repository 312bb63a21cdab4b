import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = { title: string; description: string; children?: ReactNode };

export const StepIntroduction = ({ title, description, children }: Props) => (
  <View style={styles.block}>
    <Text variant="defaultBold" accessibilityRole="header">
      {title}
    </Text>
    <Text variant="smallMedium" color="lightBrown" style={styles.description}>
      {description}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ block: { gap: Theme.spacing(1) }, description: { lineHeight: 19 } });
