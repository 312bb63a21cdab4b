import { useState } from 'react';

import { EPostType } from '../../../constants';
import { useAppDispatch, useAppSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { formatPendingMessage } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { PendingMessage } from '../../../types';
import { openDirectMessage } from './openDirectMessage';

/** Sends to a family with which there is no chat yet, and shows what waits until there is. */
export const useFirstMessages = (otherUserId: number) => {
  const dispatch = useAppDispatch();
  const selfUser = useAppSelector(select.selfUser.data);
  const senderFamilyMember = useAppSelector(select.selfUser.signedInMember)?.id;
  const [waiting, setWaiting] = useState<readonly PendingMessage[]>([]);

  const sendFirst = async (text: string) => {
    const message: PendingMessage = {
      id: Date.now(),
      groupChatId: 0,
      type: EPostType.MESSAGE,
      createdTs: new Date().toISOString(),
      senderFamilyMember,
      text,
    };
    setWaiting(messages => [...messages, message]);
    const chat = await dispatch(openDirectMessage(otherUserId)).finally(() =>
      setWaiting(messages => messages.filter(other => other !== message)),
    );

    // From here on the chat itself shows the message.
    return dispatch(GroupChatAction.sendPost(chat.id, text));
  };

  return { sendFirst, waitingItems: waiting.map(message => formatPendingMessage(message, 0, selfUser)) };
};
