import { Keyboard, StyleSheet, TextInput } from 'react-native';

import { useInputAutoFocus } from '../../../routing';
import { Theme } from '../../../theme';

export const MAX_DETAILS_LENGTH = 240;
const LINES = 4;

type Props = { value: string; placeholder: string; onChange: (details: string) => void };

export const DetailsEditor = ({ value, placeholder, onChange }: Props) => {
  const input = useInputAutoFocus();

  return (
    <TextInput
      ref={input}
      accessibilityLabel="Details"
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      placeholderTextColor={Theme.palette.color.darkCamel}
      maxLength={MAX_DETAILS_LENGTH}
      multiline
      numberOfLines={LINES}
      returnKeyType="done"
      submitBehavior="blurAndSubmit"
      onSubmitEditing={() => Keyboard.dismiss()}
      style={styles.input}
    />
  );
};

const styles = StyleSheet.create({
  input: {
    ...Theme.typography.default,
    minHeight: LINES * Theme.typography.default.lineHeight,
    padding: 0,
    color: Theme.palette.color.darkBrown,
    textAlignVertical: 'top',
    // The card shows what is being answered; the browser would draw a frame of its own.
    outlineColor: 'transparent',
  },
});
