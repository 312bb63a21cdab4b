import dayjs from 'dayjs';
import { useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { useController, useWatch, type Control } from 'react-hook-form';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { Button, FormTextInput, Icons, LiveText, type HalfSheetHandle } from '../../../components';
import { AppConstants, DateFormat } from '../../../constants';
import { Theme } from '../../../theme';
import { DateUtil } from '../../../utils';
import { getDefaultStart, type EventValues } from './eventValues';
import { FieldNote } from './FieldNote';
import { TimeField } from './TimeField';

/** Lets what is leaving get out of the way. */
const NEXT_SHEET_DELAY_MS = 200;

const useNextSheet = () => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const openNext = (sheet: RefObject<HalfSheetHandle | null>) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => sheet.current?.show(), NEXT_SHEET_DELAY_MS);
  };

  return { openNext, cancelNext: () => clearTimeout(timer.current) };
};

type Props = {
  control: Control<EventValues>;
  /** Of one that exists. The form of a new one leads from field to field, and is slow to complain. */
  stored?: EventValues;
  startSheet?: RefObject<HalfSheetHandle | null>;
  underStartTime?: ReactNode;
  timeError?: string;
};

/** What, where and when. */
export const EventFields = ({ control, stored, underStartTime, timeError, ...props }: Props) => {
  const isNew = !stored;
  const [openedAt] = useState(() => dayjs());
  const [isInLocation, setIsInLocation] = useState(false);
  const [location, startTime] = useWatch({ control, name: ['location', 'slotStartTime'] });
  const { field: date } = useController({ control, name: 'slotDate' });
  const locationInput = useRef<TextInput>(null);
  const dateSheet = useRef<HalfSheetHandle>(null);
  const ownStartSheet = useRef<HalfSheetHandle>(null);
  const startSheet = props.startSheet ?? ownStartSheet;
  const leadsToStart = useRef(false);
  const { openNext, cancelNext } = useNextSheet();

  const defaultStart = getDefaultStart(openedAt);
  const defaultEnd = (startTime ? DateUtil.atClockTime(startTime) : defaultStart).add(30, 'minute');

  const leaveTitle = () => {
    if (!date.value) locationInput.current?.focus();
  };

  const leaveLocation = () => {
    if (date.value) return;
    Keyboard.dismiss();
    openNext(dateSheet);
  };

  const pickDate = (day: Date) => {
    date.onChange(dayjs(day).format(DateFormat.YYYYMMDD));
    leadsToStart.current = isNew && !startTime;
    dateSheet.current?.hide();
  };

  // Not before: iOS presents no sheet while another is still up.
  const handleDateSheetClosed = () => {
    if (leadsToStart.current) openNext(startSheet);
    leadsToStart.current = false;
  };

  return (
    // Beside a sheet that she opens herself, iOS would not show the next one, nor let its field open it again.
    <View onTouchStart={cancelNext} style={styles.fields}>
      <FormTextInput
        control={control}
        name="description"
        accessibilityLabel="Title"
        placeholder={stored?.description || 'Title'}
        returnKeyType={isNew && !location ? 'next' : 'done'}
        // The keyboard stays for the next field.
        submitBehavior={date.value ? 'blurAndSubmit' : 'submit'}
        onSubmitEditing={leaveTitle}
        shouldShowErrorAfterDelay={isNew}
      />
      <FormTextInput
        ref={locationInput}
        control={control}
        name="location"
        placeholder="Location"
        icon={isInLocation && location ? undefined : <Icons.MapPin />}
        returnKeyType={date.value ? 'done' : 'next'}
        onFocus={() => setIsInLocation(true)}
        onBlur={() => setIsInLocation(false)}
        onSubmitEditing={leaveLocation}
        shouldShowErrorAfterDelay={isNew}
      />
      <Button.DateTime
        ref={dateSheet}
        format="date"
        accessibilityLabel="Date"
        value={date.value || null}
        minimumDate={openedAt}
        maximumDate={openedAt.add(AppConstants.EVENT_MAX_DAYS_IN_FUTURE, 'day')}
        onChange={pickDate}
        onClose={handleDateSheetClosed}
      />
      <View style={styles.times}>
        <TimeField
          control={control}
          name="slotStartTime"
          label="Start time"
          suggestion={defaultStart}
          sheetRef={startSheet}
        >
          {underStartTime}
        </TimeField>
        <TimeField
          control={control}
          name="slotEndTime"
          label="End time"
          placeholder="End time"
          suggestion={defaultEnd}
          isClearable={!stored?.slotEndTime}
        >
          <FieldNote text="Optional" />
        </TimeField>
      </View>
      {!!timeError && <LiveText weight="Medium" color="red" style={styles.error} text={timeError} />}
      <FormTextInput
        control={control}
        name="details"
        accessibilityLabel="Description"
        placeholder={
          'Description (optional)\nAdd any additional relevant information like what to bring, dress codes etc.'
        }
        multiline
        handleClear={undefined}
        shouldShowErrorAfterDelay={isNew}
        containerStyle={styles.details}
        inputStyle={styles.detailsText}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  fields: { gap: Theme.spacing(1.5) },
  times: { flexDirection: 'row', gap: Theme.spacing(1.5) },
  error: { fontSize: 16, lineHeight: 20, textAlign: 'center' },
  details: { height: 140 },
  detailsText: { textAlignVertical: 'top' },
});
