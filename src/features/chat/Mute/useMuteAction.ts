import { useState, type RefObject } from 'react';

import type { SheetHandle } from '../../../components';
import { handleError } from '../../../errors';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { GroupChatMuteType } from '../../../types';

/** Mutes a chat, which shows at once and turns back when the request fails. */
export const useMuteAction = (chatId: number, sheetRef?: RefObject<SheetHandle | null>) => {
  const dispatch = useAppDispatch();
  const stored = useParameterizedSelector(select.groupChats.byId, chatId)?.membership?.muting;
  /** Counts until the store tells otherwise, or the request has ended. */
  const [request, setRequest] = useState<{ muteType: GroupChatMuteType; replaces: typeof stored }>();
  const muting = request && request.replaces === stored ? request.muteType : stored;

  const onAction = async (muteType: GroupChatMuteType) => {
    sheetRef?.current?.hide();
    setRequest({ muteType, replaces: stored });
    try {
      await dispatch(GroupChatAction.setMuteState(chatId, muteType));
      setRequest(undefined);
    } catch (error) {
      setRequest(undefined);
      await dispatch(handleError(error));
    }
  };

  return { onAction, isMuted: muting !== GroupChatMuteType.NONE, isSubmitting: !!request };
};
