import { memo, useImperativeHandle, useRef, useState, type ComponentType, type Ref } from 'react';
import {
  Platform,
  TextInput as NativeTextInput,
  StyleSheet,
  type KeyboardTypeOptions,
  type StyleProp,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
} from 'react-native';

import { defaultMaxLines, useErrorDelay } from '../../hooks';
import { Theme } from '../../theme';
import { InputContainer, type InputContainerProps } from './InputContainer';

const { darkBrown, darkCamel } = Theme.palette.color;
const ROW_HEIGHT = 58;
const { lineHeight } = Theme.typography.default;

export type TextInputProps = Omit<NativeTextInputProps, keyof InputContainerProps> &
  Omit<InputContainerProps, 'children' | 'isFocused' | 'isEligibleToShowError'> & {
    ref?: Ref<NativeTextInput>;
    handleChange?: (text: string) => void;
    /** With several lines, the return key then ends editing. */
    blurOnSubmit?: boolean;
    /** Lets the field grow with its text, up to `maxLines`. */
    flexible?: boolean;
    maxLines?: number;
    /** The native field keeps its own text, and `value` serves the frame alone. */
    disableControlledInput?: boolean;
    disableAutocorrect?: boolean;
    /** Stands just before the native field. */
    labelComp?: ComponentType;
    inputStyle?: StyleProp<TextStyle>;
  };

/** The usual one of an iPhone types the digits of its language, and no field here reads Arabic ones. */
const plainNumberPad = 'ascii-capable-number-pad' as KeyboardTypeOptions;

export const TextInput = memo(function TextInput(props: TextInputProps) {
  const {
    ref,
    // For the frame alone: the native field must not get them.
    label,
    labelStyle,
    gapStyle,
    prefixIcon,
    icon,
    value,
    isDirty,
    error,
    shouldShowErrorAfterDelay = false,
    handleClear: onClear,
    alwaysShowClearIcon,
    clearButtonStyles,
    clearButtonStrokeColor,
    clearIconSize,
    extraContent,
    extraContentContainerStyle,
    borderStyle,
    containerStyle,
    width,
    errorStyle,
    disabled,
    // The field's
    handleChange: onChange,
    onFocus,
    onBlur,
    multiline = false,
    blurOnSubmit = false,
    flexible = false,
    maxLines = defaultMaxLines,
    disableControlledInput = false,
    disableAutocorrect = false,
    labelComp: LabelComponent,
    inputStyle,
    ...native
  } = props;
  const [isFocused, setIsFocused] = useState(false);
  const asksForDigits = Platform.OS === 'ios' && native.keyboardType === 'number-pad';
  // Whoever asks for the size of the text sees to the field's height.
  const grows = flexible && !native.onContentSizeChange;
  const input = useRef<NativeTextInput>(null);
  useImperativeHandle(ref, () => input.current as NativeTextInput);

  const clear = () => {
    if (disableControlledInput) input.current?.clear();
    onClear?.();
  };
  const { handleChange, handleBlur, handleClear, isEligibleToShowError } = useErrorDelay(
    value,
    text => onChange?.(text),
    onClear && clear,
    shouldShowErrorAfterDelay,
  );

  return (
    <InputContainer
      {...props}
      handleClear={handleClear}
      isFocused={isFocused}
      isEligibleToShowError={isEligibleToShowError}
      containerStyle={[grows && inputStyles.growingRow, containerStyle]}
    >
      {LabelComponent && <LabelComponent />}
      <NativeTextInput
        accessibilityLabel={label || native.placeholder}
        placeholderTextColor={darkCamel}
        onChangeText={handleChange}
        {...native}
        ref={input}
        keyboardType={asksForDigits ? plainNumberPad : native.keyboardType}
        {...(disableControlledInput ? {} : { value })}
        autoCorrect={disableAutocorrect ? false : native.autoCorrect}
        editable={!disabled}
        multiline={multiline}
        blurOnSubmit={!multiline || blurOnSubmit}
        onFocus={event => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setIsFocused(false);
          handleBlur();
          onBlur?.(event);
        }}
        style={[
          inputStyles.text,
          multiline && inputStyles.severalLines,
          grows && [inputStyles.growing, { maxHeight: maxLines * lineHeight }],
          inputStyle,
        ]}
      />
    </InputContainer>
  );
});

/** A phone's field does so by itself; one of a browser takes no notice of its text otherwise. */
export const asHighAsItsText = { fieldSizing: 'content' } as TextStyle;

export const inputStyles = StyleSheet.create({
  text: {
    ...Theme.typography.default,
    ...(Platform.OS === 'android' ? Theme.fontsPresets.Regular : Theme.fontsPresets.SemiBold),
    flex: 1,
    // A field has a width of its own in the browser, and would push its neighbours.
    minWidth: 0,
    padding: 0,
    color: darkBrown,
    includeFontPadding: false,
    // The frame shows the field's state; the browser would draw a second one.
    outlineStyle: 'solid',
    outlineColor: 'transparent',
  },
  /** A search field's, so that it still fits a small phone. */
  longPlaceholder: { width: '100%', flex: 1, fontSize: 15 },
  severalLines: { alignSelf: 'stretch', textAlignVertical: 'center' },
  growingRow: { height: 'auto', minHeight: ROW_HEIGHT, paddingVertical: 0 },
  growing: { alignSelf: 'center', marginVertical: (ROW_HEIGHT - lineHeight) / 2, ...asHighAsItsText },
});
