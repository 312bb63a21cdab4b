import { Keyboard } from 'react-native';

import { useCancelOnBack, useCloseScreens, useGuard } from '../../../routing';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { Sketch } from '../../../utils';

type Changes = { topic?: string; addedIds?: readonly number[] };

export const useChatEditor = (chatId: number, sketch: Sketch) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner, isUnanswered } = useSaving();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, chatId);
  useGuard(chat);

  const memberIds = chat?.memberships.map(({ user }) => user) ?? [];
  const storedTopic = chat?.topic ?? '';

  const save = ({ topic, addedIds = [] }: Changes) => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      await dispatch(
        GroupChatAction.updateChat(chatId, newest => {
          // By their ids: a list of known families only would remove the others.
          const ids = new Set([...addedIds, ...newest.memberships.map(({ user }) => user)]);

          return { topic: topic ?? newest.topic ?? '', memberships: [...ids].map(user => ({ user })) };
        }),
      );
      close();
    });
  };

  return { memberIds, storedTopic, save, isUnanswered, close: () => close() };
};
