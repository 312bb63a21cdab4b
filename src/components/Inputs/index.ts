export * from './DateInput';
export * from './InputContainer';
export * from './SearchInput';
export { TextInput, type TextInputProps } from './TextInput';
