import type { StyleProp, TextStyle } from 'react-native';

import { Text } from '../../components';

export const StepHeading = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <Text accessibilityRole="header" variant="header2" color="darkBrown" style={style}>
    {text}
  </Text>
);
