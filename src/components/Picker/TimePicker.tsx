import dayjs from 'dayjs';
import type { StyleProp, ViewStyle } from 'react-native';

import type { DateInput } from '../../utils';
import { Layout } from '../Layout';
import { Wheel } from './Wheel';

export type TimePickerProps = {
  /** The present time when absent. */
  value?: DateInput | null;
  /** Gets the value's day at the picked time. */
  onChange?: (value: Date) => void;
  minuteInterval?: number;
};

const hours = Array.from({ length: 12 }, (_, index) => ({ label: String(index + 1), value: index + 1 }));

const halves = [
  { label: 'AM', value: 0 },
  { label: 'PM', value: 12 },
];

const minutesBy = (interval: number) =>
  Array.from({ length: Math.ceil(60 / interval) }, (_, index) => ({
    label: String(index * interval).padStart(2, '0'),
    value: index * interval,
  }));

export const TimePicker = ({
  value,
  onChange,
  minuteInterval = 1,
  style,
}: TimePickerProps & { style?: StyleProp<ViewStyle> }) => {
  const time = dayjs(value ?? undefined);
  const shown = {
    hour: time.hour() % 12 || 12,
    minute: time.minute() - (time.minute() % minuteInterval),
    half: time.hour() < 12 ? 0 : 12,
  };

  const change = (part: Partial<typeof shown>) => {
    const { hour, minute, half } = { ...shown, ...part };
    onChange?.(
      time
        .hour((hour % 12) + half)
        .minute(minute)
        .toDate(),
    );
  };

  return (
    <Layout.Row style={style}>
      <Wheel name="Hour" options={hours} value={shown.hour} onChange={hour => change({ hour })} />
      <Wheel
        name="Minute"
        options={minutesBy(minuteInterval)}
        value={shown.minute}
        onChange={minute => change({ minute })}
      />
      <Wheel name="AM or PM" options={halves} value={shown.half} onChange={half => change({ half })} />
    </Layout.Row>
  );
};
