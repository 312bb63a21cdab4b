import { attribution } from '../../../platform/attribution';
import type { AppThunk } from '../../../store';
import {
  AppDataAction,
  AppStateAction,
  ChatTexts,
  reportQuietly,
  UserFlagsAction,
} from '../../../store/actions';
import { isStaffOrAdminType, isStaffUserInAllTerminals } from '../../../store/model';
import { select } from '../../../store/selectors';
import { EUserDataSource } from '../../../types';

/** The first failure ends it, and it may be run again from its start. */
export const finishOnboarding = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const user = select.selfUser.data(getState());
  const isStaff = isStaffUserInAllTerminals(user, select.selfUser.terminalDirectories(getState()));

  if (!select.userFlags.data(getState()).hasFinishedFamilyMembers) {
    await dispatch(UserFlagsAction.setHasFinishedFamilyMembersToTrue());
  }
  await dispatch(AppDataAction.fetchAppData());

  if (user.dataSource === EUserDataSource.NEW_DIRECTORY_CREATION) {
    const created = select.selfUser
      .terminalDirectories(getState())
      .find(own => own.directoryCreator === user.id && !isStaffOrAdminType(own.directoryType));
    if (created) dispatch(AppStateAction.setSelectedDirectory(created, false));
  }

  await dispatch(AppStateAction.setPermVars({ appOpenTsForUserGuidePromo: new Date().toISOString() }));
  // The steps keep what was sent for the way back, and so it would count as begun for good.
  dispatch(ChatTexts.endAll());
  attribution
    .logEvent('registration-completed', { is_staff: String(isStaff) })
    .catch(reportQuietly(dispatch));
};
