import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';

export type PickerFieldProps = {
  /** Opens the sheet, through the button's ref. */
  onPress: () => void;
  placeholder?: ReactNode;
  /** What the field is for; a screen reader says it before the value. */
  accessibilityLabel?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonLabelStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
};

type Props = PickerFieldProps & { label?: string; rightSide?: ReactNode };

/** A button that looks like a field of a form. */
export const PickerField = ({
  label,
  placeholder,
  rightSide,
  accessibilityLabel,
  disabled,
  onPress,
  style,
  buttonLabelStyle,
  placeholderStyle,
}: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel={
      accessibilityLabel && (label ? `${accessibilityLabel}, ${label}` : accessibilityLabel)
    }
    disabled={disabled}
    onPress={() => {
      Keyboard.dismiss();
      onPress();
    }}
    style={[styles.field, style]}
  >
    {label === undefined ? (
      <Text weight="SemiBold" color="darkCamel" style={[styles.text, styles.placeholder, placeholderStyle]}>
        {placeholder}
      </Text>
    ) : (
      <Text variant="default" weight="SemiBold" color="darkBrown" style={[styles.text, buttonLabelStyle]}>
        {label}
      </Text>
    )}
    {rightSide}
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingHorizontal: Theme.spacing(2.5),
    borderRadius: 15,
    backgroundColor: Theme.palette.color.white,
  },
  text: { flexShrink: 1 },
  placeholder: { fontSize: 16 },
});
