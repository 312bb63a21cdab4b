import { Keyboard } from 'react-native';

import { getErrorRecord, handleError } from '../../../errors';
import { useCloseScreens, useGuard } from '../../../routing';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { GlobalSpinner } from '../../../utils';

type Changes = { topic?: string; addedIds?: readonly number[] };

/**
 * The backend replaces topic and members with what it is sent. So the members are the stored ids of this moment:
 * an older list would bring back a family that has just left, and one of known families only would remove the rest.
 */
export const useChatEditor = (chatId: number) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const chat = useParameterizedSelector(select.groupChats.normalizedById, chatId);
  useGuard(chat);

  const memberIds = chat?.memberships.map(({ user }) => user) ?? [];
  const storedTopic = chat?.topic ?? '';

  const save = ({ topic = storedTopic, addedIds = [] }: Changes) => {
    Keyboard.dismiss();
    GlobalSpinner.wrap(async () => {
      const memberships = [...addedIds, ...memberIds].map(user => ({ user }));
      await dispatch(GroupChatAction.updateChat(chatId, { memberships, topic }));
      close();
    }).catch((error: unknown) => dispatch(handleError(error, getErrorRecord(error)?.message)));
  };

  return { memberIds, storedTopic, save };
};
