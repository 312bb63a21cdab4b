import { StyleSheet, View } from 'react-native';

import { Button, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = { label: string; value: boolean; onChange: (value: boolean) => void };

export const ToggleRow = ({ label, value, onChange }: Props) => (
  <View style={styles.row}>
    <Text variant="default" style={styles.label}>
      {label}
    </Text>
    <Button.ToggleButton accessibilityLabel={label} value={value} onChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  label: { flex: 1 },
});
