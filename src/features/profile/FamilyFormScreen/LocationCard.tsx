import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';

import {
  cardStyles,
  GenericPill,
  Icons,
  MaxFontScale,
  ProfileCard,
  Separator,
  Text,
} from '../../../components';
import { NumberConstant } from '../../../constants';
import { Theme } from '../../../theme';
import type { ExactLocation, Location } from './familyForm';

enum ELocationMode {
  EXACT = 'Exact',
  APPROXIMATE = 'Approximate',
}

const exact = { id: ELocationMode.EXACT, val: ELocationMode.EXACT };
const approximate = { id: ELocationMode.APPROXIMATE, val: ELocationMode.APPROXIMATE };

const modeOf = (location: Location) => (typeof location === 'string' ? approximate : exact);

const { ADDRESS_L_MAX, FREE_TEXT_L_MAX } = NumberConstant;

const addressParts = [
  { part: 'street', label: 'Street Address', placeholder: '123 Pine St', maxLength: ADDRESS_L_MAX },
  { part: 'city', label: 'City', placeholder: 'Anytown', maxLength: ADDRESS_L_MAX },
  { part: 'zip', label: 'Zip', placeholder: '12345', maxLength: 5 },
] as const;

const Input = (props: TextInputProps) => (
  <TextInput
    placeholderTextColor={Theme.palette.color.darkCamel}
    returnKeyType="done"
    submitBehavior="blurAndSubmit"
    style={cardStyles.input}
    {...props}
  />
);

type Props = {
  location: Location;
  setLocation: (location: Location) => void;
  setPart: (part: keyof ExactLocation, text: string) => void;
  /** Goes from the one kind of location to the other. */
  switchKind: () => void;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

export const LocationCard = ({ location, setLocation, setPart, switchKind, error, style }: Props) => (
  <ProfileCard
    icon={<Icons.MapPin />}
    title="Location"
    error={error}
    style={style}
    accessory={
      <View style={styles.mode}>
        <MaxFontScale value={1.05}>
          <GenericPill
            accessibilityLabel="Kind of location"
            options={[exact, approximate]}
            selectedOption={modeOf(location)}
            setSelectedOption={mode => {
              // Whoever taps the one that is ticked means to keep what they typed.
              if (mode !== modeOf(location)) switchKind();
            }}
            showsCheck
            inverseDirectionRemainingSpace={100}
            pillContentStyle={styles.pill}
            pillDropDownStyle={styles.menu}
          />
        </MaxFontScale>
      </View>
    }
  >
    <Separator style={styles.separator} />
    {typeof location === 'string' ? (
      <Input
        accessibilityLabel="Approximate location"
        placeholder="Cross street, neighborhood, or landmark"
        multiline
        numberOfLines={2}
        maxLength={FREE_TEXT_L_MAX}
        value={location}
        onChangeText={setLocation}
      />
    ) : (
      addressParts.map(({ part, label, ...input }) => (
        <View key={part} style={styles.part}>
          <Text variant="smallEmphasized" color="lightBrown" text={label} />
          <Input
            {...input}
            accessibilityLabel={label}
            value={location[part]}
            onChangeText={text => setPart(part, text)}
          />
        </View>
      ))
    )}
  </ProfileCard>
);

const styles = StyleSheet.create({
  mode: { width: 135, marginVertical: -Theme.spacing(1.25) },
  pill: { justifyContent: 'flex-end' },
  menu: { width: 190, marginLeft: -40 },
  separator: { marginVertical: 0 },
  part: { gap: Theme.spacing(0.5) },
});
