import { useState, type ComponentType } from 'react';
import { useController, type Control, type FieldPathByValue, type FieldValues } from 'react-hook-form';

import { DateInput, TextInput, type TextInputProps } from '../Inputs';

/** Whatever else is given goes to the input, and wins over what the form says. */
type Props<Values extends FieldValues, InputProps> = Omit<InputProps, 'value' | 'handleChange'> & {
  control: Control<Values>;
  name: FieldPathByValue<Values, string | null | undefined>;
  /** Turns what was typed into the field's value. */
  format?: (typed: string, previous: string) => string;
  /** Takes the place of the schema's message after the clear button has emptied the field. */
  errorOnClear?: string;
};

/** Ties an input of the kit to a text of a form. */
const inForm = <InputProps extends TextInputProps>(Input: ComponentType<InputProps>) =>
  function FormField<Values extends FieldValues>(props: Props<Values, InputProps>) {
    const { control, name, format, errorOnClear, ...input } = props;
    const { field, fieldState } = useController({ control, name });
    const [wasCleared, setWasCleared] = useState(false);
    const value: string = field.value ?? '';

    const change = (typed: string) => {
      setWasCleared(false);
      field.onChange(format ? format(typed, value) : typed);
    };

    const clear = () => {
      setWasCleared(true);
      field.onChange('');
    };

    return (
      <Input
        value={value}
        isDirty={fieldState.isDirty}
        error={(wasCleared && !value && errorOnClear) || fieldState.error?.message}
        handleChange={change}
        handleClear={clear}
        {...(input as unknown as InputProps)}
      />
    );
  };

export const FormTextInput = inForm(TextInput);
export const FormDateInput = inForm(DateInput);
