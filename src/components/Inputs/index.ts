export { DateInput } from './DateInput';
export { SearchInput } from './SearchInput';
export { asHighAsItsText, inputStyles, TextInput, type TextInputProps } from './TextInput';
