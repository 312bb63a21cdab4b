import dayjs from 'dayjs';
import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, Button, Icons, type HalfSheetHandle } from '../../../components';
import { Theme } from '../../../theme';
import { DateUtil } from '../../../utils';
import { fieldStyles } from './fieldParts';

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
      onPress={() => sheet.current?.show()}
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
  // Only a fresh picker sets the field again by being opened.
  const [timesCleared, setTimesCleared] = useState(0);

  const clear = () => {
    picker.onChange(null);
    setTimesCleared(timesCleared + 1);
  };

  return (
    <View>
      <Button.DateTime
        {...picker}
        key={timesCleared}
        ref={sheet}
        format="time"
        onChange={time => picker.onChange(DateUtil.atClockTime(dayjs(time).format('HH:mm')).toDate())}
        text={label}
        accessibilityLabel={label}
        hideIcon={!!picker.value}
        onPress={() => {
          opened.current = picker.value;
          sheet.current?.show();
        }}
        onClose={() => onPicked?.(opened.current)}
        style={[styles.field, isChanged && fieldStyles.changed]}
      />
      {picker.value && (
        <BaseButton.TouchableOpacity
          accessibilityLabel={`Clear ${label.toLowerCase()}`}
          onPress={clear}
          style={styles.clear}
        >
          <Icons.Close size={18} stroke={Theme.palette.color.lightBrown} strokeWidth={2} />
        </BaseButton.TouchableOpacity>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { paddingLeft: Theme.spacing(2), paddingRight: Theme.spacing(1.25) },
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
