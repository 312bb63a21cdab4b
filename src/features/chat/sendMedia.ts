import { EPostType } from '../../constants';
import { goneRecord, handleError, showError } from '../../errors';
import { HalfSheetsManager, latestTap, openChat, screenOfChat, type ChatScreen } from '../../routing';
import type { AppThunk } from '../../store';
import { GroupChatAction, PendingMessageAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { toastMs } from '../../utils';

export const notSent = {
  id: 'app.error.default_messaging',
  defaultMessage: 'Oops, your message could not be sent! Please try again.',
};

/** For a press on the toast of something that was not sent. The chat may be gone, or this family no longer in it. */
export const returnToChat = async (screen: ChatScreen | undefined) => {
  if (!screen) return showError(goneRecord('chat').message);
  latestTap.set(screen);
  await HalfSheetsManager.hideAll();
  if (latestTap.is(screen)) openChat(screen);
};

/**
 * Sends what lies at these paths of the device. What fails waits in its chat to be sent again, and one toast for all of
 * it leads there.
 */
export const sendMedia =
  (chatId: number, paths: readonly string[], sending: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isUnsent = () =>
      select.pendingMessages
        .byGroupChatId(getState(), chatId)
        .some(
          ({ failedToSend, localPhoto, localFile }) =>
            failedToSend && paths.includes(localPhoto ?? localFile ?? ''),
        );
    const goThere = () => {
      const chat = select.groupChats.byId(getState(), chatId);

      return returnToChat(chat ? screenOfChat(chat, select.selfUser.id(getState())) : undefined);
    };

    try {
      await dispatch(sending);
    } catch (error) {
      const stay = { msInView: toastMs.long, isNeeded: isUnsent };
      await dispatch(handleError(error, notSent, {}, true, goThere, false, undefined, stay));
    }
  };

/** A new message takes the place of the failed one. */
export const sendAgain =
  (chatId: number, messageId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const chat = select.groupChats.normalizedById(getState(), chatId);
    const failed = select.pendingMessages
      .byGroupChatId(getState(), chatId)
      .find(({ id }) => id === messageId);
    if (!chat || !failed) return;

    const { localFile, localFileName = '', fileName } = failed;
    const { localPhoto = '', localPhotoWidth: width = 0, localPhotoHeight: height = 0 } = failed;
    const type = failed.type === EPostType.VIDEO ? EPostType.VIDEO : EPostType.PHOTO;
    const sending = localFile
      ? GroupChatAction.sendFile(chatId, chat.s3FilesSubpath, localFile, localFileName, fileName)
      : GroupChatAction.sendPhotos(chatId, chat.s3FilesSubpath, [
          { path: localPhoto, width, height, type, fileName },
        ]);

    dispatch(PendingMessageAction.groupChatRemoveMessage(messageId));
    await dispatch(sendMedia(chatId, [localFile ?? localPhoto], sending));
  };
