import dayjs from 'dayjs';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BaseButton, Icons, Text } from '../../../components';
import { TimeSlotNames } from '../../../constants';
import { Theme } from '../../../theme';
import type { SlotOption } from '../../../types';
import { STEP_MARGIN } from '../CareStep';
import { compareSlots } from './slotRules';

const { darkCamel, lightOrange, white } = Theme.palette.color;

type Props = { picks: readonly SlotOption[]; count: number; onRemove: (pick: SlotOption) => void };

/** The picks by date, and a placeholder for each that may still come. */
export const OptionCards = ({ picks, count, onRemove }: Props) => {
  const sorted = [...picks].sort(compareSlots);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.cards}
    >
      {Array.from({ length: count }, (_, index) => {
        const pick = sorted[index];
        if (!pick) {
          return (
            <View key={index} style={[styles.card, styles.empty]}>
              <Text variant="smallEmphasized" color="lightBrown" text={`Option ${index + 1}`} />
            </View>
          );
        }
        const label = `${dayjs(pick.slotDate).format('ddd, MMM D')} ${TimeSlotNames[pick.slotInDay]}`;

        return (
          <BaseButton.TouchableOpacity
            key={label}
            accessibilityLabel={`Remove ${label}`}
            onPress={() => onRemove(pick)}
            style={[styles.card, styles.filled]}
          >
            <Text variant="smallEmphasized" style={styles.label} text={label} />
            <Icons.Close size={12} stroke={lightOrange} strokeWidth={3} style={styles.cross} />
          </BaseButton.TouchableOpacity>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -STEP_MARGIN },
  cards: { flexGrow: 1, gap: Theme.spacing(1), paddingHorizontal: STEP_MARGIN },
  card: {
    flexGrow: 1,
    width: Theme.spacing(12.5),
    minHeight: Theme.spacing(8),
    alignItems: 'center',
    justifyContent: 'center',
    padding: Theme.spacing(0.5),
    borderWidth: 1.5,
    borderRadius: Theme.spacing(1.5),
  },
  empty: { borderStyle: 'dashed', borderColor: darkCamel },
  filled: { paddingTop: Theme.spacing(1.5), borderColor: lightOrange, backgroundColor: white },
  label: { textAlign: 'center' },
  cross: { position: 'absolute', top: Theme.spacing(0.5), right: Theme.spacing(0.5) },
});
