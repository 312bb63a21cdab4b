import { TextInput, View, type StyleProp, type ViewStyle } from 'react-native';

import { cardStyles, Icons, ProfileCard, SwitchRow } from '../../../components';
import { useErrorDelay } from '../../../hooks';
import { Theme } from '../../../theme';

const { darkCamel, green, silverSand } = Theme.palette.color;

type Props = {
  email: string;
  setEmail: (email: string) => void;
  isVisibleOnProfile: boolean;
  setIsVisibleOnProfile: (isVisible: boolean) => void;
  isVerifiedEmail: boolean;
  /** Offers the address that the device knows, which is right only for its owner. */
  enableAutoComplete: boolean;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

export const EmailCard = ({ email, isVerifiedEmail, enableAutoComplete, ...props }: Props) => {
  const { handleChange, handleBlur, isEligibleToShowError } = useErrorDelay(
    email,
    props.setEmail,
    undefined,
    true,
  );

  return (
    <ProfileCard
      icon={<Icons.Email />}
      title="Email"
      error={isEligibleToShowError && props.error}
      style={props.style}
      accessory={
        <View accessible role="img" aria-label={isVerifiedEmail ? 'Verified' : 'Not verified'}>
          <Icons.CheckFilled size={20} color={isVerifiedEmail ? green : silverSand} />
        </View>
      }
      band={
        <SwitchRow
          label="Visible on profile"
          value={props.isVisibleOnProfile}
          onChange={props.setIsVisibleOnProfile}
          disabled={!email}
        />
      }
    >
      <TextInput
        accessibilityLabel="Email address"
        placeholder="Email address"
        placeholderTextColor={darkCamel}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={enableAutoComplete ? 'email' : 'off'}
        returnKeyType="done"
        value={email}
        onChangeText={handleChange}
        onBlur={handleBlur}
        style={cardStyles.input}
      />
    </ProfileCard>
  );
};
