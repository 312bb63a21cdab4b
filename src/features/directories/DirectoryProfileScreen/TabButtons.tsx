import { StyleSheet, View } from 'react-native';

import { BaseButton, Hexagon, Icons } from '../../../components';
import { Theme } from '../../../theme';
import type { TabName } from './DirectoryInfoTab';

const { cream, darkBrown, lightOrange, white } = Theme.palette.color;

const tabs = [
  { name: 'Info', Icon: Icons.InfoTabDarkBrown, SelectedIcon: Icons.InfoTabWhite },
  { name: 'Links', Icon: Icons.Links, SelectedIcon: Icons.Links },
  { name: 'Files', Icon: Icons.Files, SelectedIcon: Icons.Files },
] as const;

type Props = { selected: TabName; onSelect: (tab: TabName) => void };

export const TabButtons = ({ selected, onSelect }: Props) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {tabs.map(({ name, Icon, SelectedIcon }) => (
      <BaseButton.Pressable
        key={name}
        accessibilityRole="tab"
        accessibilityLabel={name}
        aria-selected={name === selected}
        hitSlop={8}
        onPress={() => onSelect(name)}
      >
        <Hexagon.Shape width={50} cornerRadius={6} color={name === selected ? lightOrange : cream} />
        <View style={styles.icon}>
          {name === selected ? <SelectedIcon stroke={white} /> : <Icon stroke={darkBrown} />}
        </View>
      </BaseButton.Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: Theme.spacing(2) },
  icon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
