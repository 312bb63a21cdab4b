import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

type SheetChoice = { label: string; onPress: () => void; isDestructive?: boolean };

type Props = { groups: readonly (readonly SheetChoice[])[]; onCancel: () => void };

/** The content of an action sheet: blocks of buttons, and "Cancel" apart from them. */
export const Choices = ({ groups, onCancel }: Props) => (
  <View style={styles.blocks}>
    {groups.map((choices, place) => (
      <View key={place} style={styles.block}>
        {choices.map(({ label, onPress, isDestructive }, index) => (
          <BaseButton.TouchableOpacity
            key={label}
            onPress={onPress}
            style={[styles.button, index > 0 && styles.divided]}
          >
            <Text variant="default" color={isDestructive ? 'lightRed' : 'lightOrange'} style={styles.label}>
              {label}
            </Text>
          </BaseButton.TouchableOpacity>
        ))}
      </View>
    ))}
    <View style={styles.block}>
      <BaseButton.TouchableOpacity onPress={onCancel} style={styles.button}>
        <Text variant="defaultEmphasized" color="darkCoffee" text="Cancel" />
      </BaseButton.TouchableOpacity>
    </View>
  </View>
);

const { quillGrey, white } = Theme.palette.color;

const styles = StyleSheet.create({
  blocks: { width: '100%', gap: Theme.spacing(1) },
  block: { borderRadius: 15, backgroundColor: white },
  button: {
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2),
  },
  label: { textAlign: 'center' },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: quillGrey },
});
