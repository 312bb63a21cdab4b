import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { Theme } from '../../theme';
import { maskDate } from './dateMask';
import { TextInput, type TextInputProps } from './TextInput';

const masks = { datetime: maskDate };

type Props = TextInputProps & {
  /** The kind of mask. */
  type?: keyof typeof masks;
  /** The format that the digits are fitted into. */
  mask?: string;
};

/** A field that takes the digits of a date and sets the separators itself. It has no clear button. */
export const DateInput = memo(function DateInput({
  type = 'datetime',
  mask = 'MM/DD/YYYY',
  value = '',
  handleChange,
  inputStyle,
  ...field
}: Props) {
  const fit = (text: string) => masks[type](text, mask);

  return (
    <TextInput
      keyboardType="number-pad"
      {...field}
      value={fit(value)}
      handleChange={text => handleChange?.(fit(text))}
      handleClear={undefined}
      inputStyle={[styles.text, inputStyle]}
    />
  );
});

const styles = StyleSheet.create({ text: { ...Theme.fontsPresets.SemiBold, fontSize: 16 } });
