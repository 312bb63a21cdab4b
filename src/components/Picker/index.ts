import { DatePicker } from './DatePicker';
import { MultiValuePicker } from './MultiValuePicker';
import { TimePicker } from './TimePicker';

export type { DatePickerProps } from './DatePicker';
export type { MultiValuePickerProps } from './MultiValuePicker';
export { DatePickerSheet, MultiPickerSheet, TimePickerSheet } from './sheets';
export { findOption, type PickerValue } from './Wheel';

export const Picker = { Date: DatePicker, Time: TimePicker, Multi: MultiValuePicker };
