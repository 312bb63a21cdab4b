import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
// The package's root would bring all its other calendars along.
import Calendar from 'react-native-calendars/src/calendar';

import type { DateInput } from '../../utils';
import { CalendarDay, DAY_SIZE, DaysContext } from './CalendarDay';
import { CalendarHeader, HEADER_HEIGHT } from './CalendarHeader';

export type DatePickerProps = {
  value?: DateInput | null;
  /** Gets the picked day at the value's hour and minute, or at the present ones. */
  onChange?: (value: Date) => void;
  /** The days of both limits can be picked. */
  minimumDate?: DateInput | null;
  maximumDate?: DateInput | null;
};

const toDay = (date?: DateInput | null) => (date ? dayjs(date).format('YYYY-MM-DD') : undefined);

const theme = { weekVerticalMargin: 2 };

export const DatePicker = ({ value, onChange, minimumDate, maximumDate }: DatePickerProps) => {
  const pick = (day: string) => {
    const time = dayjs(value ?? undefined);
    onChange?.(dayjs(day).hour(time.hour()).minute(time.minute()).toDate());
  };

  return (
    <DaysContext
      value={{ selected: toDay(value), first: toDay(minimumDate), last: toDay(maximumDate), pick }}
    >
      <Calendar
        current={toDay(value)}
        customHeader={CalendarHeader}
        dayComponent={CalendarDay}
        hideExtraDays
        theme={theme}
        style={styles.calendar}
      />
    </DaysContext>
  );
};

const styles = StyleSheet.create({
  // Room for six weeks, so that the arrows stay under the thumb from one month to the next.
  calendar: { minHeight: HEADER_HEIGHT + 6 * (DAY_SIZE + 2 * theme.weekVerticalMargin) },
});
