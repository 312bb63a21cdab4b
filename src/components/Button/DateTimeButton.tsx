import dayjs from 'dayjs';
import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import type { DateInput } from '../../utils';
import { BaseButton } from '../BaseButton';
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
    /** Puts a cross beside the value: opening the sheet of a time fills the field already. */
    onClear?: () => void;
    /** The sheet is gone. */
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
  onClear,
  onClose,
  ...field
}: Props) => {
  const { pattern, word, icon } = formats[format];
  const Icon = Icons[icon];
  const sheet = { value: value ?? initialValue, onChange };
  const isClearable = !!value && !!onClear;
  // Only a fresh sheet fills the field again by being opened.
  const [timesCleared, setTimesCleared] = useState(0);

  const clear = () => {
    onClear?.();
    setTimesCleared(timesCleared + 1);
  };

  return (
    <>
      <View>
        <PickerField
          {...field}
          label={value ? dayjs(value).format(pattern) : undefined}
          placeholder={placeholder || text || word}
          rightSide={rightSide ?? (!hideIcon && !isClearable && <Icon />)}
        />
        {isClearable && (
          <BaseButton.TouchableOpacity
            accessibilityLabel={`Clear ${(field.accessibilityLabel ?? word).toLowerCase()}`}
            onPress={clear}
            style={styles.clear}
          >
            <Icons.Close size={18} stroke={Theme.palette.color.lightBrown} strokeWidth={2} />
          </BaseButton.TouchableOpacity>
        )}
      </View>
      {format === 'date' ? (
        <DatePickerSheet
          {...sheet}
          ref={ref}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onClose={onClose}
        />
      ) : (
        <TimePickerSheet
          key={timesCleared}
          {...sheet}
          ref={ref}
          minuteInterval={MINUTE_INTERVAL}
          onClose={onClose}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
