import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import {
  Button,
  BUTTON_ROOM,
  EIRLHeaderMode,
  IRLHeader,
  SheetScreen,
  Text,
  useTranslate,
} from '../../../components';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { UserFlags } from '../../../types';
import { SwitchRow } from '../cards/ProfileCard';

const toPreferences = (flags: UserFlags) => ({
  weeklyEmail: flags.notificationsControlWeeklyEmailEnabled,
  dailyActivity: flags.notificationsControlDailyActivityEnabled,
  upcomingEvents:
    flags.notificationsControlUpcomingOneDayEnabled || flags.notificationsControlUpcomingSevenDayEnabled,
  importedEvents: flags.notificationsControlImportedGcalEvents,
});

type Preferences = ReturnType<typeof toPreferences>;

const toFlags = (preferences: Preferences): Partial<UserFlags> => ({
  notificationsControlWeeklyEmailEnabled: preferences.weeklyEmail,
  notificationsControlDailyActivityEnabled: preferences.dailyActivity,
  notificationsControlUpcomingOneDayEnabled: preferences.upcomingEvents,
  notificationsControlUpcomingSevenDayEnabled: preferences.upcomingEvents,
  notificationsControlImportedGcalEvents: preferences.importedEvents,
});

const useRows = (): { name: keyof Preferences; title: string; description: string }[] => {
  const translate = useTranslate();
  const fromCatalogue = (subject: string) => ({
    title: translate({ id: `app.notification_preferences.${subject}.title`, defaultMessage: '' }),
    description: translate({ id: `app.notification_preferences.${subject}.desc`, defaultMessage: '' }),
  });

  return [
    { name: 'weeklyEmail', ...fromCatalogue('weekly_email') },
    { name: 'dailyActivity', ...fromCatalogue('daily_activity') },
    { name: 'upcomingEvents', ...fromCatalogue('upcoming_events') },
    {
      name: 'importedEvents',
      title: 'Imported event notifications',
      description: 'Reminders for FYIs imported from Google calender',
    },
  ];
};

export const NotificationPreferencesScreen = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { saveUnderSpinner } = useSaving();
  const rows = useRows();
  const [opening] = useState(toPreferences(useAppSelector(select.userFlags.data)));
  const [preferences, setPreferences] = useState(opening);

  const save = () =>
    saveUnderSpinner(async () => {
      await dispatch(UserFlagsAction.updateUserFlags(toFlags(preferences)));
      close();
    });

  return (
    <SheetScreen
      header={
        <IRLHeader mode={EIRLHeaderMode.EDIT} title="Notification preferences" rightOnPress={() => close()} />
      }
      button={
        <Button.Primary
          label="Save"
          disabled={rows.every(({ name }) => !preferences[name] === !opening[name])}
          onPress={save}
        />
      }
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {rows.map(({ name, title, description }) => (
          <SwitchRow
            key={name}
            label={title}
            value={!!preferences[name]}
            onChange={isOn => setPreferences({ ...preferences, [name]: isOn })}
          >
            <Text variant="defaultBold" text={title} />
            <Text variant="smallMedium" color="lightBrown" text={description} style={styles.description} />
          </SwitchRow>
        ))}
      </ScrollView>
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  rows: { gap: Theme.spacing(3.5), padding: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
  description: { marginTop: Theme.spacing(0.5), lineHeight: 18 },
});
