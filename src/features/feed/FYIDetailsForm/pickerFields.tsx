import dayjs from 'dayjs';
import { useRef, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Button, type HalfSheetHandle } from '../../../components';
import { Theme } from '../../../theme';
import { DateUtil } from '../../../utils';
import { fieldStyles } from '../formParts';

type Props = Pick<ComponentProps<typeof Button.DateTime>, 'initialValue' | 'minimumDate' | 'maximumDate'> & {
  label: string;
  value: Date | null;
  isChanged?: boolean;
};

/** Its sheet closes with the pick. */
export const DateField = ({
  label,
  isChanged,
  onChange,
  ...picker
}: Props & { onChange: (date: Date) => void }) => {
  const sheet = useRef<HalfSheetHandle>(null);

  return (
    <Button.DateTime
      {...picker}
      ref={sheet}
      format="date"
      text={label}
      accessibilityLabel={label}
      onChange={date => {
        onChange(date);
        sheet.current?.hide();
      }}
      style={[styles.field, isChanged && fieldStyles.changed]}
    />
  );
};

type TimeProps = Props & {
  /** Follows each step of the wheels. */
  onChange: (time: Date | null) => void;
  /** Gets the time that stood there when the sheet opened. */
  onPicked?: (opened: Date | null) => void;
};

export const TimeField = ({ label, isChanged, onPicked, ...picker }: TimeProps) => {
  const sheet = useRef<HalfSheetHandle>(null);
  const opened = useRef<Date>(null);

  return (
    <Button.DateTime
      {...picker}
      ref={sheet}
      format="time"
      onChange={time => picker.onChange(DateUtil.atClockTime(dayjs(time).format('HH:mm')).toDate())}
      onClear={() => picker.onChange(null)}
      text={label}
      accessibilityLabel={label}
      onPress={() => {
        opened.current = picker.value;
        sheet.current?.show();
      }}
      onClose={() => onPicked?.(opened.current)}
      style={[styles.field, isChanged && fieldStyles.changed]}
    />
  );
};

const styles = StyleSheet.create({
  field: { paddingLeft: Theme.spacing(2), paddingRight: Theme.spacing(1.25) },
});
