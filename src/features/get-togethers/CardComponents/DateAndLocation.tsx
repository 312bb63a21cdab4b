import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../../../components';
import { formatEventDateLine, type ResolvedAvailability } from '../../../store/model';
import type { PaletteColor, TypographyVariant } from '../../../theme';

type Props = {
  /** A preview has no date until one is chosen. */
  data: Pick<ResolvedAvailability, 'slotStartTime' | 'slotEndTime' | 'location'> & {
    slotDate?: string | null;
  };
  style?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  textVariant?: TypographyVariant;
  textColor?: PaletteColor;
};

export const DateAndLocation = ({
  data,
  style,
  numberOfLines,
  textVariant = 'smallBold',
  textColor = 'darkBrown',
}: Props) => {
  const look = { variant: textVariant, color: textColor, numberOfLines };
  const { slotDate } = data;

  return (
    <View style={style}>
      {!!slotDate && <Text {...look} text={formatEventDateLine({ ...data, slotDate })} />}
      {!!data.location && <Text {...look} text={data.location} />}
    </View>
  );
};
