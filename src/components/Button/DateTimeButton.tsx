import dayjs from 'dayjs';
import type { ReactNode, Ref } from 'react';

import type { DateInput } from '../../utils';
import type { HalfSheetHandle } from '../HalfSheet';
import { Icons } from '../Icons';
import { DatePickerSheet, TimePickerSheet, type DatePickerProps } from '../Picker';
import { PickerField, type PickerFieldProps } from './PickerField';

const MINUTE_INTERVAL = 5;

const formats = {
  date: { pattern: 'ddd, MMM DD', word: 'Date', icon: 'Date' },
  time: { pattern: 'h:mm A', word: 'Time', icon: 'Time' },
} as const;

type Props = PickerFieldProps &
  DatePickerProps & {
    /** Reaches the sheet. */
    ref?: Ref<HalfSheetHandle>;
    format: keyof typeof formats;
    /** Where the sheet starts while there is no value. */
    initialValue?: DateInput | null;
    /** Takes the place of the word "Date" or "Time". */
    text?: string;
    hideIcon?: boolean;
    /** Takes the place of the icon. */
    rightSide?: ReactNode;
    /** The sheet of a date is gone. */
    onClose?: () => void;
  };

export const DateTimeButton = ({
  ref,
  format,
  value,
  initialValue,
  onChange,
  minimumDate,
  maximumDate,
  placeholder,
  text,
  hideIcon,
  rightSide,
  onClose,
  ...field
}: Props) => {
  const { pattern, word, icon } = formats[format];
  const Icon = Icons[icon];
  const sheet = { value: value ?? initialValue, onChange };

  return (
    <>
      <PickerField
        {...field}
        label={value ? dayjs(value).format(pattern) : undefined}
        placeholder={placeholder || text || word}
        rightSide={rightSide ?? (!hideIcon && <Icon />)}
      />
      {format === 'date' ? (
        <DatePickerSheet
          {...sheet}
          ref={ref}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onClose={onClose}
        />
      ) : (
        <TimePickerSheet {...sheet} ref={ref} minuteInterval={MINUTE_INTERVAL} />
      )}
    </>
  );
};
