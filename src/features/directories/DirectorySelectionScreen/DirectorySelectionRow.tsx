import { StyleSheet } from 'react-native';

import { BaseButton, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = { name: string; disabled: boolean; note?: string; onPress: () => void };

export const DirectorySelectionRow = ({ name, disabled, note, onPress }: Props) => (
  <BaseButton.TouchableOpacity
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, disabled && styles.disabled]}
  >
    <Text variant="defaultEmphasized" style={styles.name}>
      {name}
    </Text>
    {!!note && <Text variant="smallMedium">{note}</Text>}
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 58,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2),
    borderRadius: 16,
    backgroundColor: Theme.palette.color.white,
  },
  disabled: { opacity: 0.5 },
  name: { textAlign: 'center' },
});
