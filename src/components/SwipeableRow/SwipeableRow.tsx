import { useId, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { DeviceConstants } from '../../constants';
import type { FocusVisit } from '../../platform/focus';
import { press } from '../../platform/press';
import { useCloseOnBack } from '../../routing';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { ActionsControl, useFocusVisit, type SpokenAction } from '../Reach';

const ACTION_WIDTH = Theme.spacing(10);
const FULL_SWIPE = 0.6 * DeviceConstants.SCREEN_WIDTH;
/** How far ahead a flick counts, in seconds. */
const FLICK = 0.1;
const spring = { damping: 30, stiffness: 300, mass: 0.8, overshootClamping: true };

export type SwipeableRowHandle = { close: () => void };

/** Fills the place it gets. The flag is set while letting go would run the full-swipe action. */
type SwipeAction = (isFullSwipe: boolean) => ReactNode;

type Props = {
  ref?: Ref<SwipeableRowHandle>;
  /** From the left to the right; the last one stands for the full swipe. */
  rightActions: readonly SwipeAction[];
  actionToTriggerOnFullSwipe?: () => void;
  /** The same actions, which a phone's screen reader then offers without uncovering them. */
  spokenActions?: readonly SpokenAction[];
  children?: ReactNode;
};

/** All actions share what the row uncovers, until the last one takes it all. */
const Place = ({ givesWay, children }: { givesWay: boolean; children?: ReactNode }) => {
  const share = useAnimatedStyle(() => ({ flexGrow: withTiming(givesWay ? 0 : 1, { duration: 150 }) }));
  return (
    <Animated.View style={[styles.place, share]}>
      <View style={styles.action}>{children}</View>
    </Animated.View>
  );
};

/** Lies over a row that stands aside. */
const Cover = ({ onClose }: { onClose: () => void }) => {
  useCloseOnBack(() => {
    onClose();
    return true;
  });

  return (
    <BaseButton.Pressable
      accessibilityLabel="Hide actions"
      onPress={onClose}
      onAccessibilityTap={onClose}
      style={StyleSheet.absoluteFill}
    />
  );
};

let openRow: { id: string; close: () => void } | undefined;

/** One row at a time stands open, whatever its list. */
const closeOthers = (row: { id: string; close: () => void }) => {
  if (openRow?.id !== row.id) openRow?.close();
  openRow = row;
};

/** Uncovers its actions when it is swiped to the left; they exist only meanwhile. */
export const SwipeableRow = ({
  ref,
  rightActions,
  actionToTriggerOnFullSwipe,
  spokenActions = [],
  children,
}: Props) => {
  const id = useId();
  const [isUncovered, setIsUncovered] = useState(false);
  const [isFullSwipe, setIsFullSwipe] = useState(false);
  const [visit, setVisit] = useState<FocusVisit>();
  const actions = useFocusVisit(visit);
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const openOffset = -ACTION_WIDTH * rightActions.length;
  const hasFullSwipe = !!actionToTriggerOnFullSwipe;

  const settle = (target: number) => {
    'worklet';
    offset.set(
      withSpring(target, spring, isFinished => {
        if (isFinished && target === 0) scheduleOnRN(setIsUncovered, false);
      }),
    );
  };

  const close = () => {
    visit?.leave();
    settle(0);
  };
  useImperativeHandle(ref, () => ({ close }));

  const uncover = () => {
    press.drop();
    closeOthers({ id, close });
    setIsUncovered(true);
  };
  const uncoverAtOnce = (begun: FocusVisit) => {
    closeOthers({ id, close });
    setIsUncovered(true);
    setVisit(begun);
    settle(openOffset);
  };
  const runFullSwipe = () => actionToTriggerOnFullSwipe?.();

  useAnimatedReaction(
    () => hasFullSwipe && offset.get() < -FULL_SWIPE,
    (isFull, wasFull) => {
      if (wasFull !== null && isFull !== wasFull) scheduleOnRN(setIsFullSwipe, isFull);
    },
  );

  const pan = Gesture.Pan()
    .activeOffsetX(isUncovered ? [-10, 10] : -10)
    .failOffsetY([-10, 10])
    .onStart(() => {
      start.set(offset.get());
      scheduleOnRN(uncover);
    })
    .onUpdate(({ translationX }) => {
      const wanted = Math.min(start.get() + translationX, 0);
      offset.set(hasFullSwipe ? wanted : Math.max(wanted, openOffset));
    })
    .onEnd(({ velocityX }) => {
      if (hasFullSwipe && offset.get() < -FULL_SWIPE) {
        scheduleOnRN(runFullSwipe);
        settle(0);
      } else {
        settle(offset.get() + FLICK * velocityX < openOffset / 2 ? openOffset : 0);
      }
    });

  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const uncovered = useAnimatedStyle(() => ({ width: -offset.get() }));

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View style={styles.row}>
        {isUncovered && (
          <Animated.View ref={actions} style={[styles.actions, uncovered]}>
            {rightActions.map((render, index) => (
              <Place key={index} givesWay={isFullSwipe && index < rightActions.length - 1}>
                {render(isFullSwipe)}
              </Place>
            ))}
          </Animated.View>
        )}
        <Animated.View style={moved}>
          <View id={id}>{children}</View>
          {isUncovered && <Cover onClose={close} />}
        </Animated.View>
        <ActionsControl contentId={id} actions={spokenActions} onOpen={uncoverAtOnce} />
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  place: { flexBasis: 0, flexShrink: 1, alignItems: 'center', overflow: 'hidden' },
  action: { width: '100%', minWidth: ACTION_WIDTH, height: '100%' },
});
