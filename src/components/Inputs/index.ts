export * from './DateInput';
export * from './InputContainer';
export * from './SearchInput';
export { inputStyles, TextInput, type TextInputProps } from './TextInput';
