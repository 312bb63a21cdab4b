import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '../../../components';
import { Theme } from '../../../theme';

export type TagProps = { text: string; style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

export const Tag = ({ text, style, textStyle }: TagProps) => (
  <View style={[styles.chip, style]}>
    <Text variant="extraSmall" numberOfLines={1} style={[styles.text, textStyle]} text={text} />
  </View>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 24,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: Theme.spacing(1),
    borderRadius: 12,
    backgroundColor: Theme.palette.color.buff,
  },
  text: { lineHeight: 16, textAlign: 'center' },
});
