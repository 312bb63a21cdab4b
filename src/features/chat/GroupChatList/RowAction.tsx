import { StyleSheet } from 'react-native';

import { BaseButton, Icons, MaxFontScale, Text, type IconName } from '../../../components';
import { Theme } from '../../../theme';

const { white } = Theme.palette.color;

type Props = { icon: IconName; label: string; color: string; disabled?: boolean; onPress: () => unknown };

/** A button beside a row that was swiped aside. */
export const RowAction = ({ icon, label, color, disabled, onPress }: Props) => {
  const Icon = Icons[icon];

  return (
    <BaseButton.TouchableOpacity
      disabled={disabled}
      onPress={onPress}
      style={[styles.action, { backgroundColor: color }]}
    >
      <Icon stroke={white} />
      <MaxFontScale value={1.1}>
        <Text variant="extraSmall" color="white" style={styles.label}>
          {label}
        </Text>
      </MaxFontScale>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Theme.spacing(1) },
  label: { textAlign: 'center' },
});
