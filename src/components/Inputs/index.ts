export { DateInput } from './DateInput';
export { InputContainer, type InputContainerProps } from './InputContainer';
export { SearchInput } from './SearchInput';
export { asHighAsItsText, inputStyles, TextInput, type TextInputProps } from './TextInput';
