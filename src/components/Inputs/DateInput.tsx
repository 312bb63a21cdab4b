import { memo, type Ref } from 'react';
import {
  TextInput as NativeTextInput,
  type StyleProp,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
} from 'react-native';

import { useErrorDelay } from '../../hooks';
import { Theme } from '../../theme';
import { maskDate } from './dateMask';
import { InputContainer, type InputContainerProps } from './InputContainer';
import { inputStyles } from './TextInput';

type Props = Omit<NativeTextInputProps, keyof InputContainerProps> &
  Pick<
    InputContainerProps,
    | 'label'
    | 'labelStyle'
    | 'gapStyle'
    | 'value'
    | 'isDirty'
    | 'error'
    | 'shouldShowErrorAfterDelay'
    | 'handleClear'
    | 'icon'
    | 'extraContent'
    | 'extraContentContainerStyle'
    | 'borderStyle'
    | 'containerStyle'
    | 'disabled'
  > & {
    ref?: Ref<NativeTextInput>;
    handleChange?: (text: string) => void;
    /** The date format that the digits are fitted into. */
    mask?: string;
    inputStyle?: StyleProp<TextStyle>;
  };

export const DateInput = memo(function DateInput({
  ref,
  label,
  labelStyle,
  gapStyle,
  value,
  isDirty,
  error,
  shouldShowErrorAfterDelay = false,
  handleChange: onChange,
  handleClear: onClear,
  icon,
  extraContent,
  extraContentContainerStyle,
  borderStyle,
  containerStyle,
  disabled,
  mask = 'MM/DD/YYYY',
  keyboardType = 'number-pad',
  inputStyle,
  ...native
}: Props) {
  const { handleChange, handleClear, isEligibleToShowError } = useErrorDelay(
    (text: string) => onChange?.(text),
    onClear,
    shouldShowErrorAfterDelay,
  );
  const frame = {
    label,
    labelStyle,
    gapStyle,
    value,
    isDirty,
    error,
    shouldShowErrorAfterDelay,
    isEligibleToShowError,
    handleClear,
    icon,
    extraContent,
    extraContentContainerStyle,
    borderStyle,
    containerStyle,
    disabled,
  };
  return (
    <InputContainer {...frame}>
      <NativeTextInput
        accessibilityLabel={label || native.placeholder}
        placeholderTextColor={Theme.palette.color.darkCamel}
        {...native}
        ref={ref}
        value={value ? maskDate(value, mask) : ''}
        keyboardType={keyboardType}
        blurOnSubmit
        onChangeText={text => handleChange(maskDate(text, mask))}
        style={[inputStyles.text, Theme.fontsPresets.SemiBold, { fontSize: 16 }, inputStyle]}
      />
    </InputContainer>
  );
});
