import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { TextLine } from '../TextLine';

export const Description = ({ text }: { text: string }) => (
  <View style={styles.box}>
    <TextLine.Html text={text} anchors="addressed" ownDirection linkTextEnabled baseStyle={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    paddingVertical: Theme.spacing(1.25),
    paddingHorizontal: Theme.spacing(1.5),
    borderRadius: Theme.spacing(1.5),
    backgroundColor: Theme.palette.color.lightBuff,
  },
  text: { fontSize: 15, lineHeight: 20 },
});
