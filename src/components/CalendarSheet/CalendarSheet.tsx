/*
 * Lists the calendars that can take an event and hands the event to the one that is pressed. Each
 * calendar is described by a Client, so the sheet draws and handles them all alike. A press closes
 * the sheet first and then runs the client's add function, and a failure in either step goes to
 * the shared error handler.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';

import { isIOS17OrHigher } from '../../config';
import { AnalyticsEventKey } from '../../constants';
import { handleError } from '../../errors';
import { links } from '../../platform/links';
import { AnalyticsService, AppleCalendar } from '../../services';
import { useAppDispatch } from '../../store';
import { Calendar, type CalendarEventDetails } from '../../store/model';
import { Theme } from '../../theme';
import { CommonUtil } from '../../utils';
import { EventTrackingBtn } from '../BaseButton';
import { HalfSheet, useSheetClosing, type SheetHandle } from '../HalfSheet';
import { Icons } from '../Icons';
import { Text } from '../Text';

/** iOS drops a dialog that opens while the sheet is still going. */
const PAUSE_AFTER_SHEET_MS = 250;

/**
 * The name doubles as the React key, so it must be unique. A rejected promise from add is the way
 * to report a failure.
 */
type Client = {
  name: string;
  eventKey: AnalyticsEventKey;
  add: (event: CalendarEventDetails) => Promise<void>;
};

/**
 * These clients put the event into a link and open it, so what the parent does there afterwards is
 * not tracked.
 */
const webClients: Client[] = [
  {
    name: 'Google Calendar',
    eventKey: AnalyticsEventKey.ADD_EVENT_TO_GOOGLE_CALENDAR,
    add: event => links.open(Calendar.createGCalEventUrl(event)),
  },
  {
    name: 'Outlook Calendar',
    eventKey: AnalyticsEventKey.ADD_EVENT_TO_OUTLOOK_CALENDAR,
    add: event => links.open(Calendar.createOutlookWebEventLink(event)),
  },
];

const appleClient: Client = {
  name: 'Apple Calendar',
  eventKey: AnalyticsEventKey.ADD_EVENT_TO_APPLE_CALENDAR,
  add: async event => {
    // Closing has already resolved by now; the pause comes on top of it.
    await CommonUtil.sleep(PAUSE_AFTER_SHEET_MS);
    const { action } = await AppleCalendar.presentEventCreatingDialog(
      Calendar.transformEventDataForAppleEvent(event),
    );
    // The dialog also resolves when the parent cancels, so the action has to be checked before a
    // save is counted.
    if (action === 'SAVED') AnalyticsService.track(AnalyticsEventKey.SAVED_EVENT_TO_APPLE_CALENDAR);
  },
};

type Props = { ref?: Ref<SheetHandle>; event: CalendarEventDetails };

/** Asks into which of the parent's own calendars an event goes. */
export const CalendarSheet = ({ ref, event }: Props) => {
  const dispatch = useAppDispatch();
  const { sheet, onClose, close } = useSheetClosing(ref);
  // Builds a new array and leaves the shared webClients unchanged. Apple Calendar comes last, and
  // below iOS 17 it is missing.
  const clients = isIOS17OrHigher() ? [...webClients, appleClient] : webClients;

  // The order matters: add may open a dialog or another app, which must wait for the sheet. The
  // single catch at the end covers both close and add.
  const addTo = ({ add }: Client) =>
    close()
      .then(() => add(event))
      .catch((error: unknown) => dispatch(handleError(error)));

  return (
    <HalfSheet.Regular ref={sheet} label="Add to calendar" onClose={onClose} gap={Theme.spacing(2)}>
      <Text variant="header2" accessibilityRole="header" style={styles.title}>
        Add to calendar
      </Text>
      {clients.map(client => (
        <EventTrackingBtn.TouchableOpacity
          key={client.name}
          eventKey={client.eventKey}
          onPress={() => addTo(client)}
          style={styles.row}
        >
          <Text variant="defaultEmphasized">{client.name}</Text>
          <Icons.Caret stroke={Theme.palette.color.darkBrown} strokeWidth={2} />
        </EventTrackingBtn.TouchableOpacity>
      ))}
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 62,
    paddingHorizontal: Theme.spacing(2.5),
    borderRadius: 15,
    backgroundColor: Theme.palette.color.buff,
  },
});
