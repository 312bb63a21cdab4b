import { Picker } from '@react-native-picker/picker';
import { Platform, StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { NativePicker } from './NativePicker';

export type PickerValue = number | string;
export type PickerOption<Value extends PickerValue = PickerValue> = { label: string; value: Value };

/** Values are compared as text: a form may hold "2" for the option 2. */
export const findOption = <Value extends PickerValue>(
  options: readonly PickerOption<Value>[] | undefined,
  value: PickerValue | undefined,
) => options?.find(option => String(option.value) === String(value));

type Props<Value extends PickerValue> = {
  name: string;
  options: readonly PickerOption<Value>[];
  value: PickerValue | undefined;
  onChange: (value: Value) => void;
};

const { black, buff, darkBrown } = Theme.palette.color;

/** One column of a picker: a wheel on iOS, elsewhere a field that opens a list. */
export const Wheel = <Value extends PickerValue>({ name, options, value, onChange }: Props<Value>) => (
  <View style={[styles.column, Platform.OS !== 'ios' && styles.field]}>
    <NativePicker
      // Android's screen reader says it in place of the value.
      accessibilityLabel={
        Platform.OS === 'android' ? `${name}, ${findOption(options, value)?.label ?? ''}` : name
      }
      selectedValue={findOption(options, value)?.value}
      // By its place, as a browser reports every value as text.
      onValueChange={(_, index) => options[index] && onChange(options[index].value)}
      dropdownIconColor={darkBrown}
      itemStyle={styles.item}
      style={Platform.OS !== 'ios' && styles.list}
    >
      {options.map(option => (
        <Picker.Item key={option.value} {...option} color={Platform.OS === 'android' ? black : undefined} />
      ))}
    </NativePicker>
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1 },
  field: { marginHorizontal: Theme.spacing(0.5), borderRadius: 15, backgroundColor: buff },
  list: {
    ...Theme.fontsPresets.SemiBold,
    height: 56,
    marginHorizontal: Platform.OS === 'android' ? 0 : Theme.spacing(1.5),
    borderWidth: 0,
    backgroundColor: Theme.palette.color.transparent,
    fontSize: 18,
    color: black,
  },
  item: { color: darkBrown },
});
