import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

const { cream, darkBrown, lightOrange } = Theme.palette.color;

/** The value is the title as well. */
export type TabItem = { value: string };

type Props = {
  tab: TabItem;
  isActive: boolean;
  onSelectTab: (value: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  activeContainerStyle?: StyleProp<ViewStyle>;
  tabTitleStyle?: StyleProp<TextStyle>;
  activeTabTitleStyle?: StyleProp<TextStyle>;
};

export const Tab = ({
  tab: { value },
  isActive,
  onSelectTab,
  containerStyle,
  activeContainerStyle,
  tabTitleStyle,
  activeTabTitleStyle,
}: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isActive}
    onPress={() => onSelectTab(value)}
    style={[styles.area, containerStyle, isActive && [styles.activeArea, activeContainerStyle]]}
  >
    <Text style={[styles.title, tabTitleStyle, isActive && [styles.activeTitle, activeTabTitleStyle]]}>
      {value}
    </Text>
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  area: {
    flex: 1,
    justifyContent: 'center',
    width: Theme.spacing(22.1875),
    borderBottomWidth: 1,
    borderBottomColor: cream,
  },
  activeArea: { borderBottomColor: darkBrown },
  title: { ...Theme.fontsPresets.SemiBold, fontSize: 16, color: lightOrange, textAlign: 'center' },
  activeTitle: { color: darkBrown },
});
