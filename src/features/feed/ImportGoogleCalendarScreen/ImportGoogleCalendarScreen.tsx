import { useEffect } from 'react';
import { useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';

import { Button, ClosingHeader, FormSheet, FormTextInput, SwitchRow, Text } from '../../../components';
import { AnalyticsEventKey, RouteConstants } from '../../../constants';
import { asChange, useCanSubmit, useValidatedForm } from '../../../hooks';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { CommunityFyiAction, UserAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { importGoogleCalendarSchema, toCalendarId } from '../../../validation';
import { CommunityPicker, Note } from '../formParts';
import { ImportHelp } from './ImportHelp';

type Values = { directory: number | null; googleCalendarPublicUrl: string; notificationsEnabled: boolean };

/** Has the backend turn the events of a school's or club's public calendar into FYIs. */
export const ImportGoogleCalendarScreen = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { saveUnderSpinner } = useSaving();
  const fixedId = useRouteParams(RouteConstants.private.IMPORT_GOOGLE_CALENDAR)?.directoryId;
  const roots = useAppSelector(select.selfUser.rootDirectories);
  const { control, setValue, clearErrors, handleSubmit } = useValidatedForm<Values>(
    importGoogleCalendarSchema,
    {
      directory: fixedId ?? (roots.length === 1 ? roots[0]?.id : null) ?? null,
      googleCalendarPublicUrl: '',
      notificationsEnabled: true,
    },
  );
  const [directoryId, link, notificationsEnabled] = useWatch({
    control,
    name: ['directory', 'googleCalendarPublicUrl', 'notificationsEnabled'],
  });
  const directory = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const importedLink = directory?.directoryImportedGoogleCalendarPublicUrl ?? '';
  const importedReminders = directory?.directoryImportedGoogleCalendarNotificationsEnabled ?? true;

  // Not on every new record of the community: the refetch beside a refused import would empty the field.
  useEffect(() => {
    setValue('googleCalendarPublicUrl', importedLink, { shouldDirty: true });
    setValue('notificationsEnabled', !importedLink || importedReminders, asChange);
    clearErrors('googleCalendarPublicUrl');
  }, [clearErrors, directoryId, importedLink, importedReminders, setValue]);

  const calendarId = toCalendarId(link);
  const isSame = !!importedLink && calendarId === toCalendarId(importedLink);
  const isReplacing = !!importedLink && !isSame;
  const canSubmit = useCanSubmit(control) && !isSame;

  const submit = handleSubmit(async () => {
    if (!directoryId || !calendarId) return;
    Keyboard.dismiss();
    const isImported = await saveUnderSpinner(() =>
      Promise.all([
        dispatch(CommunityFyiAction.importGoogleCalendar(directoryId, calendarId, notificationsEnabled)),
        dispatch(UserAction.fetchMyUserInfo()),
      ]),
    );
    if (isImported) close();
  });

  return (
    <FormSheet
      header={<ClosingHeader title="Import Google calendar" />}
      footer={
        <>
          {isReplacing && (
            <Text
              variant="smallMedium"
              color="red"
              style={styles.warning}
              text={`Importing from a new Google calendar will replace all the events in ${directory?.name} that came from the prior import`}
            />
          )}
          <Button.Primary
            label={isReplacing ? 'Replace calendar to import from' : 'Import Google calendar'}
            labelStyle={isReplacing && styles.longLabel}
            disabled={!canSubmit}
            eventKey={AnalyticsEventKey.IMPORT_GOOGLE_CALENDAR}
            eventData={{ directoryId, googleCalendarPublicUrl: link }}
            onPress={() => submit()}
          />
        </>
      }
    >
      <Text
        variant="defaultEmphasized"
        text="Import all the events from your school/club Google calendar to Tandrel."
      />
      <Note text="All future updates to the Google calendar will also continue to sync to Tandrel." />
      <CommunityPicker
        directories={roots}
        chosen={directory}
        onChoose={id => setValue('directory', id, asChange)}
        disabled={roots.length <= 1 || !!fixedId}
      />
      <FormTextInput
        control={control}
        name="googleCalendarPublicUrl"
        placeholder="Google calendar link/id"
        returnKeyType="done"
        autoCapitalize="none"
        disableAutocorrect
        shouldShowErrorAfterDelay
      />
      <SwitchRow
        label="Enable FYI reminders"
        value={notificationsEnabled}
        onChange={isOn => setValue('notificationsEnabled', isOn, asChange)}
        disabled={!canSubmit}
      />
      <ImportHelp />
    </FormSheet>
  );
};

const styles = StyleSheet.create({
  warning: { lineHeight: 18, textAlign: 'center' },
  longLabel: { fontSize: 17 },
});
