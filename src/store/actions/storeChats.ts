import type { MembershipWithChat } from '../../types';
import { normalizeGroupChat } from '../model';
import { groupChatSlice } from '../slices';
import type { AppDispatch } from '../types';
import { GroupChatMembershipAction } from './GroupChatMembershipAction';

/** The list of all chats, as its own answer and the full refresh bring it. */
export const storeChats = (records: MembershipWithChat[], dispatch: AppDispatch): void => {
  const chats = records.map(data => normalizeGroupChat({ data, _nsVersion: data._nsVersion }));

  dispatch(groupChatSlice.actions.addGroupChats(chats));
  dispatch(GroupChatMembershipAction.setMemberships(records));
};
