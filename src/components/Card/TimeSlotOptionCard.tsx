/*
 * Draws one time slot as a centred label in a dotted outline, without any press handling of its
 * own.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Text } from '../Text';

export const TimeSlotOptionCard = memo(function TimeSlotOptionCard({ label }: { label: string }) {
  return (
    <View style={styles.card}>
      <Text variant="smallEmphasized" color="lightOrange" style={styles.label} text={label} />
    </View>
  );
});

/**
 * With minWidth instead of width, short labels share a box of 120 while a longer one can widen it.
 */
const styles = StyleSheet.create({
  card: {
    minWidth: 120,
    justifyContent: 'center',
    padding: Theme.spacing(1.25),
    borderWidth: 2,
    borderStyle: 'dotted',
    borderColor: Theme.palette.color.lightOrange,
    borderRadius: Theme.spacing(1.5),
  },
  label: { textAlign: 'center' },
});
