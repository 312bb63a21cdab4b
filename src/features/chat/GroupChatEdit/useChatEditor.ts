import { Keyboard } from 'react-native';

import { useCancelOnBack, useCloseScreens, useGuard } from '../../../routing';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { Sketch } from '../../../utils';

type Changes = { topic?: string; addedIds?: readonly number[] };

/**
 * The backend replaces topic and members with what it is sent. So the members are the stored ids of this moment:
 * an older list would bring back a family that has just left, and one of known families only would remove the rest.
 */
export const useChatEditor = (chatId: number, sketch: Sketch) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner, isUnanswered } = useSaving();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, chatId);
  useGuard(chat);

  const memberIds = chat?.memberships.map(({ user }) => user) ?? [];
  const storedTopic = chat?.topic ?? '';

  const save = ({ topic = storedTopic, addedIds = [] }: Changes) => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      const memberships = [...addedIds, ...memberIds].map(user => ({ user }));
      await dispatch(GroupChatAction.updateChat(chatId, { memberships, topic }));
      close();
    });
  };

  return { memberIds, storedTopic, save, isUnanswered, close: () => close() };
};
