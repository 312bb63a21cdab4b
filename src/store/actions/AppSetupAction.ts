import { crashReporter } from '../../platform/crashReporter';
import { monitoring } from '../../platform/monitoring';
import { identifyUser } from '../../services';
import { select } from '../selectors';
import type { AppThunk } from '../types';
import { AppDataAction } from './AppDataAction';
import { AppStateAction } from './AppStateAction';
import { reportQuietly } from './reportQuietly';
import { UserAction } from './UserAction';

export const AppSetupAction = {
  /** Runs whenever it turns out that somebody is signed in. */
  setup: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (!select.appState.appOpenTsForUserGuidePromo(getState())) {
      dispatch(AppStateAction.setPermVars({ appOpenTsForUserGuidePromo: new Date().toISOString() }));
    }
    await dispatch(UserAction.maybeUpdateTimeZone()).catch(reportQuietly(dispatch));
    await dispatch(AppDataAction.fetchAppData());

    const user = select.selfUser.data(getState());
    crashReporter.setUser({ id: String(user.id) });
    await identifyUser(user);
    await monitoring.setUser({ id: user.id });
  },
};
