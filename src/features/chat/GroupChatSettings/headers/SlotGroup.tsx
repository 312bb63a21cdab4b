import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../../../../components';
import { formatSlotLines } from '../../../../store/model';
import { Theme } from '../../../../theme';
import type { SlotOption } from '../../../../types';
import { sharedStyles } from './sharedStyles';

type Props = { title: string; slotOptions: readonly SlotOption[]; containerStyle?: StyleProp<ViewStyle> };

/** Times of which one is to be picked. */
export const SlotGroup = ({ title, slotOptions, containerStyle }: Props) => (
  <View style={[styles.group, containerStyle]}>
    <Text style={sharedStyles.subtitle}>{title}</Text>
    {formatSlotLines(slotOptions).map(line => (
      <Text key={line} variant="smallEmphasized" style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  group: { alignItems: 'center', gap: Theme.spacing(0.5) },
  line: { textAlign: 'center' },
});
