import { StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { EmptyTab, TabHeader, TabsPill } from '../../../components';
import { Theme } from '../../../theme';

export const FeedScreen = () => (
  <View style={styles.screen}>
    <TabHeader pill={<TabsPill.Feed />} />
    <EmptyTab picture={Images.FeedEmptyState} text="Dates, events and activities will show here" />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.palette.color.white } });
