import { useId, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, MaxFontScale, Text } from '../../components';
import { EActionSheetIds, RouteConstants } from '../../constants';
import { SheetRegistry, TAB_BAR_HEIGHT, useTabBarHeight } from '../../routing';
import { Theme } from '../../theme';
import { describedBy } from '../../utils';

const { burntOrange, darkBrown, lightCamel, orange } = Theme.palette.color;

const BADGE_SIZE = 22;

export type BottomBarOptions = {
  tabBarIcon?: (state: { focused: boolean; color: string }) => ReactNode;
  /** Shown on the tab unless it is 0. */
  badgeCount?: number;
  badgeStyle?: StyleProp<ViewStyle>;
  /** What a screen reader calls the tab; drawn only where there is no icon. */
  tabBarLabel?: string;
  title?: string;
  tabBarStyle?: StyleProp<ViewStyle>;
};

export type Tab = { key: string; name: string; options: BottomBarOptions; isFocused: boolean };

const TabButton = ({ tab, onPress }: { tab: Tab; onPress: () => void }) => {
  const { name, options, isFocused } = tab;
  const badgeId = useId();
  const label = options.tabBarLabel ?? options.title ?? name;
  const badge = options.badgeCount ? (options.badgeCount > 9 ? '9+' : String(options.badgeCount)) : undefined;
  const opensSheet = name === RouteConstants.private.PLUS_BUTTON_FAKE_TAB;

  return (
    <BaseButton.Pressable
      testID={label}
      accessibilityRole={opensSheet ? 'button' : 'tab'}
      accessibilityLabel={label}
      aria-selected={opensSheet ? undefined : isFocused}
      {...(badge && describedBy(badgeId, badge))}
      onPress={onPress}
      useThrottling={false}
      style={styles.button}
    >
      {options.tabBarIcon?.({ focused: isFocused, color: isFocused ? burntOrange : darkBrown }) ?? (
        <Text variant="smallEmphasized">{label}</Text>
      )}
      {badge && (
        <View id={badgeId} style={[styles.badge, options.badgeStyle]}>
          <MaxFontScale value={1.3}>
            <Text variant="extraSmallEmphasized" color="white" style={styles.count}>
              {badge}
            </Text>
          </MaxFontScale>
        </View>
      )}
    </BaseButton.Pressable>
  );
};

const openShareSheet = () => SheetRegistry.show(EActionSheetIds.SHARE_SHEET, { isGlobalPlusBtn: true });

type Props = { tabs: Tab[]; onOpen: (tab: Tab) => void };

export const BottomBar = ({ tabs, onOpen }: Props) => {
  const height = useTabBarHeight();
  const focused = tabs.find(({ isFocused }) => isFocused);

  return (
    <View style={[styles.bar, { height }, focused?.options.tabBarStyle]}>
      <View accessibilityRole="tablist" style={styles.row}>
        {tabs.map(tab => (
          <TabButton
            key={tab.key}
            tab={tab}
            onPress={() =>
              tab.name === RouteConstants.private.PLUS_BUTTON_FAKE_TAB ? openShareSheet() : onOpen(tab)
            }
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, width: '100%', backgroundColor: lightCamel },
  row: { flexDirection: 'row', height: TAB_BAR_HEIGHT },
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    right: 14.4,
    bottom: 16,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: orange,
  },
  count: { textAlign: 'center' },
});
