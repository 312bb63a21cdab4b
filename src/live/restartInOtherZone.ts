import { appState } from '../platform/appState';
import { links } from '../platform/links';
import { push } from '../platform/push';
import { timeZone } from '../platform/timeZone';
import { updates } from '../platform/updates';
import { BackendService } from '../services';
import type { AppThunk, RootState } from '../store';
import { AppStateAction, flushState, reportQuietly } from '../store/actions';
import { select } from '../store/selectors';
import { Sketch } from '../utils';
import type { ServiceSubscription } from './ServiceSubscription';

/** Comes before the refresh on a return, and after the alert or link that has brought the parent back. */
const CHECK_INTERVAL_MS = 400;

const isIdle = (state: RootState) =>
  Sketch.areBlank() &&
  BackendService.isIdle() &&
  select.pendingMessages.data(state).groupChatPendingMessage.length === 0;

/**
 * After a return in another time zone the app starts anew, as soon as nothing is begun or being sent. Whoever was led
 * somewhere by an alert or a link stays there until the next return.
 */
export const restartInOtherZone =
  (): AppThunk<Promise<ServiceSubscription[]>> => async (dispatch, getState) => {
    let timer: ReturnType<typeof setInterval> | undefined;
    let isLed = false;

    const check = async () => {
      if (isLed || !isIdle(getState())) return;
      dispatch(AppStateAction.setPermVars({ restartedAt: Date.now() }));
      await dispatch(flushState());
      if (!isIdle(getState())) return;
      clearInterval(timer);
      await updates.restart();
    };

    return [
      push.onOpened(() => (isLed = true)),
      links.subscribe(() => (isLed = true)),
      appState.subscribe(state => {
        clearInterval(timer);
        if (state === 'background') isLed = false;
        if (state !== 'active' || !timeZone.isOutdated()) return;
        timer = setInterval(() => check().catch(reportQuietly(dispatch)), CHECK_INTERVAL_MS);
      }),
      { remove: () => clearInterval(timer) },
    ];
  };
