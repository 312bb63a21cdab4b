import { useRef, type ComponentProps, type ReactNode } from 'react';
import {
  Pressable as NativePressable,
  TouchableOpacity as NativeTouchableOpacity,
  TouchableWithoutFeedback as NativeTouchableWithoutFeedback,
  View,
  type GestureResponderEvent,
  type ViewProps,
} from 'react-native';
import { State, TapGestureHandler as NativeTapGestureHandler } from 'react-native-gesture-handler';

import { gestureTouchables } from '../../platform/gestureTouchables';
import { usePressHandler } from './usePressHandler';

/** The default lets one press through in a second; false lets every press through. */
type Throttling = { useThrottling?: boolean };

type PressableProps = ComponentProps<typeof NativePressable> & Throttling;
type TouchableOpacityProps = ComponentProps<typeof NativeTouchableOpacity> & Throttling;
type TouchableWithoutFeedbackProps = ComponentProps<typeof NativeTouchableWithoutFeedback> & Throttling;
type GestureTouchableOpacityProps = ComponentProps<typeof gestureTouchables.TouchableOpacity> & Throttling;
type GestureTouchableWithoutFeedbackProps = ComponentProps<
  typeof gestureTouchables.TouchableWithoutFeedback
> &
  Throttling;

const Pressable = ({ onPress, useThrottling, ...rest }: PressableProps) => (
  <NativePressable accessibilityRole="button" {...rest} onPress={usePressHandler(onPress, useThrottling)} />
);

const TouchableOpacity = ({ onPress, useThrottling, ...rest }: TouchableOpacityProps) => (
  <NativeTouchableOpacity
    accessibilityRole="button"
    {...rest}
    onPress={usePressHandler(onPress, useThrottling)}
  />
);

/** Often lies around more than one control, so it is no button unless its caller says so. */
const TouchableWithoutFeedback = ({ onPress, useThrottling, ...rest }: TouchableWithoutFeedbackProps) => (
  <NativeTouchableWithoutFeedback {...rest} onPress={usePressHandler(onPress, useThrottling)} />
);

const GestureHandlerTouchableOpacity = ({
  onPress,
  useThrottling,
  ...rest
}: GestureTouchableOpacityProps) => (
  <gestureTouchables.TouchableOpacity
    accessibilityRole="button"
    {...rest}
    onPress={usePressHandler(onPress, useThrottling)}
  />
);

const GestureHandlerTouchableWithoutFeedback = ({
  onPress,
  useThrottling,
  ...rest
}: GestureTouchableWithoutFeedbackProps) => (
  <gestureTouchables.TouchableWithoutFeedback {...rest} onPress={usePressHandler(onPress, useThrottling)} />
);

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
        if (nativeEvent.state === State.ACTIVE) press();
      }}
    />
  );
};

const DOUBLE_TAP_MS = 500;

type DoubleTapButtonProps = ViewProps & { onDoubleTap?: (event: GestureResponderEvent) => void };

/** Only watches the touches that pass through it, so that whatever lies inside or around still gets them. */
const DoubleTapButton = ({ onDoubleTap, ...rest }: DoubleTapButtonProps) => {
  const lastTouch = useRef(-Infinity);
  return (
    <View
      {...rest}
      onStartShouldSetResponderCapture={event => {
        const now = Date.now();
        if (now - lastTouch.current < DOUBLE_TAP_MS) onDoubleTap?.(event);
        lastTouch.current = now;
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
