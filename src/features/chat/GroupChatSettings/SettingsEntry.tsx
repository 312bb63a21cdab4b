import { useId, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, Text, type IconProps } from '../../../components';
import { Theme } from '../../../theme';
import { describedBy } from '../../../utils';

const { lightBuff, lightOrange } = Theme.palette.color;

type Props = {
  icon: ComponentType<IconProps>;
  label: string;
  /** Why the entry is out of use, or what its press brings about. */
  message?: string;
  disabled?: boolean;
  onPress: () => void;
};

export const SettingsEntry = ({ icon: Icon, label, message, disabled, onPress }: Props) => {
  const messageId = useId();

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={label}
      {...(message && describedBy(messageId, message))}
      disabled={disabled}
      onPress={onPress}
      style={[styles.entry, disabled && styles.disabled]}
    >
      <View style={styles.icon}>
        <Icon size={24} color={lightOrange} />
      </View>
      <View style={styles.texts}>
        <Text variant="defaultEmphasized">{label}</Text>
        {!!message && (
          <Text id={messageId} variant="smallMedium">
            {message}
          </Text>
        )}
      </View>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    paddingVertical: Theme.spacing(1),
  },
  disabled: { opacity: 0.5 },
  icon: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: lightBuff,
  },
  texts: { flex: 1, gap: Theme.spacing(0.25) },
});
