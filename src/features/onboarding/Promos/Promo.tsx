import { useId } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type TextStyle } from 'react-native';
import { Gesture, GestureDetector, type GestureType } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Button, EPrimaryButtonType, TextLine, UnseenButton } from '../../../components';
import { DeviceConstants, EHTMLTag } from '../../../constants';
import { press } from '../../../platform/press';
import { useAppDispatch } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { Theme } from '../../../theme';
import type { EPromoId } from './promoIds';
import { silenceTabsShowing } from './promoTabs';

const { SCREEN_WIDTH } = DeviceConstants;
const TRANSLATE_X_THRESHOLD = 0.3 * SCREEN_WIDTH;
const MAX_HEIGHT = 140;

/** How far a press of the button dismisses a promo. A swipe never does so for good. */
export enum EActionDismissalType {
  /** Nor can it be swiped. */
  NEVER,
  /** Until the app quits. */
  TEMP,
  PERM,
}

type Props = {
  id: EPromoId;
  promoData: {
    /** May carry the display markup. */
    title: string;
    titleStyle?: StyleProp<TextStyle>;
    actionLabel: string;
    actionCallback: () => unknown;
  };
  actionDismissalType: EActionDismissalType;
  simultaneousHandlers?: GestureType[];
  /** Runs at every dismissal, by the button too. */
  onCloseCallback?: () => void;
};

/** A row with one thing to do, which a swipe to either side puts away. */
export const Promo = ({
  id,
  promoData,
  actionDismissalType,
  simultaneousHandlers,
  onCloseCallback,
}: Props) => {
  const { title, titleStyle, actionLabel, actionCallback } = promoData;
  const dispatch = useAppDispatch();
  const titleId = useId();
  const { fontScale } = useWindowDimensions();
  // Larger type has higher lines, and more of them.
  const maxHeight = MAX_HEIGHT * Math.max(1, fontScale) ** 2;
  const offset = useSharedValue(0);
  const presence = useSharedValue(1);
  const isDismissible = actionDismissalType !== EActionDismissalType.NEVER;

  const dismiss = () => {
    onCloseCallback?.();
    dispatch(silenceTabsShowing(id));
  };

  const act = () => {
    if (isDismissible) dismiss();
    if (actionDismissalType === EActionDismissalType.PERM) {
      dispatch(AppStateAction.dismissPromoPermanently(id));
    }
    actionCallback();
  };

  const dropPress = () => press.drop();

  const pan = Gesture.Pan()
    .enabled(isDismissible)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .simultaneousWithExternalGesture(...(simultaneousHandlers ?? []))
    .onStart(() => scheduleOnRN(dropPress))
    .onUpdate(({ translationX }) => offset.set(translationX))
    .onEnd(({ translationX }, isReleased) => {
      if (isReleased && Math.abs(translationX) > TRANSLATE_X_THRESHOLD) {
        offset.set(withTiming(Math.sign(translationX) * SCREEN_WIDTH));
        presence.set(
          withTiming(0, undefined, isFinished => {
            if (isFinished) scheduleOnRN(dismiss);
          }),
        );
      } else {
        offset.set(withTiming(0));
      }
    });

  const faded = useAnimatedStyle(() => ({ maxHeight: presence.get() * maxHeight, opacity: presence.get() }));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const titleLook = [Theme.typography.smallEmphasized, styles.titleText, titleStyle];

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Animated.View style={[styles.place, faded]}>
        <Animated.View style={[styles.row, moved]}>
          <View id={titleId} style={styles.title}>
            <TextLine.Html
              text={title}
              selectable={false}
              baseStyle={titleLook}
              containerTextStyle={titleLook}
              styleMap={{ [EHTMLTag.HIGHLIGHTED]: titleLook }}
            />
          </View>
          <Button.Primary type={EPrimaryButtonType.FLAT} label={actionLabel} onPress={act} />
          {isDismissible && (
            <UnseenButton
              aria-label="Hide this tip"
              aria-describedby={titleId}
              onPress={dismiss}
              style={StyleSheet.absoluteFill}
            />
          )}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  place: { overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(2),
    marginBottom: Theme.spacing(1),
    paddingVertical: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(2.5),
    backgroundColor: Theme.palette.color.white,
  },
  title: { flex: 1 },
  titleText: { lineHeight: 18, color: Theme.palette.color.darkBrown },
});
