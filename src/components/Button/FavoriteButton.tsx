/*
 * Draws a star that is filled for a favourite and outlined otherwise, with an optional word beside
 * it. The state belongs to the caller: a press calls `onToggle` without a value, and the star
 * follows when `isFavorite` changes.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { toggled } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

const { lightOrange } = Theme.palette.color;

type Props = {
  isFavorite?: boolean;
  onToggle?: () => void;
  showText?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  iconWidth?: number;
  iconHeight?: number;
};

/**
 * The accessibility label stays "Favorite" in both states, since the state itself is passed
 * through `toggled`. The visible word does change, to "Favorited".
 */
export const FavoriteButton = ({
  isFavorite = false,
  onToggle,
  showText,
  style,
  labelStyle,
  iconWidth = 25,
  iconHeight = 24,
}: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel="Favorite"
    {...toggled(isFavorite)}
    onPress={onToggle}
    style={[styles.row, style]}
  >
    <Icons.Star
      width={iconWidth}
      height={iconHeight}
      stroke={lightOrange}
      strokeWidth={2}
      fill={isFavorite ? lightOrange : 'none'}
    />
    {showText && <Text style={[styles.label, labelStyle]}>{isFavorite ? 'Favorited' : 'Favorite'}</Text>}
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { ...Theme.fontsPresets.Bold, fontSize: 14, color: lightOrange, marginLeft: 7 },
});
