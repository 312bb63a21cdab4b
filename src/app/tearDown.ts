import { RouteConstants } from '../constants';
import { logError } from '../errors';
import { UserServices } from '../live';
import { crashReporter } from '../platform/crashReporter';
import { downloads } from '../platform/downloads';
import { imageCache } from '../platform/imageCache';
import { mediaPicker } from '../platform/mediaPicker';
import { monitoring } from '../platform/monitoring';
import { resetRoot } from '../routing';
import { AnalyticsService, BackendService, KeychainService } from '../services';
import type { AppThunk } from '../store';
import { AuthAction, DeviceAction, flushState, GlobalAction } from '../store/actions';
import { CommonUtil, GlobalSpinner, Sketch, Toast } from '../utils';

const STEP_TIME_LIMIT_MS = 10_000;

/** Whatever happens to one step, the others still run: a half signed-out phone shows a family to strangers. */
const attempt = async (step: () => unknown) => {
  try {
    await Promise.race([step(), CommonUtil.sleep(STEP_TIME_LIMIT_MS)]);
  } catch (error) {
    await logError(error)();
  }
};

/** For what the next step need not wait for. */
const begin = (step: () => unknown) => {
  attempt(step).catch(error => console.error(error));
};

const welcome = { index: 0, routes: [{ name: RouteConstants.public.CAROUSEL }] };

/** Signs out: removes every trace of the user from the device and leads back to the welcome. */
export const tearDown =
  (shouldDeleteToken: boolean): AppThunk<Promise<void>> =>
  async dispatch => {
    GlobalSpinner.show();

    if (shouldDeleteToken) {
      await attempt(() => dispatch(AuthAction.deleteToken()));
    }

    await attempt(() => KeychainService.removeAccessToken());
    await attempt(() => dispatch(UserServices.stop()));
    // The backend goes on sending this family's messages if it could not be reached above.
    begin(() => dispatch(DeviceAction.giveUpFcmToken()));
    await attempt(() => GlobalSpinner.hide());
    Toast.clear();

    // The welcome comes before the data goes, or the screens beneath would redraw without their user.
    begin(() => resetRoot(welcome));

    await attempt(() => AnalyticsService.reset());
    BackendService.removeAccessToken();
    dispatch(GlobalAction.resetUserData());
    Sketch.endAll();

    // By itself the device would keep the data for some seconds more.
    begin(() => dispatch(flushState()));
    begin(() => imageCache.clearMemory());
    begin(() => imageCache.clearDisk());
    begin(() => downloads.clear());
    begin(() => mediaPicker.clear());

    await attempt(() => crashReporter.setUser(null));
    await attempt(() => monitoring.setUser({}));
  };
