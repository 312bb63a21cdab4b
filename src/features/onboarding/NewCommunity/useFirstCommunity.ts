import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';

import { EDirectoryType, RouteConstants } from '../../../constants';
import type { DirectoryStructureSetup } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving, type RootState } from '../../../store';
import { AppDataAction, UserAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Sketch } from '../../../utils';
import { openTabs } from '../ProfileStack/useFinishOnboarding';
import type { CommunityAnswers } from './CommunityQuestions';
import { setUpCommunity } from './setUpCommunity';

const { ACCOUNT_SETUP_INFORMATION, CONFIRM_ADDITIONAL_NUMBER } = RouteConstants.auth;

/** What the first step asks about it. */
export const firstCommunity = new Sketch<Partial<CommunityAnswers>>();

/** Gives a way to create the community of a family that has none, and to go on with its set-up. */
export const useFirstCommunity = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const { saveUnderSpinner } = useSaving();
  const { hasOnboarded } = useAppSelector(select.userFlags.data);
  const hasNumberToConfirm = useAppSelector(select.selfUser.createdViaImportIssuesFlowsEligible);

  return async (structure: DirectoryStructureSetup) => {
    const isSaved = await saveUnderSpinner(async () => {
      const root = await dispatch(setUpCommunity(firstCommunity, structure));
      // The steps that follow cannot do without the community, and the action lets its own refetch fail.
      const isKnown = select.selfUser.directoryById(store.getState(), root.id);
      if (!isKnown || structure.directoryType === EDirectoryType.FRIEND) {
        await dispatch(UserAction.fetchMyUserInfo());
      }
      if (hasOnboarded) await dispatch(AppDataAction.fetchAllData());
    });
    if (!isSaved) return;
    firstCommunity.end();

    if (hasOnboarded) await openTabs();
    else if (hasNumberToConfirm) navigation.navigate(CONFIRM_ADDITIONAL_NUMBER);
    else navigation.navigate(ACCOUNT_SETUP_INFORMATION, { hideBackButton: true });
  };
};
