/*
 * Joins a form field to a sheet with several picker columns. `useFieldSheet` supplies the ref that
 * the press opens, and the field shows the chosen options as text.
 */
import { findOption, MultiPickerSheet, type MultiValuePickerProps } from '../Picker';
import { PickerField, useFieldSheet, type PickerFieldProps } from './PickerField';

type Props = PickerFieldProps &
  MultiValuePickerProps & {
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
  onPress,
  ...field
}: Props) => {
  const { sheet, press } = useFieldSheet({ ref, onPress });
  // An empty array counts as no value: the field shows its placeholder and the sheet starts at
  // `initialValue`.
  const chosen = value?.length ? value : undefined;
  // Each part is looked up in the column of the same index, so labels "2" and "Hours" become "2
  // hours". An unknown part gives an empty word.
  const words = chosen?.map((part, column) => findOption(optionColumns[column], part)?.label ?? '');

  return (
    <>
      <PickerField {...field} onPress={press} label={words?.join(' ').toLowerCase()} />
      <MultiPickerSheet
        ref={sheet}
        title={sheetTitle}
        optionColumns={optionColumns}
        columnNames={columnNames}
        value={chosen ?? initialValue}
        onChange={onChange}
      />
    </>
  );
};
