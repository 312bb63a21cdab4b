import { memo, useRef } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { TextInput } from './TextInput';

type Props = Pick<
  NativeTextInputProps,
  'placeholderTextColor' | 'keyboardType' | 'autoCorrect' | 'onFocus' | 'onBlur'
> & {
  value: string;
  placeholder?: string;
  onChangeText: (text: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

export const SearchInput = memo(function SearchInput({
  value,
  placeholder = '',
  onChangeText,
  containerStyle,
  inputStyle,
  ...field
}: Props) {
  const input = useRef<NativeTextInput>(null);
  return (
    <BaseButton.TouchableWithoutFeedback
      accessible={false}
      focusable={false}
      onPress={() => input.current?.focus()}
    >
      <View style={[styles.box, containerStyle]}>
        <Icons.Search stroke={Theme.palette.color.lightBrown} strokeWidth={2} />
        <View style={styles.field}>
          <TextInput
            {...field}
            ref={input}
            value={value}
            placeholder={` ${placeholder}`}
            accessibilityLabel={placeholder || 'Search'}
            returnKeyType="done"
            handleChange={onChangeText}
            handleClear={() => onChangeText('')}
            borderStyle={styles.noBorder}
            containerStyle={styles.row}
            inputStyle={[styles.text, inputStyle]}
          />
        </View>
      </View>
    </BaseButton.TouchableWithoutFeedback>
  );
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    borderRadius: 15,
    backgroundColor: Theme.palette.color.white,
  },
  field: { flex: 1, marginLeft: 7 },
  noBorder: { borderWidth: 0, backgroundColor: 'transparent' },
  row: { height: 56, paddingHorizontal: 0, justifyContent: 'space-between' },
  text: {
    ...Theme.typography.defaultEmphasized,
    flex: undefined,
    width: '88%',
    lineHeight: 20,
    color: Theme.palette.color.darkBrown,
  },
});
