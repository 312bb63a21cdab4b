import { getErrorRecord, handleError } from '../../../errors';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { GroupChatAction, type PickedMedium } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { GroupChat } from '../../../types';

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

  const send = async (media: PickedMedium[]) => {
    const chat = await getChat();
    await dispatch(GroupChatAction.sendPhotos(chat.id, chat.s3FilesSubpath, media));
  };

  return (media: PickedMedium[]) => {
    send(media).catch((error: unknown) => dispatch(handleError(error, getErrorRecord(error)?.message)));
  };
};
