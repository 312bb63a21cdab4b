import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { useCloseOnBack } from '../../routing';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { useFocusVisit } from '../Reach';
import { HOLD_ITEM_TRANSFORM_DURATION } from './constants';
import { ContextMenuPanel } from './ContextMenuPanel';
import { useContextMenu } from './InternalContext';

/** The preview of what was held, in the middle of the screen, with the menu below it. */
export const MessageContextMenuHeldItem = memo(function MessageContextMenuHeldItem() {
  const menu = useContextMenu();
  const isActive = menu?.isActive;
  const layer = useFocusVisit(menu?.visit);
  const growing = useAnimatedStyle(() => ({
    transform: [{ scale: isActive?.get() ? withTiming(1, { duration: HOLD_ITEM_TRANSFORM_DURATION }) : 0 }],
  }));

  const close = () => {
    const wasActive = isActive?.get() ?? false;
    menu?.close();
    return wasActive;
  };
  useCloseOnBack(close);

  return (
    <View
      ref={layer}
      role="dialog"
      aria-label="Actions"
      aria-modal
      accessibilityViewIsModal
      onAccessibilityEscape={close}
      pointerEvents="box-none"
      style={styles.screen}
    >
      <Animated.View style={[styles.block, growing]}>
        {/* Takes the touches beside the controls, which would close the menu. */}
        <BaseButton.TouchableWithoutFeedback accessible={false} focusable={false}>
          <View style={styles.block}>
            <View style={styles.preview}>{menu?.blurredViewComponent}</View>
            <ContextMenuPanel />
          </View>
        </BaseButton.TouchableWithoutFeedback>
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    justifyContent: 'center',
    paddingHorizontal: Theme.spacing(2),
    paddingVertical: Theme.spacing(6),
  },
  block: { flexShrink: 1 },
  // A long preview gives way, so that the menu stays on the screen.
  preview: { flexShrink: 1, overflow: 'hidden' },
});
