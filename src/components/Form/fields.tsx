import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';

import { DateInput, TextInput, type TextInputProps } from '../Inputs';
import { useTextField, type TextFieldBinding } from './useTextField';

/** Whatever else is given goes to the input, and wins over what the form says. */
type Props<Values extends FieldValues, InputProps> = TextFieldBinding<Values> &
  Omit<InputProps, 'value' | 'handleChange'>;

export const FormTextInput = <Values extends FieldValues>({
  control,
  name,
  format,
  errorOnClear,
  ...input
}: Props<Values, TextInputProps>) => (
  <TextInput {...useTextField({ control, name, format, errorOnClear })} {...input} />
);

export const FormDateInput = <Values extends FieldValues>({
  control,
  name,
  format,
  errorOnClear,
  ...input
}: Props<Values, ComponentProps<typeof DateInput>>) => (
  <DateInput {...useTextField({ control, name, format, errorOnClear })} {...input} />
);
