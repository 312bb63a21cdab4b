import { StyleSheet } from 'react-native';

import { BaseButton, InputContainer, Text, type InputContainerProps } from '../../../../components';
import { Theme } from '../../../../theme';

type Props = Omit<
  InputContainerProps,
  'gapStyle' | 'prefixIcon' | 'icon' | 'extraContent' | 'clearIconSize'
> & {
  onLabelPress?: () => void;
};

/** The shared frame, with a calling code at its left that can be pressed. */
export const PhoneInputContainer = ({ label, labelStyle, onLabelPress, ...frame }: Props) => (
  <InputContainer
    {...frame}
    prefixIcon={
      <BaseButton.TouchableOpacity
        accessibilityLabel={`Country code ${label?.trim()}`}
        hitSlop={Theme.spacing(1.75)}
        onPress={onLabelPress}
        style={styles.code}
      >
        <Text style={[styles.label, labelStyle]}>{label}</Text>
      </BaseButton.TouchableOpacity>
    }
  />
);

const styles = StyleSheet.create({
  code: {
    marginRight: Theme.spacing(1.5),
    paddingRight: Theme.spacing(1),
    borderRightWidth: 1,
    borderRightColor: Theme.palette.color.lightGrey,
  },
  label: {
    ...Theme.fontsPresets.SemiBold,
    fontSize: 16,
    lineHeight: 24,
    color: Theme.palette.color.lightBrown,
  },
});
