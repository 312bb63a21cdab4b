import { StyleSheet } from 'react-native';

import { Text } from '../../../components';
import { Theme } from '../../../theme';

export const FieldNote = ({ text }: { text: string }) => (
  <Text variant="smallMedium" color="lightBrown" style={styles.note}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ note: { flexShrink: 1, marginLeft: Theme.spacing(1), lineHeight: 18 } });
