import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { EHTMLTag } from '../../constants';
import { Theme } from '../../theme';
import { TextLine } from '../TextLine';

const { vibrantBrown } = Theme.palette.color;

type Props = {
  /** May carry the display markup. */
  label: string;
  containerStyle?: StyleProp<ViewStyle>;
  containerTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const PresetBadge = ({ label, containerStyle, containerTextStyle, textStyle }: Props) => {
  const style = [styles.text, textStyle];
  return (
    <View style={[styles.pill, containerStyle]}>
      <TextLine.Html
        text={label}
        containerTextStyle={containerTextStyle}
        styleMap={{ [EHTMLTag.PLAIN]: style, [EHTMLTag.UNDERLINED]: style, [EHTMLTag.HIGHLIGHTED]: style }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  pill: { borderWidth: 1, borderColor: vibrantBrown, borderRadius: 5 },
  text: { ...Theme.fontsPresets.SemiBold, fontSize: 16, color: vibrantBrown, textAlign: 'center' },
});
