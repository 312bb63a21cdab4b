import { StyleSheet, View } from 'react-native';

import { Text, TextLine } from '../../../components';
import type { TextItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { cardStyles } from './cardStyles';
import { SentTime } from './SentTime';

/** A staff post at a glance. */
export const ContextMenuAdminChatCardPreview = ({ data }: { data: TextItem }) => (
  <View style={styles.box}>
    <View style={cardStyles.header}>
      <Text variant="smallBold" color="lightOrange" numberOfLines={1} style={styles.name}>
        {data.sender?.familyName}
      </Text>
      <SentTime sentAt={data.sentAt} />
    </View>
    <TextLine.Html text={data.text ?? ''} numberOfLines={3} selectable={false} ownDirection />
  </View>
);

const styles = StyleSheet.create({
  box: {
    padding: Theme.spacing(1.25),
    borderRadius: Theme.spacing(1.25),
    backgroundColor: Theme.palette.color.darkCream,
  },
  name: { flexShrink: 1 },
});
