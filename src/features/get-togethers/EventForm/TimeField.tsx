import type { Dayjs } from 'dayjs';
import type { ReactNode, RefObject } from 'react';
import { useController, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Button, type HalfSheetHandle } from '../../../components';
import { Theme } from '../../../theme';
import { DateUtil } from '../../../utils';
import type { EventValues } from './eventValues';

type Props = {
  control: Control<EventValues>;
  name: 'slotStartTime' | 'slotEndTime';
  label: string;
  placeholder?: string;
  /** Where the wheel opens while no time is chosen. */
  suggestion: Dayjs;
  sheetRef?: RefObject<HalfSheetHandle | null>;
  isClearable?: boolean;
  /** Stands under the button. */
  children?: ReactNode;
};

export const TimeField = ({
  control,
  name,
  label,
  placeholder,
  suggestion,
  sheetRef,
  isClearable,
  children,
}: Props) => {
  const { field } = useController({ control, name });

  return (
    <View style={styles.field}>
      <Button.DateTime
        ref={sheetRef}
        format="time"
        accessibilityLabel={label}
        placeholder={placeholder}
        value={field.value ? DateUtil.atClockTime(field.value) : null}
        initialValue={suggestion}
        onChange={time => field.onChange(DateUtil.toClockTime(time))}
        onClear={isClearable ? () => field.onChange('') : undefined}
        style={styles.button}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { flex: 1, gap: Theme.spacing(1) },
  button: { paddingRight: Theme.spacing(1.5) },
});
