/*
 * Draws the box of the open menu and animates it in and out around its anchor. The entries and
 * label come from React state, while isActive and menuProps are shared values read inside the
 * animated style. The number of entries and separators sets both the minimum height and the point
 * from which the box grows, so the two must be counted from the same list.
 */
import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';

import { Theme } from '../../theme';
import { HOLD_ITEM_TRANSFORM_DURATION, MENU_WIDTH, SPRING_CONFIGURATION_MENU } from './constants';
import { useContextMenu } from './InternalContext';
import { MenuItems } from './MenuItems';
import { calculateMenuHeight, contextMenuStyleGuide, menuAnimationAnchor } from './menuLayout';

const EMPTY_HEIGHT = 40;
const { bgOverlay75, bgOverlay95 } = Theme.palette.color;

export const ContextMenuPanel = memo(function ContextMenuPanel() {
  const menu = useContextMenu();
  // The defaults let the hooks below run without a menu; the panel is then empty and fully
  // transparent.
  const { items = [], label, isActive, menuProps } = menu ?? {};
  const separatorCount = items.filter(({ withSeparator }) => withSeparator).length;
  const itemCount = items.length;

  // The worklet captures the two counts rather than the entries themselves.
  const springing = useAnimatedStyle(() => {
    const { anchorPosition = 'top-right', itemWidth = 0 } = menuProps?.get() ?? {};
    const { beginningTransformations: begin, endingTransformations: end } = menuAnimationAnchor(
      anchorPosition,
      itemWidth,
      itemCount,
      separatorCount,
    );
    const duration = HOLD_ITEM_TRANSFORM_DURATION;
    // Opening springs, but closing is timed, so it is over within the span that the provider waits
    // before unmounting. The scale must stand between the two pairs of translations: they shift
    // the point it works around away from the middle of the panel and back again.
    return {
      opacity: withTiming(isActive?.get() ? 1 : 0, { duration }),
      transform: [
        { translateX: begin.translateX },
        { translateY: begin.translateY },
        { scale: isActive?.get() ? withSpring(1, SPRING_CONFIGURATION_MENU) : withTiming(0, { duration }) },
        { translateX: end.translateX },
        { translateY: end.translateY },
      ],
    };
  });

  // minHeight lets the panel grow if its entries need more room than was calculated.
  return (
    <Animated.View
      accessibilityRole="menu"
      accessibilityLabel={label}
      style={[
        styles.panel,
        { minHeight: itemCount ? calculateMenuHeight(itemCount, separatorCount) : EMPTY_HEIGHT },
        springing,
      ]}
    >
      <MenuItems items={items} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  panel: {
    width: MENU_WIDTH,
    marginTop: Theme.spacing(1),
    borderRadius: 1.5 * contextMenuStyleGuide.spacing,
    overflow: 'hidden',
    backgroundColor: Platform.OS === 'ios' ? bgOverlay75 : bgOverlay95,
  },
});
