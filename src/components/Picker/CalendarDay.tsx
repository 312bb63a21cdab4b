/*
 * Draws one day of the calendar as a round button. The date and state come in as props, while the
 * selection, the limits and the press handler come through `DaysContext`, so whoever renders the
 * calendar supplies them around it.
 */
import dayjs from 'dayjs';
import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import type { DateData } from 'react-native-calendars';

import { Theme } from '../../theme';
import { toggled } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

export const DAY_SIZE = 38;

/** Days are "YYYY-MM-DD", and so compare as text, in whatever zone. */
type Days = { selected?: string; first?: string; last?: string; pick?: (day: string) => void };

/**
 * With this empty default no day is selected or disabled, and a press does nothing.
 */
export const DaysContext = createContext<Days>({});

/** In place of the library's day, which lets today look free outside the limits and tells of "no entries". */
export const CalendarDay = ({ date, state }: { date?: DateData; state?: string }) => {
  const { selected, first, last, pick } = use(DaysContext);
  if (!date) return null;

  const day = date.dateString;
  const isSelected = day === selected;
  // A missing limit falls back to the day itself, which is neither before nor after itself. The
  // limits are inclusive: with `first` at "2024-03-05", "2024-03-04" is outside and "2024-03-05"
  // is not.
  const isOutside = day < (first ?? day) || day > (last ?? day);

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={dayjs(day).format('dddd, MMMM D, YYYY')}
      {...toggled(isSelected)}
      disabled={isOutside}
      useThrottling={false}
      onPress={() => pick?.(day)}
      style={[styles.day, isSelected && styles.selected]}
    >
      <Text
        weight={state === 'today' && !isSelected ? 'Bold' : 'Medium'}
        color={isSelected ? 'lightOrange' : 'darkBrown'}
        maxFontSizeMultiplier={1.3}
        style={[{ fontSize: isSelected ? 20 : 17 }, isOutside && styles.outside]}
      >
        {String(date.day)}
      </Text>
    </BaseButton.TouchableOpacity>
  );
};

/**
 * Half of 38 as the radius turns the square into a circle. `outside` goes on the text alone, so a
 * selected day beyond the limits keeps its full background.
 */
const styles = StyleSheet.create({
  day: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    borderRadius: DAY_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: Theme.palette.color.buff },
  outside: { opacity: 0.24 },
});
