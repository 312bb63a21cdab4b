import { EPostUpdateListQueryMode, type EPostType } from '../../../constants';
import type {
  ChatType,
  GroupChatMuteType,
  ListEnvelope,
  MembershipEnvelope,
  MembershipWithChat,
  PostEnvelope,
  PostPage,
} from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

type Member = { user: number };

/** The creator stands last among a group's members, first in a direct message. */
export type NewGroupChat = { creator: number; memberships: Member[] } & (
  { topic: string } | { type: ChatType.GCDM }
);

/** `memberships` names every member, old and added. */
export type GroupChatChanges = { memberships?: Member[]; topic?: string };

/** File names are the stored ones, except a document's original name. */
export type NewPost =
  | { text: string }
  | { photoFilename: string; type: EPostType.PHOTO }
  | { filename: string; originalFilename: string; type: EPostType.VIDEO | EPostType.DOCUMENT };

const postQuery = (
  cursor: string | null | undefined,
  updatedSinceTs: string | null | undefined,
  queryMode: EPostUpdateListQueryMode,
): Record<string, string> => {
  if (cursor && updatedSinceTs) throw new Error('Cannot provide both cursor and updatedSinceTs');

  if (cursor) return { cursor };

  return updatedSinceTs
    ? { update_cursor_ts: updatedSinceTs, cursor_type: 'updated_ts', query_mode: queryMode }
    : {};
};

export const chats = {
  getGroupChats: (applyToolCutoff: boolean) =>
    api.get<ListEnvelope<MembershipWithChat>>(ApiPaths.GROUP_CHATS, { apply_tool_cutoff: applyToolCutoff }),

  getGroupChat: (groupChatId: number) =>
    api.get<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT, { groupChatId })),

  createGroupChat: (chat: NewGroupChat, key?: string) =>
    api.post<MembershipEnvelope>(ApiPaths.GROUP_CHATS, chat, key),

  updateGroupChat: (groupChatId: number, changes: GroupChatChanges) =>
    api.put<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT, { groupChatId }), changes),

  archiveChat: (groupChatId: number) =>
    api.post<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT_ARCHIVE, { groupChatId })),

  unarchiveChat: (groupChatId: number) =>
    api.post<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT_UNARCHIVE, { groupChatId })),

  exitChat: (groupChatId: number) =>
    api.remove(route(ApiPaths.GROUP_CHAT_EXIT, { groupChatId }), {
      method: 'post',
      goneAs: [403, 404],
    }),

  groupChatMarkAsRead: (groupChatId: number) =>
    api.post<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT_MARK_READ, { groupChatId })),

  updateGroupMuteStatus: (groupChatId: number, muting: GroupChatMuteType) =>
    api.post<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT_MUTE, { groupChatId }), { muting }),

  /** Answers the FYI's own chat. */
  initialiseFyiChat: (fyiId: number) =>
    api.post<MembershipEnvelope>(ApiPaths.GROUP_CHAT_INIT_FYI_CHAT, { fyiId }),

  /** An older page by its cursor, the activity since a time, or with neither the newest page. */
  getGroupChatPosts: async (
    groupChatId: number,
    cursor?: string | null,
    updatedSinceTs?: string | null,
    queryMode: EPostUpdateListQueryMode = EPostUpdateListQueryMode.UPDATES_ONLY,
  ) =>
    api.get<PostPage>(ApiPaths.GROUP_CHAT_POSTS, {
      group_chat_id: groupChatId,
      ...postQuery(cursor, updatedSinceTs, queryMode),
    }),

  getGroupChatPost: (groupChatPostId: number) =>
    api.get<PostEnvelope>(route(ApiPaths.GROUP_CHAT_POST, { groupChatPostId })),

  createGroupChatPost: (groupChatId: number, post: NewPost, key?: string) =>
    api.post<MembershipEnvelope>(route(ApiPaths.GROUP_CHAT_CREATE_POST, { groupChatId }), post, key),

  updateGroupChatPost: (groupChatPostId: number, text: string, type: EPostType) =>
    api.patch(route(ApiPaths.GROUP_CHAT_POST, { groupChatPostId }), {
      id: groupChatPostId,
      text,
      type,
    }),

  deleteGroupChatPost: (groupChatPostId: number) =>
    api.remove(route(ApiPaths.GROUP_CHAT_POST, { groupChatPostId })),

  createGroupChatPostReaction: (groupChatPostId: number, reaction: string) =>
    api.post<PostEnvelope>(route(ApiPaths.GROUP_CHAT_POST_ADD_REACTION, { groupChatPostId }), {
      text: reaction,
    }),

  /** Removes the signed-in household's own reaction. */
  removeGroupChatPostReaction: (groupChatPostId: number) =>
    api.delete<PostEnvelope>(route(ApiPaths.GROUP_CHAT_POST_REMOVE_REACTION, { groupChatPostId })),
};
