/*
 * Fills the window with a notice in a native modal that slides in. It passes no `visible`, which
 * then counts as true, so being mounted is what shows it: `Modals` mounts it while its
 * `NO_NETWORK` entry is visible.
 */
import { Modal, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Theme } from '../../theme';
import { Icons } from '../Icons';
import { Text } from '../Text';

const { lightBrown, lightCamel } = Theme.palette.color;

/** Stays until the network is back: there is nothing to press. */
export const NoNetworkModal = () => (
  <Modal aria-label="No network" animationType="slide">
    <SafeAreaView style={styles.screen}>
      <View accessibilityRole="alert" style={styles.content}>
        <Icons.Wifi width={55} height={55} stroke={lightCamel} strokeWidth={6} />
        <Text style={styles.line}>No network available.</Text>
        <Text style={styles.line}> Please check your connection.</Text>
      </View>
    </SafeAreaView>
  </Modal>
);

/**
 * Both boxes need `flex: 1`: the outer one to colour the whole screen, the inner one to have the
 * height in which its content is centred.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: lightBrown },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: { ...Theme.fontsPresets.SemiBold, fontSize: 16, color: lightCamel, textAlign: 'center' },
});
