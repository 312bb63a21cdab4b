import { EExceptionSeverity, urls } from '../constants';
import { handleError } from '../errors';
import { attribution, type AttributionParams, type OpenReport } from '../platform/attribution';
import type { AppThunk } from '../store';
import { AppStateAction, reportQuietly } from '../store/actions';
import { select } from '../store/selectors';

const HOUR_MS = 60 * 60 * 1000;

const isReferral = (params: AttributionParams | null) => {
  const link = params?.['~referring_link'];

  return typeof link === 'string' && urls.BRANCH.some(domain => link.includes(domain));
};

/** Whole hours count, so 59 minutes are recent and 60 are not. */
const isRecentClick = (params: AttributionParams) => {
  const clickedAt = params['+click_timestamp'];

  return clickedAt !== undefined && Math.trunc((Date.now() - clickedAt * 1000) / HOUR_MS) < 1;
};

/** The link that led to the installation, when the first start follows it closely enough. */
const keepFirstReferral = (): AppThunk<Promise<void>> => async dispatch => {
  try {
    const branchParams = await attribution.firstReferringParams();

    if (isReferral(branchParams) && isRecentClick(branchParams)) {
      dispatch(AppStateAction.setTempVars({ branchParams }));
    }
  } catch (error) {
    await reportQuietly(dispatch)(error);
  }
};

/** Takes in what the attribution service tells about one opening of the app. */
export const handleOpenReport =
  ({ params, error }: OpenReport): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (params && isReferral(params)) {
      dispatch(AppStateAction.setTempVars({ branchParams: params }));
    } else if (select.appState.isBranchFirstSession(getState())) {
      await dispatch(keepFirstReferral());
    } else if (error) {
      await dispatch(handleError(error, '', { level: EExceptionSeverity.Warning }, false));
    }

    await dispatch(AppStateAction.setPermVars({ isBranchFirstSession: false }));
    // The start waits for this, so it comes last.
    dispatch(AppStateAction.setTempVars({ isBranchIOInitialized: true }));
  };
