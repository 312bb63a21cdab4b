import dayjs from 'dayjs';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import type { DateInput } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { DatePickerSheet, TimePickerSheet, type DatePickerProps } from '../Picker';
import { PickerField, useFieldSheet, type PickerFieldProps } from './PickerField';

const MINUTE_INTERVAL = 5;

const formats = {
  date: { pattern: 'ddd, MMM DD', word: 'Date', icon: 'Date' },
  time: { pattern: 'h:mm A', word: 'Time', icon: 'Time' },
} as const;

type Props = PickerFieldProps &
  DatePickerProps & {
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
  onPress,
  ...field
}: Props) => {
  const { pattern, word, icon } = formats[format];
  const Icon = Icons[icon];
  const { sheet, press } = useFieldSheet({ ref, onPress });
  const picker = { ref: sheet, value: value ?? initialValue, onChange, onClose };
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
          style={[field.style, isClearable && styles.clearable]}
          onPress={press}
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
        <DatePickerSheet {...picker} minimumDate={minimumDate} maximumDate={maximumDate} />
      ) : (
        <TimePickerSheet key={timesCleared} {...picker} minuteInterval={MINUTE_INTERVAL} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  /** Keeps the value clear of the cross. */
  clearable: { paddingRight: 32 },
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
