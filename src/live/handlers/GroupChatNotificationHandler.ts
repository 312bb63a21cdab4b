import { EPostType } from '../../constants';
import { isGone } from '../../errors';
import type { AppThunk, RootState } from '../../store';
import {
  AvailabilityAction,
  CareAskAction,
  CareOfferAction,
  CareSwapAction,
  CommunityFyiAction,
  GroupChatAction,
} from '../../store/actions';
import type { ResolvedChat } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType, DefaultChatSubtype, type GroupChatPost } from '../../types';
import { TextUtil } from '../../utils';
import { leadToConversation } from './conversation';
import { loadInView, reportMissed } from './loading';
import type { NotificationEventHandler } from './NotificationEventHandler';

/** Brings a chat up to date, and the FYIs that it shows. An unknown chat may turn out to be gone. */
const loadChat =
  (chatId: number): AppThunk<Promise<ResolvedChat | null>> =>
  async (dispatch, getState) => {
    const stored = select.groupChats.byId(getState(), chatId);
    const fetchChat = () => dispatch(GroupChatAction.fetchChat(chatId));
    const chat = stored ?? (await fetchChat());
    const { defaultChatSubtype, type, parentTool } = chat ?? {};

    await Promise.all([
      stored && fetchChat(),
      defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI &&
        dispatch(CommunityFyiAction.fetchCommunityFyis()),
      !stored &&
        type === ChatType.FYI &&
        parentTool &&
        dispatch(CommunityFyiAction.fetchCommunityFyi(parentTool)),
    ]);

    return chat;
  };

const senderOf = (state: RootState, post: Partial<GroupChatPost> | undefined) => {
  const member = select.familyMembers.byIdFromAll(state, post?.fromFamilyMember);
  const household = select.users.byId(state, post?.fromUser);

  return {
    profilePhoto: member?.photoUrl ?? household?.profilePhotoUrl,
    profilePhotoAlt: TextUtil.formatNonUserName(member?.name ?? household?.familyName),
  };
};

/** Tools are announced by posts of their own types; other posts come without a tool. */
const toolFetchers: Partial<Record<EPostType, (id: number) => AppThunk<Promise<unknown>>>> = {
  [EPostType.CARE_OFFER]: id => CareOfferAction.fetchCareOffer(id),
  [EPostType.CARE_ASK]: id => CareAskAction.fetchCareAsk(id),
  [EPostType.CARE_SWAP]: id => CareSwapAction.fetchCareSwap(id),
  [EPostType.EVENT]: id => AvailabilityAction.fetchAvailability(id),
};

const followChat: NotificationEventHandler = async (record, dispatch, getState) => {
  const { groupChatId } = record;
  const chat = groupChatId && (await loadInView(record, () => dispatch(loadChat(groupChatId))));

  if (chat) {
    const sender = senderOf(getState(), { fromFamilyMember: chat.creatorFamilyMember });
    await leadToConversation(record, chat, dispatch, getState, sender);
  }
};

const followPost: NotificationEventHandler = async (record, dispatch, getState) => {
  const { groupChatId, groupChatPostId, groupChatPostType, relatedToolId } = record;
  const fetchTool = relatedToolId && groupChatPostType && toolFetchers[groupChatPostType]?.(relatedToolId);

  if (!groupChatId || !groupChatPostId || (relatedToolId && !fetchTool)) return;

  // A post can only be added to a chat that is here.
  if (!select.groupChats.byId(getState(), groupChatId)) {
    await loadInView(record, () => dispatch(loadChat(groupChatId)));
  }

  const leadToChat = async (post?: GroupChatPost) => {
    const chat = select.groupChats.byId(getState(), groupChatId);
    if (chat) await leadToConversation(record, chat, dispatch, getState, senderOf(getState(), post));
  };

  const report = reportMissed(dispatch);
  const loadTool = async () => {
    try {
      if (fetchTool) await dispatch(fetchTool);
      return true;
    } catch (error) {
      // A get-together is announced to the whole chat, also to families that it is not for.
      if (!isGone(error)) await report(error);
      return false;
    }
  };
  const loadPost = () => dispatch(GroupChatAction.fetchPost(groupChatId, groupChatPostId));

  if (record.userTappedOnNotification) {
    // On a slow network a tap would seem to do nothing, and the chat is worth reading without what is gone by now.
    await leadToChat();
    await loadTool();
    await loadPost().catch(report);
    return;
  }

  const hasTool = await loadTool();
  const post = await loadPost();
  if (hasTool) await leadToChat(post);
};

/** Chats and what is written in them. */
export const GroupChatNotificationHandler: NotificationEventHandler = async (record, dispatch, getState) => {
  const { actionType, groupChatId, groupChatPostId } = record;

  switch (actionType) {
    case 'group-chat-created':
    case 'group-chat-updated':
      await followChat(record, dispatch, getState);
      break;
    case 'group-chat-posted-message':
    case 'group-chat-posted-admin-message':
      await GroupChatAction.awaitPost(record, followPost(record, dispatch, getState));
      break;
    case 'group-chat-deleted':
      dispatch(GroupChatAction.removeChat(groupChatId));
      break;
    case 'group-chat-post-updated':
      if (groupChatId) {
        await dispatch(GroupChatAction.fetchNewPostActivity(groupChatId));
        if (groupChatPostId)
          await dispatch(GroupChatAction.removePostIfDeletedEmail(groupChatId, groupChatPostId));
      }
      break;
  }
};
