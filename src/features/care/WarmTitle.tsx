import { StyleSheet } from 'react-native';

import { GradientText } from '../../components';
import { Theme } from '../../theme';

const { lightOrange, warmOrange } = Theme.palette.color;

export const WarmTitle = ({ text }: { text: string }) => (
  <GradientText
    accessibilityRole="header"
    numberOfLines={2}
    colors={[lightOrange, warmOrange]}
    start={{ x: 0, y: 0 }}
    end={{ x: 0, y: 1 }}
    style={styles.title}
  >
    {text}
  </GradientText>
);

const styles = StyleSheet.create({ title: { ...Theme.typography.header2, textAlign: 'center' } });
