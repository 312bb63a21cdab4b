import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { BaseButton, Text, TextInput, type TextInputProps } from '../../../../components';
import { Theme } from '../../../../theme';
import { PhoneUtil } from '../../../../utils';

type Props = TextInputProps & { onLabelPress?: () => void };

/** The kit's field, with a calling code at its left that can be pressed, unless the number brings its own. */
const PhoneInputContainer = ({ label, labelStyle, onLabelPress, ...input }: Props) => (
  <TextInput
    {...input}
    prefixIcon={
      !PhoneUtil.isInternational(input.value) && (
        <BaseButton.TouchableOpacity
          accessibilityLabel={`Country code ${label?.trim()}`}
          hitSlop={Theme.spacing(1.75)}
          onPress={onLabelPress}
          style={styles.code}
        >
          <Text style={[styles.label, labelStyle]}>{label}</Text>
        </BaseButton.TouchableOpacity>
      )
    }
  />
);

export const PhoneInput = memo(function PhoneInput({ label = '+1', inputStyle, ...input }: Props) {
  return (
    <PhoneInputContainer
      label={label}
      textContentType="telephoneNumber"
      autoComplete="tel-national"
      inputStyle={[styles.number, inputStyle]}
      {...input}
    />
  );
});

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
  number: { fontSize: 16 },
});
