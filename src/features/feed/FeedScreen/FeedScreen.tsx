import { StyleSheet, View } from 'react-native';

import { TabHeader, TabsPill } from '../../../components';
import { Theme } from '../../../theme';

export const FeedScreen = () => (
  <View style={styles.screen}>
    <TabHeader pill={<TabsPill.Feed />} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.palette.color.white } });
