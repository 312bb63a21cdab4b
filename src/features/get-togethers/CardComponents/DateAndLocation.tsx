import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../../../components';
import { formatEventDateLine, type ResolvedAvailability } from '../../../store/model';
import type { PaletteColor, TypographyVariant } from '../../../theme';

type Props = {
  data: ResolvedAvailability;
  style?: StyleProp<ViewStyle>;
  /** Of the location; a date that lost its end would mislead. */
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
  const look = { variant: textVariant, color: textColor };

  return (
    <View style={style}>
      {/* A preview has no date until one is chosen. */}
      {!!data.slotDate && <Text {...look} text={formatEventDateLine(data)} />}
      {!!data.location && <Text {...look} ownDirection numberOfLines={numberOfLines} text={data.location} />}
    </View>
  );
};
