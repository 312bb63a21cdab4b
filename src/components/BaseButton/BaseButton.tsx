/*
 * Wraps the touchables of React Native and of the gesture handler library so that a quick second
 * press does not run the handler twice. `throttled` builds the touchable variants: it passes
 * `onPress` through `usePressHandler` and hands the other props on. The tap gesture has no
 * `onPress` of its own, so it goes through the same hook by way of its state changes. The double
 * tap area stands apart: it times raw touches itself and is not throttled.
 */
import { useRef, type ComponentProps, type ComponentType, type ReactNode } from 'react';
import {
  Pressable as NativePressable,
  TouchableOpacity as NativeTouchableOpacity,
  TouchableWithoutFeedback as NativeTouchableWithoutFeedback,
  View,
  type AccessibilityProps,
  type GestureResponderEvent,
  type ViewProps,
} from 'react-native';
import { State, TapGestureHandler as NativeTapGestureHandler } from 'react-native-gesture-handler';

import { gestureTouchables } from '../../platform/gestureTouchables';
import { usePressHandler } from './usePressHandler';

/** The default lets one press through in a second; false lets every press through. */
type Throttling = { useThrottling?: boolean };

type Press = { onPress?: ((event: GestureResponderEvent) => void) | null };

/**
 * Takes `useThrottling` out of the props, so that the wrapped control is not handed a prop it does
 * not know.
 */
const throttled = <Props extends Press>(Control: ComponentType<Props>, defaults?: AccessibilityProps) =>
  function ThrottledControl({ useThrottling, ...props }: Props & Throttling) {
    const onPress = usePressHandler(props.onPress, useThrottling);
    // The order matters: a caller's props override the defaults, as a check box does with its
    // role, and the guarded `onPress` comes last so that the raw one cannot replace it.
    return <Control {...defaults} {...(props as unknown as Props)} onPress={onPress} />;
  };

const button = { accessibilityRole: 'button' } as const;

const Pressable = throttled(NativePressable, button);
const TouchableOpacity = throttled(NativeTouchableOpacity, button);
/** Often lies around more than one control, so it is no button unless its caller says so. */
const TouchableWithoutFeedback = throttled(NativeTouchableWithoutFeedback);
const GestureHandlerTouchableOpacity = throttled(gestureTouchables.TouchableOpacity, button);
const GestureHandlerTouchableWithoutFeedback = throttled(gestureTouchables.TouchableWithoutFeedback);

type TapGestureHandlerProps = Omit<
  ComponentProps<typeof NativeTapGestureHandler>,
  'onHandlerStateChange' | 'ref'
> &
  Throttling & { onPress?: () => void; children?: ReactNode };

const TapGestureHandler = ({ onPress, useThrottling, ...rest }: TapGestureHandlerProps) => {
  const press = usePressHandler(onPress, useThrottling);
  return (
    <NativeTapGestureHandler
      {...rest}
      onHandlerStateChange={({ nativeEvent }) => {
        // A gesture reports several states on its way, such as begin, active and end. Reacting to
        // one of them makes a single tap count once.
        if (nativeEvent.state === State.ACTIVE) press();
      }}
    />
  );
};

const DOUBLE_TAP_MS = 500;

type DoubleTapButtonProps = ViewProps & { onDoubleTap?: (event: GestureResponderEvent) => void };

/** Only watches the touches that pass through it, so that whatever lies inside or around still gets them. */
const DoubleTapButton = ({ onDoubleTap, ...rest }: DoubleTapButtonProps) => {
  // With minus infinity the first touch is infinitely far from the one before, so it cannot pass
  // for a double tap. A ref keeps the time without causing a redraw.
  const lastTouch = useRef(-Infinity);
  return (
    <View
      {...rest}
      onStartShouldSetResponderCapture={event => {
        const now = Date.now();
        if (now - lastTouch.current < DOUBLE_TAP_MS) onDoubleTap?.(event);
        // Stored after a double tap too, so three quick touches call `onDoubleTap` twice.
        lastTouch.current = now;
        // Returning true would make this view the responder and take the touch away from the
        // controls inside.
        return false;
      }}
    />
  );
};

export const BaseButton = {
  Pressable,
  TapGestureHandler,
  TouchableOpacity,
  TouchableWithoutFeedback,
  GestureHandlerTouchableOpacity,
  GestureHandlerTouchableWithoutFeedback,
  DoubleTapButton,
};
