import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Theme } from '../../theme';
import { useShowPillInstructionalText } from '../Pill';
import { Text } from '../Text';

const SIDE = 28;

type Props = { left?: ReactNode; pill: ReactNode; right?: ReactNode };

/** The top of a tab that shows one community, or all: its pill between two buttons. */
export const TabHeader = ({ left, pill, right }: Props) => {
  const { top } = useSafeAreaInsets();
  const isHintShown = useShowPillInstructionalText();

  return (
    <View style={[styles.header, { paddingTop: top + Theme.spacing(1) }]}>
      <View style={styles.row}>
        <View style={styles.side}>{left}</View>
        <View style={styles.pill}>{pill}</View>
        <View style={styles.side}>{right}</View>
      </View>
      {isHintShown && (
        <Text variant="smallMedium" color="burntOrange" style={styles.hint}>
          Tap above to view communities
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: Theme.spacing(1) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: SIDE, height: SIDE },
  pill: { maxWidth: '70%' },
  hint: { marginTop: Theme.spacing(1), textAlign: 'center' },
});
