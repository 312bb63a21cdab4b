import type { ComponentType } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { AnalyticsService } from '../../services';
import { useAppSelector } from '../../store';
import { select } from '../../store/selectors';
import { BaseButton } from './BaseButton';

export type EventTracking = {
  /** The name of the analytics event that a press sends; absent for none. */
  eventKey?: string;
  eventData?: Record<string, unknown>;
};

type Press = { onPress?: ((event: GestureResponderEvent) => void) | null };

/** Gives a pressable component that sends an analytics event before each press it runs. */
export const EventTrackingButton = <Props extends Press>(Control: ComponentType<Props>) =>
  function TrackingButton(props: Props & EventTracking) {
    // Every redraw hands the control a new function, so that its next press is never taken for a repetition.
    'use no memo';
    const { eventKey, eventData, onPress } = props;
    const familyMemberId = useAppSelector(select.selfUser.signedInMember)?.id;
    const press = (event: GestureResponderEvent) => {
      if (eventKey) AnalyticsService.track(eventKey, { ...eventData, familyMemberId });
      onPress?.(event);
    };
    return <Control {...props} onPress={press} />;
  };

export const EventTrackingBtn = { TouchableOpacity: EventTrackingButton(BaseButton.TouchableOpacity) };
