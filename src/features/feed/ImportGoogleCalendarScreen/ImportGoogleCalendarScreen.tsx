/*
 * Lets a user pick a community and a Google calendar, and sends both to the backend for import.
 * What the user changes is kept in a sketch, one for each community the route may fix. The sketch
 * is read before the form is set up, because the chosen community decides which stored link and
 * reminder setting the form begins with. Comparing the entered calendar with the stored one then
 * decides between a first import, a replacement and no change.
 */
import { useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';

import { Button, ClosingHeader, FormSheet, FormTextInput, SwitchRow, Text } from '../../../components';
import { AnalyticsEventKey, RouteConstants } from '../../../constants';
import { asChange, useCanSubmit, useIsUnanswered, useSketch, useValidatedForm } from '../../../hooks';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { CommunityFyiAction, UserAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { sketchesBy } from '../../../utils';
import { importGoogleCalendarSchema, toCalendarId } from '../../../validation';
import { CommunityPicker, Note } from '../formParts';
import { ImportHelp } from './ImportHelp';

type Values = { directory: number | null; googleCalendarPublicUrl: string; notificationsEnabled: boolean };

/**
 * The id comes from the route, not from the picker, so a choice in the form doesn't switch to
 * another sketch.
 */
const importInto = sketchesBy<[directoryId?: number], Partial<Values>>();

/** Has the backend turn the events of a school's or club's public calendar into FYIs. */
export const ImportGoogleCalendarScreen = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const fixedId = useRouteParams(RouteConstants.private.IMPORT_GOOGLE_CALENDAR)?.directoryId;
  const roots = useAppSelector(select.selfUser.rootDirectories);
  const sketch = importInto(fixedId);
  const close = useCloseScreens(sketch);
  // A community fixed by the route comes first, then the only root there is. With two or more
  // roots, or none, it is null and the user has to choose.
  const preset = fixedId ?? (roots.length === 1 ? roots[0]?.id : null) ?? null;
  // Which calendar is stored depends on the community that is chosen in the form.
  const [changes] = useSketch(sketch);
  const directoryId = changes?.directory ?? preset;
  const directory = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const importedLink = directory?.directoryImportedGoogleCalendarPublicUrl ?? '';
  // A community that has no such setting counts as having reminders on.
  const importedReminders = directory?.directoryImportedGoogleCalendarNotificationsEnabled ?? true;
  // The directory here is the preset, not the chosen one, so a choice in the picker remains a
  // change against it. Without an imported link reminders begin on, whatever the community has
  // stored; with one, its own setting applies.
  const stored = {
    directory: preset,
    googleCalendarPublicUrl: importedLink,
    notificationsEnabled: !importedLink || importedReminders,
  };
  const { control, setValue, handleSubmit } = useValidatedForm<Values>(importGoogleCalendarSchema, stored, {
    sketch,
  });
  const [link, notificationsEnabled] = useWatch({
    control,
    name: ['googleCalendarPublicUrl', 'notificationsEnabled'],
  });

  // Both sides go through toCalendarId, so two spellings that yield the same id count as one
  // calendar.
  const calendarId = toCalendarId(link);
  const isSame = !!importedLink && calendarId === toCalendarId(importedLink);
  // Without an imported link neither this nor isSame holds: it is a first import, and no warning
  // is shown.
  const isReplacing = !!importedLink && !isSame;
  const isUnanswered = useIsUnanswered(sketch);
  // The calendar that is already imported can't be sent again, unless useIsUnanswered holds for
  // this sketch. A valid link isn't enough either: the community must have been found.
  const canSubmit = useCanSubmit(control, sketch) && (!isSame || isUnanswered) && !!directory;

  const submit = handleSubmit(async () => {
    // An empty id would give the backend nothing to import, so this stops before the spinner
    // appears.
    if (!directory || !calendarId) return;
    Keyboard.dismiss();
    // The user's data is fetched along with the import, since the stored link and the reminder
    // setting are read from there.
    const isImported = await saveUnderSpinner(() =>
      Promise.all([
        createOnce(sketch, [directory.id, calendarId, notificationsEnabled] as const, {
          // The tuple is spread into the action's first arguments, so its order of community,
          // calendar and reminders must match them. The key from createOnce goes last.
          create: (wanted, key) => dispatch(CommunityFyiAction.importGoogleCalendar(...wanted, key)),
        }),
        dispatch(UserAction.fetchMyUserInfo()),
      ]),
    );
    // Without a truthy result the screen stays open, and the entries are still there for another
    // try.
    if (isImported) close();
  });

  // The picker is locked if the route fixes the community or there is no second one to pick. The
  // reminder switch follows canSubmit, so it can't be changed while the form can't be sent.
  return (
    <FormSheet
      header={<ClosingHeader title="Import Google calendar" sketch={sketch} />}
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
