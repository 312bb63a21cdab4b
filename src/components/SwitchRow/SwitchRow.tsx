import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Button } from '../Button';
import { Text } from '../Text';

type Props = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Is shown in place of the label, which still names the switch. */
  children?: ReactNode;
};

export const SwitchRow = ({ label, children, ...toggle }: Props) => (
  <View style={[styles.row, toggle.disabled && styles.dimmed]}>
    <View style={styles.label}>{children ?? <Text variant="defaultEmphasized" text={label} />}</View>
    <Button.ToggleButton {...toggle} accessibilityLabel={label} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5), minHeight: 40 },
  label: { flex: 1 },
  dimmed: { opacity: 0.5 },
});
