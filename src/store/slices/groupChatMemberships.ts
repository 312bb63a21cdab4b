import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { GroupChatMembership } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { mergeList, plain } from './merging';
import { resetUserData } from './resetUserData';

const initialState: GroupChatMembership[] = [];

const keyOf = ({ user, groupChat }: GroupChatMembership) => `${user}-${groupChat}`;

export const gcmSlice = createSlice({
  name: 'groupChatMemberships',
  initialState,
  reducers: {
    setGroupChatMemberships: (state, { payload }: PayloadAction<GroupChatMembership[]>) =>
      mergeList(state, payload, keyOf, shouldUpdateVersionedItem),
    setMembershipsForChat: (
      state,
      {
        payload: { groupChatId, memberships },
      }: PayloadAction<{ groupChatId: number; memberships: GroupChatMembership[] }>,
    ) => {
      const arrived = new Map(memberships.map(membership => [membership.user, membership]));
      // Each keeps its place, and new ones come last: the device rewrites whatever moves.
      const staying = plain(state).flatMap(stored =>
        stored.groupChat === groupChatId ? (arrived.get(stored.user) ?? []) : stored,
      );

      return mergeList(state, [...new Set([...staying, ...memberships])], keyOf, shouldUpdateVersionedItem);
    },
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
