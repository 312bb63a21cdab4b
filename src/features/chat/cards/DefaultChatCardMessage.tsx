import { StyleSheet, View } from 'react-native';

import { Text, TextLine } from '../../../components';
import { isPendingItem, type TextItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { ChatItemType } from '../../../types';
import { getSendingMember } from './getSendingMember';
import { SenderLine } from './SenderLine';

type Props = { data: TextItem; truncateMessage?: boolean };

/** The words of a post and who wrote them; also what its menu and the edit dialog show of it. */
export const DefaultChatCardMessage = ({ data, truncateMessage }: Props) => {
  const { sender, sentAt, text } = data;
  const byAdmin = data.type === ChatItemType.ADMIN_TEXT;
  const numberOfLines = truncateMessage ? 3 : undefined;

  return (
    <View style={[styles.block, truncateMessage && styles.preview]}>
      <SenderLine
        sender={sender}
        familyMember={getSendingMember(data)}
        sentAt={sentAt}
        isPending={isPendingItem(data)}
        familyNameOnly={byAdmin}
      />
      {/* Never as markup: a family could show one address and open another. */}
      {!!text && !byAdmin && (
        <TextLine.Link>
          <Text variant="default" numberOfLines={numberOfLines} selectable={false} ownDirection>
            {text}
          </Text>
        </TextLine.Link>
      )}
      {!!text && byAdmin && (
        <TextLine.Html
          text={text}
          baseStyle={styles.text}
          numberOfLines={numberOfLines}
          selectable={false}
          ownDirection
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
