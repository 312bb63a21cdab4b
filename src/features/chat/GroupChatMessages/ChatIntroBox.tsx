import { StyleSheet, View } from 'react-native';

import { Text, TextLine } from '../../../components';
import type { ScreenItem } from '../../../store/model';
import { Theme } from '../../../theme';

/** What a community's chat is for; stands above its first post. */
export const ChatIntroBox = ({ data }: { data: ScreenItem }) => (
  <View style={styles.box}>
    <Text variant="smallBold">Description</Text>
    <TextLine.Html text={String(data.extraData?.intro ?? '')} linkTextEnabled />
  </View>
);

const { cream, darkCream } = Theme.palette.color;

const styles = StyleSheet.create({
  box: {
    gap: Theme.spacing(0.75),
    marginHorizontal: Theme.spacing(2.5),
    marginVertical: Theme.spacing(1),
    padding: Theme.spacing(2),
    borderWidth: 1,
    borderColor: cream,
    borderRadius: Theme.spacing(1.5),
    backgroundColor: darkCream,
  },
});
