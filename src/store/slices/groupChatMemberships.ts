import { createSlice } from '@reduxjs/toolkit';

import type { GroupChatMembership } from '../../types';
import { newest } from '../model/versioning';
import { mergeList, merging, mergingList, plain } from './merging';

const keyOf = ({ user, groupChat }: GroupChatMembership) => `${user}-${groupChat}`;

export const gcmSlice = createSlice({
  name: 'groupChatMemberships',
  initialState: [] as GroupChatMembership[],
  reducers: {
    setGroupChatMemberships: mergingList<GroupChatMembership>(keyOf, newest),
    setMembershipsForChat: merging(
      (
        state: GroupChatMembership[],
        { groupChatId, memberships }: { groupChatId: number; memberships: GroupChatMembership[] },
        before,
      ) => {
        const arrived = new Map(memberships.map(membership => [membership.user, membership]));
        // Each keeps its place, and new ones come last: the device rewrites whatever moves.
        const staying = plain(state).flatMap(stored =>
          stored.groupChat === groupChatId ? (arrived.get(stored.user) ?? []) : stored,
        );

        return mergeList(state, [...new Set([...staying, ...memberships])], keyOf, newest, before);
      },
    ),
  },
});
