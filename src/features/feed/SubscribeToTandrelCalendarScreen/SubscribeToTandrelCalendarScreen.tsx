import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { ClosingHeader, copyText, EventTrackingBtn, FormSheet, Icons, Text } from '../../../components';
import { AnalyticsEventKey } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { openAddress, useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { isRootMacro, isSchoolDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory } from '../../../types';
import { subscribeToTandrelCalendarSchema } from '../../../validation';
import { CommunityPicker, Note, SectionTitle } from '../formParts';

const calendarApps = [
  {
    title: 'Apple calendar',
    explanation: undefined,
    eventKey: AnalyticsEventKey.ADD_TO_APPLE_CALENDAR,
    linkField: 'directoryGoogleCalendarIcalPublicUrl',
    handOver: openAddress,
  },
  {
    title: 'Google calendar',
    explanation:
      'This will open the Google Calendar app or webview. Click ‘Add’ to confirm your subscription.',
    eventKey: AnalyticsEventKey.ADD_TO_MY_GOOGLE_CALENDAR,
    linkField: 'directoryGoogleCalendarShareableLink',
    handOver: openAddress,
  },
  {
    title: 'Other calendar',
    explanation: 'This will copy the iCal link, that you can then paste into your calendar app of choice.',
    eventKey: AnalyticsEventKey.COPY_ICAL_GOOGLE_CALENDAR_LINK,
    linkField: 'directoryGoogleCalendarIcalPublicUrl',
    handOver: (link: string) => copyText(link, 'Copied iCal link to clipboard'),
  },
] as const;

type RowProps = (typeof calendarApps)[number] & { directory: Directory | null };

const CalendarAppRow = ({ title, explanation, eventKey, linkField, handOver, directory }: RowProps) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const link = directory?.directoryGoogleCalendarPublicUrl && directory[linkField];

  const subscribe = async () => {
    close();
    if (link) await dispatch(handOver(link));
  };

  return (
    <EventTrackingBtn.TouchableOpacity
      eventKey={eventKey}
      eventData={{ directoryId: directory?.id }}
      disabled={!link}
      onPress={subscribe}
    >
      <View style={[styles.row, !link && styles.disabled]}>
        <View style={styles.texts}>
          <Text variant="defaultEmphasized" text={title} />
          {explanation && <Note text={explanation} />}
        </View>
        <Icons.CaretSmall size={24} stroke={Theme.palette.color.lightOrange} strokeWidth={1.75} />
      </View>
    </EventTrackingBtn.TouchableOpacity>
  );
};

const getRootNote = (root: Directory) =>
  isSchoolDirectory(root)
    ? 'Note: This calendar only contains FYIs for the entire school (it does not include FYIs that are only for specific classes)'
    : `Note: This calendar only contains FYIs for all of ${root.name} (it does not include FYIs that are only for specific communities within it)`;

/** Hands the calendar of a community's FYIs to a calendar app. */
export const SubscribeToTandrelCalendarScreen = () => {
  const directories = useAppSelector(select.selfUser.directories);
  const directoryMap = useAppSelector(select.selfUser.directoryMap);
  const only = directories.length === 1 ? directories[0] : undefined;
  const { control } = useValidatedForm<{ directory: number | null }>(subscribeToTandrelCalendarSchema, {
    directory: only?.id ?? null,
  });
  const { field } = useController({ control, name: 'directory' });
  const directory = useParameterizedSelector(select.selfUser.directoryById, field.value);

  return (
    <FormSheet header={<ClosingHeader title="Subscribe to Tandrel Calendar" />}>
      <Text
        variant="default"
        text="You’ll see all your community’s FYIs in your calendar app of choice, and automatically get any updates"
      />
      <CommunityPicker
        directories={directories}
        chosen={directory}
        onChoose={field.onChange}
        isUnavailable={id => !directoryMap[id]?.directoryGoogleCalendarPublicUrl}
        disabled={!!only}
      />
      {directory && isRootMacro(directory) && <Note text={getRootNote(directory)} />}
      <SectionTitle text="Choose your calendar app" />
      {calendarApps.map(app => (
        <CalendarAppRow key={app.title} {...app} directory={directory} />
      ))}
    </FormSheet>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    padding: Theme.spacing(2),
    borderRadius: 15,
    backgroundColor: Theme.palette.color.white,
  },
  texts: { flex: 1, gap: Theme.spacing(0.5) },
  disabled: { opacity: 0.5 },
});
