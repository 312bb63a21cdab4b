import { View } from 'react-native';

import {
  ContextMenuItem,
  ContextMenuReactionsSurface,
  Dialogs,
  useOpenOverlay,
  type ContextMenuEntry,
  type DialogControl,
} from '../../../components';
import { useAppDispatch, useAppSelector } from '../../../store';
import { isPendingItem, type TextItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { cardStyles } from './cardStyles';
import { DefaultChatCardMessage } from './DefaultChatCardMessage';
import { getSendingMember } from './getSendingMember';
import { getTextEntries, getTextParams, getTranslationEntries } from './postMenu';
import { PostReactions } from './PostReactions';
import { ReadByLabel } from './ReadByLabel';
import { SenderAvatar } from './SenderAvatar';

type EditProps = DialogControl & { groupChatId: number; groupChatPostId: number; data: TextItem };

/** Edits a post as it was written, whatever language it is shown in. */
const EditPost = ({ data, ...dialog }: EditProps) => (
  <Dialogs.EditPost {...dialog} data={{ text: data.original }}>
    <DefaultChatCardMessage data={data} truncateMessage />
  </Dialogs.EditPost>
);

/** A text post. */
export const DefaultChatCard = ({ data }: { data: TextItem }) => {
  const { id, chatId = 0, sender, text, emojiReactions = [] } = data;
  const postId = Number(id);
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const openOverlay = useOpenOverlay();
  const post = { groupChatId: chatId, groupChatPostId: postId };
  const isOwn = sender?.id === selfId;
  const isPending = isPendingItem(data);

  const ownEntries: ContextMenuEntry[] = [
    { key: 'edit', text: 'Edit', onPress: () => openOverlay(EditPost, { ...post, data }) },
    { key: 'delete', text: 'Delete', onPress: () => openOverlay(Dialogs.DeletePost, post) },
  ];
  const report: ContextMenuEntry = {
    key: 'report-post',
    text: 'Report...',
    onPress: () => openOverlay(Dialogs.ReportPost, post),
  };
  // Nothing else can be done before the backend knows the post.
  const items = isPending
    ? getTextEntries(dispatch)
    : [
        ...getTextEntries(dispatch),
        ...(isOwn ? ownEntries : []),
        ...getTranslationEntries(dispatch, data),
        ...(isOwn ? [] : [report]),
      ];

  return (
    <View style={cardStyles.row}>
      <SenderAvatar sender={sender} familyMember={getSendingMember(data)} />
      <View style={cardStyles.column}>
        <ContextMenuItem
          items={items}
          author={sender?.familyName}
          actionParams={getTextParams(text, true)}
          blurredViewComponent={
            <>
              {!isPending && (
                <ContextMenuReactionsSurface
                  reactions={emojiReactions}
                  groupChatId={chatId}
                  postId={postId}
                />
              )}
              <DefaultChatCardMessage data={data} truncateMessage />
            </>
          }
        >
          <DefaultChatCardMessage data={data} />
        </ContextMenuItem>
        {isOwn && <ReadByLabel chatId={chatId} postId={id} />}
        <PostReactions reactions={emojiReactions} groupChatId={chatId} postId={postId} />
      </View>
    </View>
  );
};
