import { getErrorStatus } from '../../errors';
import { BackendService } from '../../services';
import type { GroupChat, MembershipEnvelope } from '../../types';
import { batch } from '../batch';
import { normalizeGroupChat } from '../model';
import { select } from '../selectors';
import { groupChatSlice } from '../slices';
import type { AppThunk } from '../types';
import { ask, type Asked } from './ask';
import { fetchList } from './fetchList';
import { GroupChatMembershipAction } from './GroupChatMembershipAction';
import { MinimalUserAction } from './MinimalUserAction';
import { inBackground, reportQuietly } from './reportQuietly';
import { storeChats } from './storeChats';
import { UserAction } from './UserAction';

export type ChatReply = Asked<Omit<MembershipEnvelope, '_nsVersion'> & { _nsVersion?: number }>;

/** Stores the chat of an answer; `adapt` may add what only this device knows. */
export const storeChat =
  (reply: ChatReply, adapt: (chat: GroupChat) => GroupChat = chat => chat): AppThunk =>
  dispatch => {
    batch(() => {
      dispatch(MinimalUserAction.setMinimalUsers(reply.minimalUsers));
      dispatch(
        groupChatSlice.actions.updateGroupChat(
          { data: adapt(normalizeGroupChat(reply)) },
          reply.before.groupChats,
        ),
      );
    });
  };

export const fetchChats = (applyToolCutoff: boolean) =>
  fetchList(
    'gcNsVersion',
    () => BackendService.getGroupChats(applyToolCutoff),
    (records, dispatch, before) => storeChats(records, before).forEach(action => dispatch(action)),
  );

/** Brings the list up to date after a chat has come or gone. */
export const refreshChats = inBackground(() => fetchChats(true));

/** The same for a chat that may be new to this device; the list then follows. */
export const saveChat =
  (reply: ChatReply): AppThunk =>
  (dispatch, getState) => {
    const isKnown = !!select.groupChats.byId(getState(), reply.data.groupChat.id);
    dispatch(storeChat(reply));
    if (!isKnown) dispatch(refreshChats());
  };

export const fetchChat =
  (chatId: number): AppThunk<Promise<ReturnType<typeof select.groupChats.byId>>> =>
  async (dispatch, getState) => {
    const reply = await dispatch(ask(() => BackendService.getGroupChat(chatId)));
    const { directory } = reply.data.groupChat;
    // The household was added to a community that this device has not heard of.
    if (directory && !select.selfUser.directoryById(getState(), directory)) {
      await dispatch(UserAction.fetchMyUserInfo());
    }

    batch(() => {
      dispatch(GroupChatMembershipAction.setMembershipsForChat(reply.data, reply.before));
      dispatch(storeChat(reply));
    });

    return select.groupChats.byId(getState(), chatId);
  };

const REFRESH_PAUSE_MS = 500;

/** The chats that were just asked for, each with whether it was called for again since. */
const pauses = new Map<number, { isCalledAgain: boolean }>();

/** The same without anybody waiting. A burst of posts asks at once, and then once at the end of each pause. */
export const refreshChat =
  (chatId: number): AppThunk =>
  (dispatch, getState) => {
    const running = pauses.get(chatId);
    if (running) {
      running.isCalledAgain = true;
      return;
    }

    const pause = { isCalledAgain: false };
    pauses.set(chatId, pause);
    setTimeout(() => {
      pauses.delete(chatId);
      if (pause.isCalledAgain && select.groupChats.normalizedById(getState(), chatId)) {
        dispatch(refreshChat(chatId));
      }
    }, REFRESH_PAUSE_MS);
    dispatch(fetchChat(chatId)).catch((error: unknown) => {
      // It was deleted in between, and the event about that is on its way.
      if (getErrorStatus(error) !== 404) return reportQuietly(dispatch)(error);
    });
  };
