import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { GradientView } from '../Gradient';
import { Text } from '../Text';

const { camel } = Theme.palette.color;

type Props = {
  text: string;
  /** Fills the badge from the top down. */
  backgroundColors?: readonly [string, string, ...string[]];
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const TextBadge = ({ text, backgroundColors, containerStyle, textStyle }: Props) => {
  const style = [styles.box, containerStyle];
  const label = (
    <Text weight="Bold" color="darkBrown" style={textStyle}>
      {text}
    </Text>
  );
  return backgroundColors ? (
    <GradientView colors={backgroundColors} start={{ x: 0, y: 0 }} end={{ x: 0, y: 1 }} style={style}>
      {label}
    </GradientView>
  ) : (
    <View style={style}>{label}</View>
  );
};

const styles = StyleSheet.create({ box: { borderRadius: 6, backgroundColor: camel } });
