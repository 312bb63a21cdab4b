import type { ListCounters, ListEnvelope } from '../../types';
import { batch } from '../batch';
import { maybeUpdateVersionedState } from '../model';
import { select } from '../selectors';
import type { AppDispatch, AppThunk, RootState } from '../types';
import { ask } from './ask';
import { MinimalUserAction } from './MinimalUserAction';
import { updateLocalUser } from './updateLocalUser';

/** Loads one of the household's lists and stores it, unless a newer version of it is here already. */
export const fetchList =
  <Entry>(
    counter: keyof ListCounters,
    request: () => Promise<ListEnvelope<Entry>>,
    store: (entries: Entry[], dispatch: AppDispatch, before: RootState) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { data, minimalUsers, _nsVersion, before } = await dispatch(ask(request));

    maybeUpdateVersionedState(select.selfUser.data(getState()), counter, _nsVersion, () =>
      batch(() => {
        dispatch(MinimalUserAction.setMinimalUsers(minimalUsers));
        store(data, dispatch, before);
        dispatch(updateLocalUser({ [counter]: _nsVersion }));
      }),
    );
  };
