import { useAppDispatch, useAppSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { GlobalSpinner } from '../../../utils';

/** The chat of an FYI, which comes into being with the first thing that is sent to it. */
export const useFyiChat = ({ id: fyiId, toolChat }: ResolvedFyi) => {
  const dispatch = useAppDispatch();
  const chatId = useAppSelector(state => select.groupChats.normalizedById(state, toolChat)?.id);

  return {
    chatId,
    createChat: () => GlobalSpinner.wrap(() => dispatch(GroupChatAction.initialiseFyiChat(fyiId))),
  };
};
