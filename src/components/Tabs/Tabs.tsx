import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Tab, type TabItem } from './Tab';

type Props = {
  tabs: readonly TabItem[];
  activeTabId?: string;
  handleChange: (value: string) => void;
};

export const Tabs = ({ tabs, activeTabId, handleChange }: Props) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {tabs.map(tab => (
      <Tab key={tab.value} tab={tab} isActive={tab.value === activeTabId} onSelectTab={handleChange} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    height: Theme.spacing(7.75),
    marginBottom: 20,
  },
});
