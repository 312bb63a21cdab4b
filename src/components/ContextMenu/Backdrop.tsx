/*
 * Covers the screen behind an open menu with a tint, and on iOS a blur, and closes the menu on a
 * tap. Closing only means setting menuState to END: isActive then turns false, which starts the
 * fading here, and the provider unmounts the layer later. The gesture callbacks and styles work on
 * shared values, so none of this needs a React render.
 */
import { BlurView } from 'expo-blur';
import { memo, use } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, State } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import {
  BACKDROP_LIGHT_BACKGROUND_COLOR,
  CONTEXT_MENU_STATE,
  HOLD_ITEM_TRANSFORM_DURATION,
} from './constants';
import { InternalContext, type MenuControls } from './InternalContext';

const AnimatedBlurView = Animated.createAnimatedComponent(BlurView);

/** A touch that travels further is no tap. */
const MAX_TAP_DISTANCE = 10;

const Blur = ({ isActive }: Pick<MenuControls, 'isActive'>) => {
  // Runs again when isActive changes, so the blur grows and fades over the same time as the shade.
  const animatedProps = useAnimatedProps(() => ({
    intensity: withTiming(isActive.get() ? 100 : 0, { duration: HOLD_ITEM_TRANSFORM_DURATION }),
  }));
  return <AnimatedBlurView tint="light" animatedProps={animatedProps} style={StyleSheet.absoluteFill} />;
};

const Shade = ({ menuState, isActive }: MenuControls) => {
  // Kept in a shared value so that onEnd can read what onBegin wrote.
  const start = useSharedValue({ x: 0, y: 0 });
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(isActive.get() ? 1 : 0, { duration: HOLD_ITEM_TRANSFORM_DURATION }),
  }));

  const tap = Gesture.Tap()
    .onBegin(({ absoluteX, absoluteY }) => start.set({ x: absoluteX, y: absoluteY }))
    .onEnd(({ absoluteX, absoluteY }) => {
      const { x, y } = start.get();
      const distance = Math.hypot(absoluteX - x, absoluteY - y);
      // A tap before the menu is active does nothing. Moving from (100, 100) to (106, 108) is a
      // distance of 10, which is already too far.
      if (isActive.get() && distance < MAX_TAP_DISTANCE) menuState.set(CONTEXT_MENU_STATE.END);
    })
    .onFinalize(({ state }) => {
      // A touch that is taken away ends as CANCELLED and closes the menu; one that merely fails as
      // a tap leaves it open.
      if (state === State.CANCELLED) menuState.set(CONTEXT_MENU_STATE.END);
    });

  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={[styles.layer, fading]}>
        {Platform.OS === 'ios' && <Blur isActive={isActive} />}
        <View style={[StyleSheet.absoluteFill, styles.tint]} />
      </Animated.View>
    </GestureDetector>
  );
};

/** Dims the screen behind an open menu; a tap on it closes the menu. */
export const Backdrop = memo(function Backdrop() {
  // Without a provider around it there is no menu, and nothing is drawn.
  const menu = use(InternalContext);
  return menu && <Shade {...menu} />;
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2 },
  tint: { backgroundColor: BACKDROP_LIGHT_BACKGROUND_COLOR },
});
