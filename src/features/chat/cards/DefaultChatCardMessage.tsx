import { StyleSheet, View } from 'react-native';

import { TextLine } from '../../../components';
import { isPendingItem, type TextItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { ChatItemType } from '../../../types';
import { getSendingMember } from './getSendingMember';
import { SenderLine } from './SenderLine';

type Props = { data: TextItem; truncateMessage?: boolean };

/** The words of a post and who wrote them; also what its menu and the edit dialog show of it. */
export const DefaultChatCardMessage = ({ data, truncateMessage }: Props) => {
  const { sender, sentAt, text } = data;

  return (
    <View style={[styles.block, truncateMessage && styles.preview]}>
      <SenderLine
        sender={sender}
        familyMember={getSendingMember(data)}
        sentAt={sentAt}
        isPending={isPendingItem(data)}
        familyNameOnly={data.type === ChatItemType.ADMIN_TEXT}
      />
      {!!text && (
        <TextLine.Html
          text={text}
          baseStyle={styles.text}
          numberOfLines={truncateMessage ? 3 : undefined}
          selectable={false}
          linkTextEnabled
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: {
    backgroundColor: Theme.palette.color.lightBuff,
    borderRadius: Theme.spacing(1.25),
  },
  preview: { padding: Theme.spacing(1.25) },
  text: Theme.typography.default,
});
