import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { HexagonSpinner } from './HexagonSpinner';

/** Lies over the whole of its parent while that is loading. */
export const LoadingVeil = () => (
  <View style={styles.veil}>
    <HexagonSpinner style={styles.spinner} />
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.derivedColor.lightBuff(0.6),
  },
  spinner: { width: 50, height: 50 },
});
