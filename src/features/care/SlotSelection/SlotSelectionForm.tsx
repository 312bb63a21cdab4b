import dayjs from 'dayjs';
import { useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { useAppDispatch } from '../../../store';
import { showAlert } from '../../../store/actions';
import { getTimeSlotOptionsForRange, isSameSlot } from '../../../store/model';
import { Theme } from '../../../theme';
import type { SlotOption } from '../../../types';
import { StepHeading } from '../StepHeading';
import { DayCarousel } from './DayCarousel';
import { IRLSlot } from './IRLSlot';
import { OptionCards } from './OptionCards';

type Props = {
  /** In the order in which they were picked. */
  value: readonly SlotOption[];
  onChange: (picks: SlotOption[]) => void;
  /** How many may be picked. */
  optionCount: number;
  days?: number;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Takes the place of the title. */
  titleComponent?: ReactNode;
};

const listDays = (count: number) => {
  const now = dayjs();

  return getTimeSlotOptionsForRange(now, now.add(count, 'day'));
};

/** Picks a few parts of the coming days. */
const SlotSelectionForm = ({
  value,
  onChange,
  optionCount,
  days = 7,
  title,
  titleStyle,
  titleComponent,
}: Props) => {
  const dispatch = useAppDispatch();
  // Not listed anew in the evening, which would move every day under the parent's finger.
  const optionsByDay = useMemo(() => listDays(days), [days]);
  const [dayIndex, setDayIndex] = useState(0);
  const dates = [...optionsByDay.keys()];
  const selectedDay = dates[dayIndex];

  const add = (option: SlotOption) => {
    if (value.length < optionCount) return onChange([...value, option]);
    const message = `Only ${optionCount} slot(s) can be selected. Delete one to change a slot.`;
    dispatch(showAlert({ type: 'info', message }));
  };

  return (
    <>
      {titleComponent ?? <StepHeading text={title ?? ''} style={titleStyle} />}
      <OptionCards
        picks={value}
        count={optionCount}
        onRemove={removed => onChange(value.filter(pick => !isSameSlot(pick, removed)))}
      />
      <DayCarousel days={dates} index={dayIndex} onChange={setDayIndex} />
      <View style={styles.slots}>
        {optionsByDay.get(selectedDay ?? '')?.map(option => (
          <IRLSlot
            key={option.slotInDay}
            slotOption={option}
            selectedDay={selectedDay}
            selectedSlotOptions={value}
            onPress={() => add(option)}
          />
        ))}
      </View>
    </>
  );
};

export const Form = { SlotSelection: SlotSelectionForm };

const styles = StyleSheet.create({ slots: { gap: Theme.spacing(1) } });
