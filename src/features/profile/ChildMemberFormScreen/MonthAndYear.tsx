import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { DateInput, Icons, ProfileCard, Text } from '../../../components';
import { useErrorDelay } from '../../../hooks';
import { Theme } from '../../../theme';

const TITLE = 'Month & year of birth (required)';

type Props = {
  value: string;
  onChange: (month: string) => void;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

export const MonthAndYear = ({ value, onChange, error, style }: Props) => {
  const { handleChange, handleBlur, isEligibleToShowError } = useErrorDelay(value, onChange, undefined, true);
  const message = isEligibleToShowError && error;

  return (
    <ProfileCard icon={<Icons.Cake />} title={TITLE} error={message} style={style}>
      <Text variant="smallMedium" color="lightBrown" text="Child’s age is shown on their profile" />
      <DateInput
        accessibilityLabel={TITLE}
        placeholder="MM/YYYY"
        mask="MM/YYYY"
        value={value}
        borderStyle={[styles.field, !!message && styles.wrong]}
        isDirty={!!value}
        handleChange={handleChange}
        onBlur={handleBlur}
      />
    </ProfileCard>
  );
};

const { lightBuff, red } = Theme.palette.color;

const styles = StyleSheet.create({ field: { backgroundColor: lightBuff }, wrong: { borderColor: red } });
