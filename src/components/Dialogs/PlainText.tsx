import { StyleSheet } from 'react-native';

import { Text } from '../Text';

/** A dialog's text in which neither markup nor links are looked for. */
export const PlainText = ({ text }: { text: string }) => (
  <Text variant="default" text={text} style={styles.text} />
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
