import { handleError } from '../../../errors';
import { useAppDispatch, useParameterizedSelector, type AppThunk } from '../../../store';
import { GroupChatAction, type PickedMedium } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { GroupChat } from '../../../types';
import { toastMs } from '../../../utils';
import { sendMedia } from '../sendMedia';

/** Creates a chat that exists only once somebody has written in it. */
export type CreateGroupChat = () => Promise<Pick<GroupChat, 'id' | 's3FilesSubpath'> | undefined>;

/** Gives the chat that media go to, which is created first when there is none yet. */
export const useChatToSendTo = (chatId: number | undefined, createGroupChatCB?: CreateGroupChat) => {
  const storedChat = useParameterizedSelector(select.groupChats.normalizedById, chatId);

  return async () => {
    const chat = chatId ? storedChat : await createGroupChatCB?.();
    if (!chat) throw new Error('There is no chat to send to');

    return chat;
  };
};

/** Sends picked photos and videos into the chat. */
export const useSendPhotos = (chatId: number | undefined, createGroupChatCB?: CreateGroupChat) => {
  const dispatch = useAppDispatch();
  const getChat = useChatToSendTo(chatId, createGroupChatCB);

  const send =
    (media: PickedMedium[]): AppThunk<Promise<void>> =>
    async (_dispatch, getState) => {
      const sender = select.selfUser.id(getState());

      try {
        const chat = await getChat();
        const paths = media.map(({ path }) => path);
        const sending = GroupChatAction.sendPhotos(chat.id, chat.s3FilesSubpath, media);
        await dispatch(sendMedia(chat.id, paths, sending));
      } catch (error) {
        if (select.selfUser.id(getState()) !== sender) return;
        // It fails for want of a chat, and the phone keeps no other copy of what its camera has just taken.
        const retry = () => dispatch(send(media));
        await dispatch(handleError(error, undefined, {}, true, retry, true, 'Retry', toastMs.untilDismissed));
      }
    };

  return (media: PickedMedium[]) => dispatch(send(media));
};
