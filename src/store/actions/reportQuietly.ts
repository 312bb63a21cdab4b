import { handleError } from '../../errors';
import type { AppDispatch, AppThunk } from '../types';

/** For the failure of something beside the caller's own work: reported, but neither shown nor thrown on. */
export const reportQuietly =
  (dispatch: AppDispatch) =>
  (error: unknown): Promise<void> =>
    dispatch(handleError(error, null, {}, false));

/** For a step that nobody waits for. */
export const inBackground = (step: () => AppThunk<Promise<unknown>>) => (): AppThunk => dispatch => {
  dispatch(step()).catch(reportQuietly(dispatch));
};
