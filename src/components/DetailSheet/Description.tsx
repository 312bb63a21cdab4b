import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';

import { Theme } from '../../theme';
import { TextLine } from '../TextLine';

/** The part of a sheet that gives way, and scrolls, when the sheet has reached its height. */
export const Description = ({ text }: { text: string }) => (
  <ScrollView style={styles.box} contentContainerStyle={styles.content}>
    <TextLine.Html text={text} linkTextEnabled baseStyle={styles.text} />
  </ScrollView>
);

const styles = StyleSheet.create({
  box: { flexGrow: 0, borderRadius: Theme.spacing(1.5), backgroundColor: Theme.palette.color.lightBuff },
  content: { paddingVertical: Theme.spacing(1.25), paddingHorizontal: Theme.spacing(1.5) },
  text: { fontSize: 15, lineHeight: 20 },
});
