import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { Text } from '../Text';

type Props = {
  color?: string;
  thickness?: number;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

export const Separator = ({
  color = Theme.palette.color.lightCamel,
  thickness = 1,
  label,
  labelStyle,
  style,
}: Props) => {
  const line = <View style={[styles.line, { height: thickness, backgroundColor: color }]} />;
  return (
    <View style={[styles.row, style]}>
      {line}
      {!!label && <Text style={[styles.label, labelStyle]}>{label}</Text>}
      {line}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 10 },
  line: { flex: 1 },
  label: {
    ...Theme.fontsPresets.SemiBold,
    fontSize: 16,
    lineHeight: 20,
    color: Theme.palette.color.darkBrown,
    marginHorizontal: 20,
  },
});
