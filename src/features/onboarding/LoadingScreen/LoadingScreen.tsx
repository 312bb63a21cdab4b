import { Image, Platform, StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { Icons } from '../../../components';
import { Theme } from '../../../theme';

/** What shows while nothing else can; the browser's start page draws the same picture. */
export const LoadingScreen = () => (
  <View style={styles.screen} accessibilityRole="progressbar" accessibilityLabel="Tandrel is loading">
    {Platform.OS === 'android' ? (
      <Image source={Images.Hexagon} style={styles.bitmap} />
    ) : (
      <Icons.Hexagon width={239} height={200} style={styles.vector} />
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.palette.color.camel,
  },
  bitmap: { width: 225.6, height: 199.2 },
  vector: { margin: 1 },
});
