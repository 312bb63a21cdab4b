import type { MembershipWithChat } from '../../types';
import { normalizeGroupChat } from '../model';
import { groupChatSlice } from '../slices';
import type { RootState } from '../types';
import { GroupChatMembershipAction } from './GroupChatMembershipAction';

/** For the list of all chats, as its own answer and the full refresh bring it. `before` is from when it was asked for. */
export const storeChats = (records: MembershipWithChat[], before: RootState) => {
  const chats = records.map(data => normalizeGroupChat({ data, _nsVersion: data._nsVersion }));

  return [
    groupChatSlice.actions.addGroupChats(chats, before.groupChats),
    GroupChatMembershipAction.setMemberships(chats, before),
  ];
};
