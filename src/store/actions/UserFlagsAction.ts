import { BackendService } from '../../services';
import type { UserFlags } from '../../types';
import { select } from '../selectors';
import type { AppThunk } from '../types';
import { reportQuietly } from './reportQuietly';
import { setUserFlags } from './updateLocalUser';
import { catchUp, UserAction } from './UserAction';

const updateUserFlags =
  (flags: Partial<UserFlags>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = select.selfUser.id(getState());
    dispatch(setUserFlags(await BackendService.updateUserFlag(userId, flags).catch(catchUp(dispatch))));
  };

type Counter = Extract<keyof UserFlags, `${string}NumShown`>;

/** Nobody waits for it: at worst a hint shows once more. */
const increment = (counter: Counter) => (): AppThunk => (dispatch, getState) => {
  const shown = select.userFlags.data(getState())[counter] ?? 0;
  dispatch(updateUserFlags({ [counter]: shown + 1 })).catch(reportQuietly(dispatch));
};

export const UserFlagsAction = {
  updateUserFlags,

  fetchUserFlags: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    dispatch(setUserFlags(await BackendService.fetchUserFlag(select.selfUser.id(getState()))));
  },

  incrementEventCreationOnboardingNumShown: increment('eventCreationOnboardingNumShown'),
  incrementCareAskOnboardingNumShown: increment('careAskOnboardingNumShown'),
  incrementCareOfferOnboardingNumShown: increment('careOfferOnboardingNumShown'),
  incrementCareSwapOnboardingNumShown: increment('careSwapOnboardingNumShown'),
  incrementFyiFaqNuxDismissCount: increment('communityFyiFaqNumShown'),
  incrementDismissedVerifyEmailBannerNumShown: increment('dismissedVerifyEmailBannerNumShown'),
  incrementFinalReviewConfirmationNumShown: increment('finalReviewConfirmationNumShown'),

  toggleHistoryFlag: (): AppThunk<Promise<void>> => (dispatch, getState) =>
    dispatch(updateUserFlags({ enableA10yHistory: !select.userFlags.historyEnabled(getState()) })),

  dismissProfileCompletionWizard: () => updateUserFlags({ dismissedProfileCompletionWizard: true }),

  /** The backend may finish the whole onboarding with it, which the household's record then tells. */
  setHasFinishedFamilyMembersToTrue: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const flags = await BackendService.updateUserFlag(select.selfUser.id(getState()), {
      hasFinishedFamilyMembers: true,
    });
    try {
      await dispatch(UserAction.fetchMyUserInfo());
    } catch (error) {
      dispatch(setUserFlags(flags));
      await reportQuietly(dispatch)(error);
    }
  },
};
