import { useRef, type ReactNode, type RefObject } from 'react';
import { Keyboard, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import type { HalfSheetHandle } from '../HalfSheet';
import { Text } from '../Text';

export type PickerFieldProps = {
  /** Reaches the sheet. */
  ref?: RefObject<HalfSheetHandle | null>;
  /** Takes the place of opening the sheet; the host then does so through the ref. */
  onPress?: () => void;
  placeholder?: ReactNode;
  /** What the field is for; a screen reader says it before the value. */
  accessibilityLabel?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonLabelStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
};

/** The sheet of a button that may be opened by others too, and what a press on that button does. */
export const useFieldSheet = ({ ref, onPress }: Pick<PickerFieldProps, 'ref' | 'onPress'>) => {
  const ownSheet = useRef<HalfSheetHandle>(null);
  const sheet = ref ?? ownSheet;

  return { sheet, press: onPress ?? (() => sheet.current?.show()) };
};

type Props = Omit<PickerFieldProps, 'ref' | 'onPress'> & {
  label?: string;
  rightSide?: ReactNode;
  onPress: () => void;
};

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
    // A sheet that was closed at once must open again, and one that is open stays so.
    useThrottling={false}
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
