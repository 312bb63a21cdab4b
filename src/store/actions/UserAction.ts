import { getErrorStatus, isRefusal, withErrorRecord } from '../../errors';
import { timeZone } from '../../platform/timeZone';
import { BackendService, type UserChanges } from '../../services';
import type { ActionErrorRecord, Directory, SelfUser } from '../../types';
import { select } from '../selectors';
import { resetUserData, type BranchParams } from '../slices';
import type { AppDispatch, AppThunk } from '../types';
import { AppDataAction } from './AppDataAction';
import { AppStateAction } from './AppStateAction';
import { ask } from './ask';
import { reportQuietly } from './reportQuietly';
import { setUserFlags, updateLocalUser } from './updateLocalUser';

export const UserActionType = { RESET_USER_DATA: resetUserData.type } as const;

export const UserActionError = {
  GENERIC_ERROR: { code: 'user-action-0', message: 'Oops! We bumbled that one. Please try again.' },
  INFO_FETCH_ERROR: { code: 'user-action-1', message: 'An error occurred while fetching user' },
  INVALID_DATA: { code: 'user-action-3' },
} satisfies Record<string, ActionErrorRecord>;

const fetchMyUserInfo =
  (includeCallHistory = false): AppThunk<Promise<SelfUser>> =>
  async (dispatch, getState) => {
    try {
      dispatch(updateLocalUser(await dispatch(ask(() => BackendService.getMyUserInfo(includeCallHistory)))));
    } catch (error) {
      throw withErrorRecord(error, UserActionError.INFO_FETCH_ERROR);
    }

    return select.selfUser.data(getState());
  };

/**
 * For the failure of a change, which it throws on. Without an answer it may have been made, and then has to show. Where
 * the household is out of reach, too, the caller's report says enough.
 */
export const catchUp =
  (dispatch: AppDispatch) =>
  (error: unknown): never => {
    if (!isRefusal(error)) dispatch(fetchMyUserInfo()).catch(() => undefined);
    throw error;
  };

export const UserAction = {
  updateLocalUser,
  updateDirectory: updateLocalUser,
  fetchMyUserInfo,

  updateUser:
    (changes: UserChanges, onSuccess?: () => void): AppThunk<Promise<void>> =>
    async dispatch => {
      dispatch(AppStateAction.setTempVars({ isSubmitting: true }));
      try {
        const answer = await dispatch(ask(() => BackendService.updateUser(changes))).catch(catchUp(dispatch));
        dispatch(updateLocalUser(answer));
        onSuccess?.();
      } catch (error) {
        const isRefused = getErrorStatus(error) === 400;
        throw withErrorRecord(
          error,
          isRefused ? UserActionError.INVALID_DATA : UserActionError.GENERIC_ERROR,
        );
      } finally {
        dispatch(AppStateAction.setTempVars({ isSubmitting: false }));
      }
    },

  /** Tells the backend when the device is in another time zone than the household's record. */
  maybeUpdateTimeZone: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const timezone = timeZone.name();
    if (timezone !== select.selfUser.data(getState()).timezone) {
      dispatch(updateLocalUser(await dispatch(ask(() => BackendService.updateUser({ timezone })))));
    }
  },

  /** The adult leaves for an account of their own. */
  separateHouseholds:
    (memberId: number): AppThunk<Promise<void>> =>
    async dispatch => {
      const household = await BackendService.separate_households(memberId);
      if (household) dispatch(updateLocalUser(household));
      else await dispatch(fetchMyUserInfo()).catch(reportQuietly(dispatch));
    },

  /** Joins the community of an invite link; resolves with it, or with null when it still cannot be seen. */
  addExistingUserToDirectoryViaBranchParams:
    (params: BranchParams): AppThunk<Promise<Directory | null>> =>
    async (dispatch, getState) => {
      await BackendService.addExistingUserToDirectory(select.selfUser.id(getState()), {
        directoryByCode: params.directory_code ?? '',
      });
      // She may have opened another link meanwhile.
      if (select.appState.branchParams(getState())?.directory_code === params.directory_code) {
        dispatch(AppStateAction.setTempVars({ branchParams: { ...params, handled: true } }));
      }
      await dispatch(AppDataAction.fetchAppData()).catch(reportQuietly(dispatch));

      return select.selfUser.directoryById(getState(), Number(params.directory_id));
    },

  requestNewDirectory: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    dispatch(setUserFlags(await BackendService.requestNewDirectory(select.selfUser.id(getState()))));
  },
};
