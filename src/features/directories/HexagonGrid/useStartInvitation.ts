import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';

import { RouteConstants } from '../../../constants';
import { invitationQuestion } from '../../../routing';
import type { RootState } from '../../../store';
import { select } from '../../../store/selectors';

const { DIRECTORY_SELECTION, INVITE_FAMILIES_YOURSELF, INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT } =
  RouteConstants.private;

/** Asks for the community unless only one is open for invitations, whichever the grid shows. */
export const useStartInvitation = () => {
  const navigation = useNavigation();
  const store = useStore<RootState>();

  return () => {
    const [first, second] = select.selfUser.eligibleTerminalsForInvitations(store.getState());
    if (first && !second) return navigation.navigate(INVITE_FAMILIES_YOURSELF, { directoryId: first.id });

    navigation.navigate(DIRECTORY_SELECTION, {
      ...invitationQuestion,
      onActionCallBack: ({ id }) =>
        navigation.navigate(INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT, { directoryId: id }),
    });
  };
};
