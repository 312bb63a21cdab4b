import { useEffect, useEffectEvent, useState } from 'react';

import { Layout } from '../Layout';
import { Wheel, type PickerOption, type PickerValue } from './Wheel';

export type MultiValuePickerProps = {
  optionColumns: readonly (readonly PickerOption[])[];
  /** What a screen reader calls the columns. */
  columnNames?: readonly string[];
  /** One value for each column. Only the one at the start counts. */
  value?: readonly PickerValue[] | null;
  /** Also gets the selection at the start, so that an empty field takes what the wheels show. */
  onChange?: (selection: PickerValue[]) => void;
};

export const MultiValuePicker = ({ optionColumns, columnNames, value, onChange }: MultiValuePickerProps) => {
  const [selection, setSelection] = useState<PickerValue[]>(() =>
    value?.length ? [...value] : optionColumns.map(([first]) => String(first?.value ?? '')),
  );

  const reportStart = useEffectEvent(() => onChange?.(selection));
  useEffect(() => {
    reportStart();
  }, []);

  const change = (column: number, chosen: PickerValue) => {
    const next = [...selection];
    next[column] = chosen;
    setSelection(next);
    onChange?.(next);
  };

  return (
    <Layout.Row>
      {optionColumns.map((options, column) => (
        <Wheel
          key={column}
          name={columnNames?.[column] ?? `Column ${column + 1}`}
          options={options}
          value={selection[column]}
          onChange={chosen => change(column, chosen)}
        />
      ))}
    </Layout.Row>
  );
};
