/*
 * Wraps content so that holding it opens the provider's menu with this item's entries. The long
 * press measures the content and starts the animations in shared values, then passes the entries
 * and the focus visit to React state. A second way in, through ActionsControl, serves those who
 * cannot hold, and opens the menu without the shrinking. Both ways go through the same hand-over,
 * so the overlays get the same data.
 */
import { memo, use, useId, type ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  measure,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { focus, type FocusVisit } from '../../platform/focus';
import { press } from '../../platform/press';
import { ActionsControl } from '../Reach';
import {
  CONTEXT_MENU_STATE,
  HOLD_ITEM_SCALE_DOWN_DURATION,
  HOLD_ITEM_SCALE_DOWN_VALUE,
  HOLD_ITEM_TRANSFORM_DURATION,
} from './constants';
import { InternalContext, runEntry, type ActionParams, type ContextMenuEntry } from './InternalContext';

const MAX_PREVIEW_HEIGHT = 110;

type Props = {
  items: readonly ContextMenuEntry[];
  /** Of the message that the menu is for. */
  author?: string | null;
  actionParams?: ActionParams;
  /** Stands above the entries while the menu is open. */
  blurredViewComponent?: ReactNode;
  disabled?: boolean;
  /** Screen readers and the keyboard get to the same entries by another control. */
  isTouchOnly?: boolean;
  children?: ReactNode;
};

/** Opens a menu when its content is held. */
export const ContextMenuItem = memo(function ContextMenuItem({
  items,
  author,
  actionParams = {},
  blurredViewComponent,
  disabled = false,
  isTouchOnly = false,
  children,
}: Props) {
  const menu = use(InternalContext);
  const content = useAnimatedRef<Animated.View>();
  const contentId = useId();
  const scale = useSharedValue(1);
  const shrinking = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // Thrown after the hooks above, which have to run in the same order on each render.
  if (!menu) throw new Error('A ContextMenuItem needs a ContextMenuProvider around it');
  const { menuState, previewRect } = menu;
  const whose = author ? ` for the message by ${author}` : '';

  // Fills in what the overlays show and then sets the visit, which is what mounts them. It leaves
  // menuState alone; the caller moves that to ACTIVE.
  const hold = (visit: FocusVisit) => {
    menu.setItems(items);
    menu.setLabel(`Actions${whose}`);
    menu.setActionParams(actionParams);
    menu.setBlurredViewComponent(blurredViewComponent);
    menu.hold(visit);
  };

  // Runs on the JavaScript thread, since React state cannot be set from the gesture's callback. It
  // begins a visit itself, whereas openAtOnce is given one.
  const handOver = () => {
    press.drop();
    hold(focus.beginVisit());
  };

  // Nothing shrinks here, so there is no delay to wait out before ACTIVE.
  const openAtOnce = (visit: FocusVisit) => {
    hold(visit);
    menuState.set(CONTEXT_MENU_STATE.ACTIVE);
  };

  // Titles are dropped, as they are no actions. The rest are bound to this item's own parameters,
  // so they run without the menu having been opened.
  const spokenActions = items
    .filter(({ isTitle }) => !isTitle)
    .map(entry => ({ ...entry, onPress: () => runEntry(entry, actionParams) }));

  const longPress = Gesture.LongPress()
    .enabled(!disabled)
    .onStart(() => {
      const rect = measure(content);
      // Measuring can yield null, and previewRect then keeps its last value.
      if (rect) {
        const { pageX: x, pageY: y, width, height } = rect;
        // A content of height 300 is previewed at 110, one of 80 at its full 80.
        previewRect.set({ x, y, width, height: Math.min(height, MAX_PREVIEW_HEIGHT) });
      }
      // The overlays are drawn while the content shrinks, and the finger may leave meanwhile.
      scheduleOnRN(handOver);
      scale.set(
        withSequence(
          withTiming(HOLD_ITEM_SCALE_DOWN_VALUE, { duration: HOLD_ITEM_SCALE_DOWN_DURATION }),
          withTiming(1, { duration: HOLD_ITEM_TRANSFORM_DURATION / 2 }),
        ),
      );
      // Leaving END at once matters when a previous menu is still closing: the provider's waiting
      // timer checks for END and would otherwise take the new visit away. The timing of 0 then
      // makes ACTIVE a jump after the shrinking, with no values in between.
      menuState.set(CONTEXT_MENU_STATE.UNDETERMINED);
      menuState.set(
        withDelay(HOLD_ITEM_SCALE_DOWN_DURATION, withTiming(CONTEXT_MENU_STATE.ACTIVE, { duration: 0 })),
      );
    });

  return (
    <GestureDetector gesture={longPress} touchAction="pan-y">
      <Animated.View ref={content} style={shrinking}>
        <View id={contentId}>{children}</View>
        {!disabled && !isTouchOnly && (
          <ActionsControl
            contentId={contentId}
            label={`Show actions${whose}`}
            actions={spokenActions}
            onOpen={openAtOnce}
          />
        )}
      </Animated.View>
    </GestureDetector>
  );
});
