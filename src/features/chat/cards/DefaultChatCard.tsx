import { useState } from 'react';
import { View } from 'react-native';

import {
  ContextMenuItem,
  ContextMenuReactionsSurface,
  Dialogs,
  type ContextMenuEntry,
} from '../../../components';
import { useAppDispatch, useAppSelector } from '../../../store';
import { isPendingItem, type TextItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { cardStyles } from './cardStyles';
import { DefaultChatCardMessage } from './DefaultChatCardMessage';
import { EditPost } from './EditPost';
import { getSendingMember } from './getSendingMember';
import { OnceVisible } from './OnceVisible';
import { getTextEntries, getTextParams, getTranslationEntries } from './postMenu';
import { PostReactions } from './PostReactions';
import { ReadByLabel } from './ReadByLabel';
import { SenderAvatar } from './SenderAvatar';

type DialogName = 'edit' | 'delete' | 'report';

/** A text post. */
export const DefaultChatCard = ({ data }: { data: TextItem }) => {
  const { id, chatId = 0, sender, emojiReactions = [] } = data;
  const postId = Number(id);
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const [openDialog, setOpenDialog] = useState<DialogName>();
  const isOwn = sender?.id === selfId;
  const isPending = isPendingItem(data);

  const ownEntries: ContextMenuEntry[] = [
    { key: 'edit', text: 'Edit', onPress: () => setOpenDialog('edit') },
    { key: 'delete', text: 'Delete', onPress: () => setOpenDialog('delete') },
  ];
  const report: ContextMenuEntry = {
    key: 'report-post',
    text: 'Report...',
    onPress: () => setOpenDialog('report'),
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

  const dialogProps = (name: DialogName) => ({
    showDialog: openDialog === name,
    dismissDialog: () => setOpenDialog(undefined),
    groupChatId: chatId,
    groupChatPostId: postId,
  });

  return (
    <View style={cardStyles.row}>
      <SenderAvatar sender={sender} familyMember={getSendingMember(data)} />
      <View style={cardStyles.column}>
        <ContextMenuItem
          items={items}
          actionParams={getTextParams(data)}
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
      {openDialog === 'edit' && <EditPost {...dialogProps('edit')} data={data} />}
      <OnceVisible isVisible={openDialog === 'delete'}>
        <Dialogs.DeletePost {...dialogProps('delete')} />
      </OnceVisible>
      <OnceVisible isVisible={openDialog === 'report'}>
        <Dialogs.ReportPost {...dialogProps('report')} />
      </OnceVisible>
    </View>
  );
};
