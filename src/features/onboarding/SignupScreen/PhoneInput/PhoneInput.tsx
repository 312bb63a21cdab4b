import { memo, useState, type Ref } from 'react';
import { TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';

import { inputStyles, type InputContainerProps } from '../../../../components';
import { useErrorDelay } from '../../../../hooks';
import { Theme } from '../../../../theme';
import { PhoneInputContainer } from './PhoneInputContainer';

type FrameProps = Pick<
  InputContainerProps,
  | 'value'
  | 'error'
  | 'isDirty'
  | 'disabled'
  | 'handleClear'
  | 'shouldShowErrorAfterDelay'
  | 'width'
  | 'borderStyle'
  | 'containerStyle'
  | 'labelStyle'
  | 'clearButtonStyles'
  | 'clearButtonStrokeColor'
  | 'alwaysShowClearIcon'
>;

type Props = Omit<TextInputProps, keyof FrameProps> &
  FrameProps & {
    ref?: Ref<TextInput>;
    /** The calling code. */
    label?: string;
    onLabelPress?: () => void;
    handleChange: (text: string) => void;
    inputStyle?: StyleProp<TextStyle>;
  };

export const PhoneInput = memo(function PhoneInput({
  ref,
  label = '+1',
  onLabelPress,
  labelStyle,
  value,
  error,
  isDirty,
  disabled,
  shouldShowErrorAfterDelay = false,
  handleChange: onChange,
  handleClear: onClear,
  alwaysShowClearIcon,
  clearButtonStyles,
  clearButtonStrokeColor,
  width,
  borderStyle,
  containerStyle,
  inputStyle,
  onFocus,
  onBlur,
  ...native
}: Props) {
  const [isFocused, setIsFocused] = useState(false);
  const { handleChange, handleBlur, handleClear, isEligibleToShowError } = useErrorDelay(
    value,
    onChange,
    onClear,
    shouldShowErrorAfterDelay,
  );

  const frame = {
    label,
    onLabelPress,
    labelStyle,
    value,
    error,
    isDirty,
    disabled,
    shouldShowErrorAfterDelay,
    isEligibleToShowError,
    handleClear,
    isFocused,
    alwaysShowClearIcon,
    clearButtonStyles,
    clearButtonStrokeColor,
    width,
    borderStyle,
    containerStyle,
  };

  return (
    <PhoneInputContainer {...frame}>
      <TextInput
        accessibilityLabel={native.placeholder}
        placeholderTextColor={Theme.palette.color.darkCamel}
        textContentType="telephoneNumber"
        autoComplete="tel-national"
        {...native}
        ref={ref}
        value={value}
        editable={!disabled}
        onChangeText={handleChange}
        onFocus={event => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setIsFocused(false);
          handleBlur();
          onBlur?.(event);
        }}
        style={[inputStyles.text, { fontSize: 16 }, inputStyle]}
      />
    </PhoneInputContainer>
  );
});
