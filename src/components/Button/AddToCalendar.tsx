/*
 * Shows a calendar icon that opens a sheet for the given event. The sheet is mounted beside the
 * button from the start and is opened through a ref, so no state is kept here. The tracking button
 * sends its analytics event first and then runs `onPress`.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { AnalyticsEventKey, Touchable } from '../../constants';
import type { CalendarEventDetails } from '../../store/model';
import { EventTrackingBtn } from '../BaseButton';
import { CalendarSheet } from '../CalendarSheet';
import type { SheetHandle } from '../HalfSheet';
import { Icons } from '../Icons';

type Props = { event: CalendarEventDetails; centerAligned?: boolean };

export const AddToCalendar = ({ event, centerAligned }: Props) => {
  // Null until the sheet has mounted, hence the optional call in `onPress`.
  const sheet = useRef<SheetHandle>(null);

  return (
    <>
      <EventTrackingBtn.TouchableOpacity
        accessibilityLabel="Add to calendar"
        eventKey={AnalyticsEventKey.ADD_EVENT_TO_CALENDAR_SHEET}
        hitSlop={Touchable.hitSlop}
        onPress={() => sheet.current?.show()}
        style={centerAligned && styles.centered}
      >
        <Icons.AddToCalendar />
      </EventTrackingBtn.TouchableOpacity>
      <CalendarSheet ref={sheet} event={event} />
    </>
  );
};

const styles = StyleSheet.create({ centered: { alignSelf: 'center' } });
