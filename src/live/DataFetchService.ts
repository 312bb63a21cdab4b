import { appState } from '../platform/appState';
import { connectivity } from '../platform/connectivity';
import { BackendService } from '../services';
import type { AppDispatch, AppThunk, RootState } from '../store';
import { AppDataAction, AppStateAction, reportQuietly } from '../store/actions';
import { select } from '../store/selectors';
import { CommonUtil } from '../utils';
import type { ServiceSubscription } from './ServiceSubscription';

const SETTLING_TIME_MS = 500;
/** A refresh that has not come by then has failed. */
const REFRESH_LIMIT_MS = 30_000;
const REPEAT_INTERVAL_MS = 10_000;

/** When this file began its latest full refresh. */
let begunAt = 0;
let isRefreshing = false;
/** Something may be missing that no refresh under way will bring. */
let isBehind = false;
/** No websocket tells what happens. */
let isSilent = true;

const noteMissed = () => {
  isBehind = true;
};

const noteFailure = (error: unknown): never => {
  noteMissed();
  throw error;
};

const refresh = (): AppThunk<Promise<void>> => async dispatch => {
  begunAt = Date.now();
  isBehind = false;
  isRefreshing = true;
  await dispatch(AppDataAction.fetchAppData())
    .catch(noteFailure)
    .finally(() => (isRefreshing = false));
};

/** Lets the rest of the moment come about; false when the user has changed meanwhile. */
const settle = async (getState: () => RootState) => {
  const userId = select.selfUser.id(getState());
  await CommonUtil.sleep(SETTLING_TIME_MS);

  return select.selfUser.id(getState()) === userId;
};

/** Whatever concerns a household raises its version, so a small request tells whether anything has followed the latest refresh. */
const refreshIfOutdated = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const getRefreshed = () => select.appState.fullRefreshVersion(getState());
  const deadline = Date.now() + REFRESH_LIMIT_MS;

  // That refresh may still be under way, or about to begin, as on a return to the app.
  do {
    if (!(await settle(getState))) return;
  } while ((isRefreshing || getRefreshed() === undefined) && Date.now() < deadline);

  const { _nsVersion = 0 } = await BackendService.getMyUserInfo().catch(noteFailure);

  if (_nsVersion > (getRefreshed() ?? 0)) {
    await dispatch(refresh());
  }
};

/** Looks for what no event told of, whenever that can succeed. */
const keepCatchingUp = (dispatch: AppDispatch): ServiceSubscription => {
  let isActive = true;
  let isOnline = true;
  const repeat = () => {
    if (!isActive || !isOnline || isRefreshing || !(isBehind || isSilent)) return;
    dispatch(isBehind ? refresh() : refreshIfOutdated()).catch(reportQuietly(dispatch));
  };

  const timer = setInterval(repeat, REPEAT_INTERVAL_MS);
  const listeners = [
    appState.subscribe(state => {
      isActive = state === 'active';
    }),
    connectivity.subscribe(({ isConnected }) => {
      const wasOnline = isOnline;
      isOnline = isConnected !== false;
      if (!wasOnline) repeat();
    }),
  ];

  return {
    remove: () => {
      clearInterval(timer);
      listeners.forEach(listener => listener.remove());
      isBehind = false;
    },
  };
};

const isTooSoon = (state: RootState, now: Date) => {
  const interval = select.appState.foregroundingRefreshIntervalSeconds(state);
  const last = select.appState.lastTimeForegroundingRefreshHappened(state);

  return Boolean(interval && last && Math.floor((now.getTime() - Date.parse(last)) / 1000) < interval);
};

const refreshOnReturn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const now = new Date();

  if (isTooSoon(getState(), now) || !(await settle(getState))) return;

  // The notification that brought the parent back refreshes what it is about, and should not have to wait.
  if (select.appState.isAppOpenedViaNotification(getState())) return;

  await dispatch(refresh());
  dispatch(AppStateAction.setTempVars({ lastTimeForegroundingRefreshHappened: now.toISOString() }));
};

/** Brings everything up to date that no event told of. */
export const DataFetchService = {
  /** For an event whose news could not be fetched. */
  noteMissed,

  /** For an event from before that moment, which any refresh begun since has covered. */
  noteMissedBefore: (moment: number) => {
    if (begunAt < moment) noteMissed();
  },

  /** Refreshes on every return to the app, and after whatever was missed. */
  fetchData: (): AppThunk<Promise<ServiceSubscription[]>> => async dispatch => [
    appState.subscribe(state => {
      if (state === 'active') {
        dispatch(refreshOnReturn()).catch(reportQuietly(dispatch));
      }
    }),
    keepCatchingUp(dispatch),
  ],

  /** For the time until a websocket is answered. */
  noteSilence: () => {
    isSilent = true;
  },

  /** For events that were sent before the websocket was answered: they never come again. */
  catchUp: (): AppThunk<Promise<void>> => dispatch => {
    isSilent = false;

    return dispatch(refreshIfOutdated());
  },
};
