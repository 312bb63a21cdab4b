import { appState } from '../platform/appState';
import { crashReporter } from '../platform/crashReporter';
import { BackendService } from '../services';
import type { AppThunk, RootState } from '../store';
import { AppDataAction, AppStateAction } from '../store/actions';
import { select } from '../store/selectors';
import { CommonUtil } from '../utils';
import type { ServiceSubscription } from './ServiceSubscription';

const SETTLING_TIME_MS = 500;
/** The refresh of a start that has not come by then has failed. */
const START_REFRESH_LIMIT_MS = 30_000;

/** How many full refreshes this file has begun. */
let begun = 0;

const refresh = (): AppThunk<Promise<void>> => dispatch => {
  begun += 1;

  return dispatch(AppDataAction.fetchAppData());
};

/** Lets the rest of the moment come about; false when the user has changed meanwhile. */
const settle = async (getState: () => RootState) => {
  const userId = select.selfUser.id(getState());
  await CommonUtil.sleep(SETTLING_TIME_MS);

  return select.selfUser.id(getState()) === userId;
};

const isTooSoon = (state: RootState, now: Date) => {
  const interval = select.appState.foregroundingRefreshIntervalSeconds(state);
  const last = select.appState.lastTimeForegroundingRefreshHappened(state);

  return Boolean(interval && last && Math.floor((now.getTime() - Date.parse(last)) / 1000) < interval);
};

const refreshOnReturn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const now = new Date();

  if (isTooSoon(getState(), now) || !(await settle(getState))) {
    return;
  }

  // The notification that brought the parent back refreshes what it is about, and should not have to wait.
  if (select.appState.isAppOpenedViaNotification(getState())) {
    return;
  }

  try {
    await dispatch(refresh());
    dispatch(AppStateAction.setTempVars({ lastTimeForegroundingRefreshHappened: now.toISOString() }));
  } catch (error) {
    crashReporter.captureMessage(`Data fetch service error: ${String(error)}`);
  }
};

/** Brings everything up to date that no event told of. */
export const DataFetchService = {
  /** Refreshes on every return to the app. */
  fetchData: (): AppThunk<Promise<ServiceSubscription[]>> => async dispatch => [
    appState.subscribe(state => {
      if (state === 'active') {
        dispatch(refreshOnReturn()).catch(error => crashReporter.captureException(error));
      }
    }),
  ],

  /**
   * For events that were sent after the refresh of the start and before the first
   * websocket was answered. Whatever concerns a household raises its version, so
   * a small request tells whether there were any.
   */
  catchUpAfterStart: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const getRefreshed = () => select.appState.fullRefreshVersion(getState());
    const deadline = Date.now() + START_REFRESH_LIMIT_MS;

    // That refresh may still be under way.
    while (getRefreshed() === undefined && Date.now() < deadline) {
      if (!(await settle(getState))) {
        return;
      }
    }

    const { _nsVersion = 0 } = await BackendService.getMyUserInfo();

    if (_nsVersion > (getRefreshed() ?? 0)) {
      await dispatch(refresh());
    }
  },

  /**
   * For events that were sent while the websocket was away: they never come again.
   * A refresh that begins within the next moment, as on a return to the app, does as well.
   */
  catchUp: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const begunBefore = begun;

    if ((await settle(getState)) && begun === begunBefore) {
      await dispatch(refresh());
    }
  },
};
