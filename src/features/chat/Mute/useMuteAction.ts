import { useState, type RefObject } from 'react';

import type { HalfSheetHandle } from '../../../components';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { GroupChatMuteType } from '../../../types';

/** Mutes a chat, which shows at once and turns back when the request fails. */
export const useMuteAction = (chatId: number, sheetRef?: RefObject<HalfSheetHandle | null>) => {
  const dispatch = useAppDispatch();
  const { save } = useSaving();
  const stored = useParameterizedSelector(select.groupChats.byId, chatId)?.membership?.muting;
  /** Counts until the store tells otherwise, or the request has ended. */
  const [request, setRequest] = useState<{ muteType: GroupChatMuteType; replaces: typeof stored }>();
  const muting = request && request.replaces === stored ? request.muteType : stored;

  const onAction = (muteType: GroupChatMuteType) => {
    sheetRef?.current?.hide();
    setRequest({ muteType, replaces: stored });

    return save(() =>
      dispatch(GroupChatAction.setMuteState(chatId, muteType)).finally(() => setRequest(undefined)),
    );
  };

  return { onAction, isMuted: muting !== GroupChatMuteType.NONE, isSubmitting: !!request };
};
