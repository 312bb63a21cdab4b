import { Keyboard } from 'react-native';

import { useIsUnanswered } from '../../../hooks';
import { useCancelOnBack, useCloseScreens, useGuard } from '../../../routing';
import { saveChanges } from '../../../services';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { GroupChat } from '../../../types';
import type { Sketch } from '../../../utils';
import type { ChatChanges } from '../ParticipantPicker';

export const useChatEditor = (chatId: number, sketch: Sketch<ChatChanges>) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, chatId);
  useGuard(chat);

  const stored: Required<ChatChanges> = { topic: chat?.topic ?? '', chosenIds: [] };
  // Those whom a save without an answer may have added can still be left out.
  const isMember = (id: number) =>
    sketch.versionsOf(stored).every(({ chosenIds }) => !chosenIds.includes(id));
  const getMemberIds = ({ memberships }: GroupChat) => memberships.map(({ user }) => user).filter(isMember);

  const save = (changed: ChatChanges) => {
    Keyboard.dismiss();
    const values = { ...stored, ...changed };

    return saveUnderSpinner(async () => {
      await saveChanges(sketch, values, {
        stored,
        bodyOf: body => body,
        send: ({ topic }) =>
          dispatch(
            GroupChatAction.updateChat(chatId, newest => {
              // By their ids: a list of known families only would remove the others.
              const ids = new Set([...values.chosenIds, ...getMemberIds(newest)]);

              return {
                topic: topic?.trim() ?? newest.topic ?? '',
                memberships: [...ids].map(user => ({ user })),
              };
            }),
          ),
      });
      close();
    });
  };

  return {
    memberIds: chat ? getMemberIds(chat) : [],
    storedTopic: stored.topic,
    save,
    isUnanswered: useIsUnanswered(sketch),
    close: () => close(),
  };
};
