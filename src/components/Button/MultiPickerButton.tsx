import type { Ref } from 'react';

import type { HalfSheetHandle } from '../HalfSheet';
import { findOption, MultiPickerSheet, type MultiValuePickerProps } from '../Picker';
import { PickerField, type PickerFieldProps } from './PickerField';

type Props = PickerFieldProps &
  MultiValuePickerProps & {
    /** Reaches the sheet. */
    ref?: Ref<HalfSheetHandle>;
    sheetTitle?: string;
    /** Where the sheet starts while there is no value. */
    initialValue?: MultiValuePickerProps['value'];
  };

export const MultiPickerButton = ({
  ref,
  value,
  initialValue,
  onChange,
  optionColumns,
  columnNames,
  sheetTitle,
  ...field
}: Props) => {
  const chosen = value?.length ? value : undefined;
  const words = chosen?.map((part, column) => findOption(optionColumns[column], part)?.label ?? '');

  return (
    <>
      <PickerField {...field} label={words?.join(' ').toLowerCase()} />
      <MultiPickerSheet
        ref={ref}
        title={sheetTitle}
        optionColumns={optionColumns}
        columnNames={columnNames}
        value={chosen ?? initialValue}
        onChange={onChange}
      />
    </>
  );
};
