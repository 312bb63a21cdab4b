import { handleError } from '../../errors';
import type { AppThunk } from '../../store';
import { GroupChatAction } from '../../store/actions';
import type { ResolvedEmojiReaction } from '../../store/model';
import { select } from '../../store/selectors';
import { toastMs } from '../../utils';

/** Gives a post the household's reaction, or takes that back when it is the household's `own` already. */
export const reactToPost =
  (chatId: number, postId: number, emoji: string, own?: ResolvedEmojiReaction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isTakenBack = own?.text === emoji;

    /** News of the post may show that only the answer was lost. */
    const hasFailed = () => {
      const post = select.message.chatItemsById(getState(), chatId).find(({ id }) => id === postId);
      if (!post || !('emojiReactions' in post)) return false;
      const selfId = select.selfUser.id(getState());
      const isThere = post.emojiReactions?.some(
        ({ text, fromUser }) => text === emoji && fromUser?.id === selfId,
      );

      return !!isThere === isTakenBack;
    };

    try {
      await dispatch(
        isTakenBack
          ? GroupChatAction.removePostReaction(chatId, postId, own)
          : GroupChatAction.sendPostReaction(chatId, postId, emoji),
      );
    } catch (error) {
      const message = `Your ${emoji} could not be ${isTakenBack ? 'taken back' : 'sent'}. Please try again.`;
      // It may come long after the press, and somebody may wait for this answer.
      const stay = { msInView: toastMs.long, isNeeded: hasFailed };
      await dispatch(handleError(error, message, {}, true, null, false, undefined, stay));
    }
  };
