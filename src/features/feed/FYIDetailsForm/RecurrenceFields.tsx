import type { ReactNode } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { RRule } from 'rrule';

import { Button, SwitchRow, Text, type PickerValue } from '../../../components';
import { AppConstants } from '../../../constants';
import { Theme } from '../../../theme';
import { FieldError } from '../formParts';
import type { FyiForm } from './formValues';
import { DateField } from './pickerFields';
import { getRecurrenceBounds } from './timing';

const longestInterval = (frequency: number) =>
  frequency === RRule.WEEKLY
    ? AppConstants.MAX_WEEKLY_RECURRING_EVENT_FREQUENCY
    : AppConstants.MAX_DAILY_RECURRING_EVENT_FREQUENCY;

const getColumns = (interval = 1, frequency = RRule.DAILY) => {
  const plural = interval > 1 ? 's' : '';

  return [
    Array.from({ length: longestInterval(frequency) }, (_, index) => ({
      label: String(index + 1),
      value: index + 1,
    })),
    [
      { label: `Day${plural}`, value: RRule.DAILY },
      { label: `Week${plural}`, value: RRule.WEEKLY },
    ],
  ];
};

const Row = ({ label, error, children }: { label: string; error?: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text variant="defaultEmphasized" style={styles.label} text={label} />
    <View style={styles.field}>
      {children}
      <FieldError message={error} />
    </View>
  </View>
);

const Rule = ({ form: { control } }: { form: FyiForm }) => {
  const startDate = useWatch({ control, name: 'startDate' });
  const every = useController({ control, name: 'recurrenceIntervalAndFrequency' });
  const until = useController({ control, name: 'recurrenceEndDate' });
  const pair = every.field.value;
  const bounds = getRecurrenceBounds(startDate, pair);

  const choose = (selection: PickerValue[]) => {
    const [interval = 1, frequency = RRule.DAILY] = selection.map(Number);
    every.field.onChange([interval > longestInterval(frequency) ? 1 : interval, frequency]);
  };

  return (
    <>
      <Row label="Every" error={every.fieldState.error?.message}>
        <Button.MultiPicker
          accessibilityLabel="Recurrence interval and frequency"
          placeholder="Recurrence interval and frequency"
          sheetTitle="Set an interval"
          columnNames={['Interval', 'Frequency']}
          optionColumns={getColumns(pair?.[0], pair?.[1])}
          value={pair}
          onChange={choose}
          style={styles.picker}
        />
      </Row>
      <Row label="Until" error={until.fieldState.error?.message}>
        <DateField
          {...bounds}
          label="Recurrence end date"
          value={until.field.value}
          initialValue={bounds.minimumDate}
          onChange={until.field.onChange}
        />
      </Row>
    </>
  );
};

export const RecurrenceFields = ({ form }: { form: FyiForm }) => {
  const { field } = useController({ control: form.control, name: 'repeatEvent' });

  return (
    <>
      <SwitchRow label="Make recurring" value={field.value} onChange={field.onChange} />
      {field.value && <Rule form={form} />}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.spacing(1) },
  label: { minWidth: Theme.spacing(7), marginTop: 19 },
  field: { flex: 1 },
  picker: { paddingHorizontal: Theme.spacing(2) },
});
