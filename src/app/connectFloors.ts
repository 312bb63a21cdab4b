import { connectErrors } from '../errors';
import { cards } from '../navigation/cards';
import { exposeStore } from '../platform/journeyHandle';
import { connectCards } from '../routing';
import { BackendService } from '../services';
import { connectSignOut, store } from '../store';
import { AuthAction } from '../store/actions';
import { select } from '../store/selectors';
import { tearDown } from './tearDown';

/** Hands lower floors what they call but may not import. */
export const connectFloors = () => {
  connectErrors({
    signOut: () => store.dispatch(AuthAction.signOut()),
    signedInUserId: () => select.selfUser.id(store.getState()),
    currentToken: BackendService.getAccessToken,
  });
  connectSignOut(shouldDeleteToken => store.dispatch(tearDown(shouldDeleteToken)));
  connectCards(cards);
  exposeStore(store);
};
