import { StyleSheet, View } from 'react-native';

import { Text } from '../Text';

const dashes = Array.from({ length: 128 }, () => '-').join(' ');

/** As wide as its container: what does not fit wraps out of sight. */
export const DashedHorizontalLine = () => (
  <View aria-hidden style={styles.line}>
    <Text allowFontScaling={false} style={styles.dashes}>
      {dashes}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { height: 8, overflow: 'hidden' },
  dashes: { fontSize: 8, lineHeight: 8 },
});
