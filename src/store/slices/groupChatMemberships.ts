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
      const others = plain(state).filter(({ groupChat }) => groupChat !== groupChatId);

      return mergeList(state, [...others, ...memberships], keyOf, shouldUpdateVersionedItem);
    },
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
