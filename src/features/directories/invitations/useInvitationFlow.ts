import { useNavigation, useRoute } from '@react-navigation/native';

import { returnToScreen, type InvitationParams } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { showAlert } from '../../../store/actions';
import { getCommunityName } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory } from '../../../types';
import { TextUtil } from '../../../utils';

/** What all steps of an invitation share, whether the tabs or a list of participants opened it. */
export const useInvitationFlow = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const map = useAppSelector(select.selfUser.directoryMap);
  const { isComingFromGroupChatCreation, returnToKey, onInviteCallback }: InvitationParams =
    useRoute().params ?? {};

  /** By key, since the number of steps varies: the picker is skipped when there is nothing to pick. */
  const leave = () => {
    const origin = returnToKey ?? navigation.getState()?.routes[0]?.key;
    if (origin) returnToScreen(origin);
  };

  const announce = (familyName: string, community: Directory) => {
    const added = `${familyName} have been added to the group ${getCommunityName(community, map)}`;
    const text = onInviteCallback ? `${added} and selected as a chat participant` : added;
    dispatch(showAlert({ type: 'info', message: TextUtil.escapeMarkup(text) }));
  };

  return {
    /** For the next step. */
    params: { isComingFromGroupChatCreation, returnToKey, onInviteCallback },
    leave,
    announce,
  };
};
