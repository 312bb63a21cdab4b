import { useState } from 'react';
import { useController, type Control, type FieldPathByValue, type FieldValues } from 'react-hook-form';

export type TextFieldBinding<Values extends FieldValues> = {
  control: Control<Values>;
  name: FieldPathByValue<Values, string | null | undefined>;
  /** Turns what was typed into the field's value. */
  format?: (typed: string, previous: string) => string;
  /** Takes the place of the schema's message after the clear button has emptied the field. */
  errorOnClear?: string;
};

/** The props that tie an input of the kit to a text of a form. */
export const useTextField = <Values extends FieldValues>({
  control,
  name,
  format,
  errorOnClear,
}: TextFieldBinding<Values>) => {
  const { field, fieldState } = useController({ control, name });
  const [wasCleared, setWasCleared] = useState(false);
  const value: string = field.value ?? '';

  return {
    value,
    isDirty: fieldState.isDirty,
    error: (wasCleared && !value && errorOnClear) || fieldState.error?.message,
    handleChange: (typed: string) => {
      setWasCleared(false);
      field.onChange(format ? format(typed, value) : typed);
    },
    handleClear: () => {
      setWasCleared(true);
      field.onChange('');
    },
  };
};
