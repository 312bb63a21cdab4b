import { Controller } from 'react-hook-form';
import { ScrollView, StyleSheet } from 'react-native';
import { object } from 'yup';

import {
  Button,
  BUTTON_ROOM,
  ClosingHeader,
  SheetScreen,
  SwitchRow,
  Text,
  useTranslate,
} from '../../../components';
import { useCanSubmit, useValidatedForm } from '../../../hooks';
import { useCancelOnBack, useCloseScreens } from '../../../routing';
import { saveChanges } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { UserFlags } from '../../../types';
import { Sketch } from '../../../utils';

const toPreferences = (flags: UserFlags) => ({
  notificationsControlWeeklyEmailEnabled: !!flags.notificationsControlWeeklyEmailEnabled,
  notificationsControlDailyActivityEnabled: !!flags.notificationsControlDailyActivityEnabled,
  notificationsControlUpcomingEventsEnabled:
    !!flags.notificationsControlUpcomingOneDayEnabled || !!flags.notificationsControlUpcomingSevenDayEnabled,
  notificationsControlImportedGcalEvents: !!flags.notificationsControlImportedGcalEvents,
});

type Preferences = ReturnType<typeof toPreferences>;

/** One switch stands for both reminders. */
const toFlags = ({ notificationsControlUpcomingEventsEnabled: isOn, ...others }: Preferences) => ({
  ...others,
  notificationsControlUpcomingOneDayEnabled: isOn,
  notificationsControlUpcomingSevenDayEnabled: isOn,
});

/** Any switch may stand either way. */
const schema = object();

const sketch = new Sketch<Partial<Preferences>>();

const useRows = (): { name: keyof Preferences; title: string; description: string }[] => {
  const translate = useTranslate();
  const fromCatalogue = (id: string) => translate({ id, defaultMessage: '' });

  return [
    {
      name: 'notificationsControlWeeklyEmailEnabled',
      title: fromCatalogue('app.notification_preferences.weekly_email.title'),
      description: fromCatalogue('app.notification_preferences.weekly_email.desc'),
    },
    {
      name: 'notificationsControlDailyActivityEnabled',
      title: fromCatalogue('app.notification_preferences.daily_activity.title'),
      description: fromCatalogue('app.notification_preferences.daily_activity.desc'),
    },
    {
      name: 'notificationsControlUpcomingEventsEnabled',
      title: fromCatalogue('app.notification_preferences.upcoming_events.title'),
      description: fromCatalogue('app.notification_preferences.upcoming_events.desc'),
    },
    {
      name: 'notificationsControlImportedGcalEvents',
      title: 'Imported event notifications',
      description: 'Reminders for FYIs imported from Google calender',
    },
  ];
};

export const NotificationPreferencesScreen = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const { saveUnderSpinner } = useSaving();
  const rows = useRows();
  const stored = toPreferences(useAppSelector(select.userFlags.data));
  const { control, handleSubmit } = useValidatedForm(schema, stored, { sketch });
  const canSubmit = useCanSubmit(control, sketch);

  const save = handleSubmit(async preferences => {
    await saveUnderSpinner(async () => {
      await saveChanges(sketch, preferences, {
        stored,
        bodyOf: toFlags,
        send: flags => dispatch(UserFlagsAction.updateUserFlags(flags)),
      });
      close();
    });
  });

  return (
    <SheetScreen
      header={<ClosingHeader title="Notification preferences" sketch={sketch} />}
      button={<Button.Primary label="Save" disabled={!canSubmit} onPress={() => save()} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {rows.map(({ name, title, description }) => (
          <Controller
            key={name}
            control={control}
            name={name}
            render={({ field }) => (
              <SwitchRow label={title} value={field.value} onChange={field.onChange}>
                <Text variant="defaultBold" text={title} />
                <Text
                  variant="smallMedium"
                  color="lightBrown"
                  text={description}
                  style={styles.description}
                />
              </SwitchRow>
            )}
          />
        ))}
      </ScrollView>
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  rows: { gap: Theme.spacing(3.5), padding: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
  description: { marginTop: Theme.spacing(0.5), lineHeight: 18 },
});
