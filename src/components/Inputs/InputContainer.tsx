import type { ReactNode } from 'react';
import {
  Platform,
  StyleSheet,
  View,
  type DimensionValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { LiveText, Text } from '../Text';

const { color } = Theme.palette;

type FieldState = {
  value?: string;
  /** The user has changed the field. */
  isDirty?: boolean;
  /** A text shows under the field; true only colours the border. */
  error?: string | boolean;
  /** Holds errors back until `isEligibleToShowError`. */
  shouldShowErrorAfterDelay?: boolean;
  isEligibleToShowError?: boolean;
};

export type InputContainerProps = FieldState & {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** The space after the label. */
  gapStyle?: StyleProp<ViewStyle>;
  prefixIcon?: ReactNode;
  children?: ReactNode;
  /** Stands at the right end, in place of the clear button. */
  icon?: ReactNode;
  handleClear?: () => void;
  isFocused?: boolean;
  alwaysShowClearIcon?: boolean;
  clearButtonStyles?: StyleProp<ViewStyle>;
  clearButtonStrokeColor?: string;
  clearIconSize?: number;
  multiline?: boolean;
  /** Shown under the row, within the same border. */
  extraContent?: ReactNode;
  extraContentContainerStyle?: StyleProp<ViewStyle>;
  borderStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  width?: DimensionValue;
  errorStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
};

const mayShowError = ({ shouldShowErrorAfterDelay, isEligibleToShowError }: FieldState) =>
  !shouldShowErrorAfterDelay || Boolean(isEligibleToShowError);

const borderColorOf = (state: FieldState) => {
  if (!state.isDirty) return color.transparent;
  if (state.error) return mayShowError(state) ? color.red : color.transparent;
  return state.value ? color.blue : color.transparent;
};

// A mouse would take the focus from the field, and with it this button, before the press ends.
const leavesFocusAlone = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/** The frame that all fields share. */
export const InputContainer = (props: InputContainerProps) => {
  const { label, icon, value, error, handleClear, clearIconSize = 12 } = props;
  const canClear = !icon && !!value && !!handleClear && (props.isFocused || props.alwaysShowClearIcon);
  return (
    <View style={{ width: props.width }}>
      <View style={[styles.box, { borderColor: borderColorOf(props) }, props.borderStyle]}>
        <View style={[styles.row, props.multiline && styles.severalLines, props.containerStyle]}>
          {!!label && (
            <>
              <Text style={[styles.label, props.labelStyle]}>{label}</Text>
              <View style={[styles.gap, props.gapStyle]} />
            </>
          )}
          {props.prefixIcon}
          {props.children}
          {icon && <View style={styles.icon}>{icon}</View>}
          {canClear && (
            <BaseButton.TouchableOpacity
              {...leavesFocusAlone}
              accessibilityLabel="Clear"
              // It goes with the field's focus, and would drop the keyboard's on the way to the next field.
              focusable={!!props.alwaysShowClearIcon}
              hitSlop={14}
              onPress={handleClear}
              style={[
                styles.clear,
                props.multiline && Platform.OS === 'android' && styles.clearOfSeveralLines,
                props.clearButtonStyles,
              ]}
            >
              <Icons.Close
                width={clearIconSize}
                height={clearIconSize}
                strokeWidth={3}
                stroke={props.clearButtonStrokeColor ?? color.white}
              />
            </BaseButton.TouchableOpacity>
          )}
        </View>
        {props.extraContent && <View style={props.extraContentContainerStyle}>{props.extraContent}</View>}
      </View>
      {typeof error === 'string' && error !== '' && mayShowError(props) && (
        <LiveText text={error} style={[styles.error, props.errorStyle]} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderStyle: 'solid', borderRadius: 15, backgroundColor: color.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 58,
    paddingHorizontal: Theme.spacing(2.5),
  },
  // A single line needs the room for large type.
  severalLines: { paddingVertical: Theme.spacing(2) },
  label: {
    ...Theme.fontsPresets.SemiBold,
    flexShrink: 0,
    fontSize: 14,
    lineHeight: 24,
    color: color.lightBrown,
  },
  gap: { minWidth: Theme.spacing(2) },
  icon: { marginLeft: Theme.spacing(1) },
  clear: {
    marginLeft: Theme.spacing(1),
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: color.silverSand,
  },
  clearOfSeveralLines: { top: 6 },
  error: {
    ...Theme.fontsPresets.Medium,
    fontSize: 16,
    lineHeight: 20,
    color: color.red,
    textAlign: 'center',
    marginTop: 5,
    marginHorizontal: Theme.spacing(2),
  },
});
