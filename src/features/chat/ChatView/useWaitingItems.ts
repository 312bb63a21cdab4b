import { useAppSelector } from '../../../store';
import { formatPendingMessage } from '../../../store/model';
import { select } from '../../../store/selectors';

/** The texts that wait for their chat to be created; from then on the chat itself shows them. */
export const useWaitingItems = (key: string) => {
  const selfUser = useAppSelector(select.selfUser.data);
  const messages = useAppSelector(state => select.pendingMessages.byGroupChatId(state, 0));

  return messages
    .filter(({ chatKey }) => chatKey === key)
    .map(message => formatPendingMessage(message, 0, selfUser));
};
