import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '../../../store';
import { CommunityFyiAction, GroupChatAction, reportQuietly } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { GlobalSpinner } from '../../../utils';

/** The chat of an FYI, which comes into being with the first thing that is sent to it. */
export const useFyiChat = ({ id: fyiId, toolChat }: ResolvedFyi) => {
  const dispatch = useAppDispatch();
  // The FYI names its new chat only after a refetch, which may fail.
  const [createdId, setCreatedId] = useState<number>();
  const chatId = useAppSelector(state => select.groupChats.normalizedById(state, toolChat ?? createdId)?.id);

  const create = async () => {
    const chat = await dispatch(GroupChatAction.initialiseFyiChat(fyiId));
    setCreatedId(chat.id);
    await dispatch(CommunityFyiAction.fetchCommunityFyi(fyiId)).catch(reportQuietly(dispatch));

    return chat;
  };

  return { chatId, createChat: () => GlobalSpinner.wrap(create) };
};
