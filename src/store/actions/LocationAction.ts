import { LocationInfoService } from '../../services';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';

export const LocationAction = {
  /** A phone that tells no country leaves the one that was chosen. */
  fetchCountryCode: (): AppThunk<Promise<void>> => async dispatch => {
    const countryCode = await LocationInfoService.getCountryCode();
    if (countryCode) dispatch(AppStateAction.updateUserCountryCode(countryCode));
  },
};
