import type { MembershipWithChat } from '../../types';
import { normalizeGroupChat } from '../model';
import { groupChatSlice } from '../slices';
import type { AppThunk, RootState } from '../types';
import { GroupChatMembershipAction } from './GroupChatMembershipAction';

/** The list of all chats, as its own answer and the full refresh bring it. `before` is from when it was asked for. */
export const storeChats =
  (records: MembershipWithChat[], before: RootState): AppThunk =>
  dispatch => {
    const chats = records.map(data => normalizeGroupChat({ data, _nsVersion: data._nsVersion }));

    dispatch(groupChatSlice.actions.addGroupChats(chats, before.groupChats));
    dispatch(GroupChatMembershipAction.setMemberships(chats, before));
  };
