import { KeychainService } from '../services';
import type { AppThunk, RootState } from '../store';
import { AuthAction, reportQuietly } from '../store/actions';
import { select } from '../store/selectors';

/** True from a failed reading of the secure store until a later one succeeds or somebody signs in. */
let isUnread = false;

const isSigningIn = (state: RootState) =>
  Boolean(select.appState.hasAccessToken(state) || select.appState.isSubmitting(state));

/** Tells the app whether somebody is signed in. A store that can't be read counts as "nobody" for now. */
export const readAccessToken = (): AppThunk<Promise<void>> => async dispatch => {
  try {
    const token = await KeychainService.getAccessToken();
    isUnread = false;
    await dispatch(AuthAction.setAccessToken(token));
  } catch (error) {
    isUnread = true;
    await reportQuietly(dispatch)(error);
    await dispatch(AuthAction.setAccessToken(null));
  }
};

export const readAccessTokenAgain = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isUnread || isSigningIn(getState())) return;

  const token = await KeychainService.getAccessToken();
  isUnread = false;

  // Whoever began to sign in meanwhile is the one who counts.
  if (token && !isSigningIn(getState())) {
    await dispatch(AuthAction.setAccessToken(token));
  }
};
