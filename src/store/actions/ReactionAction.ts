import { BackendService } from '../../services';
import type { Availability, ItemEnvelope } from '../../types';
import type { AppThunk } from '../types';
import { ask } from './ask';
import { AvailabilityAction } from './AvailabilityAction';

/** The answer shows only once the backend has taken it. */
const answer =
  (request: () => Promise<ItemEnvelope<Availability>>): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(AvailabilityAction.saveAvailability(await dispatch(ask(request))));
  };

/** What an invited family answers to a get-together. */
export const ReactionAction = {
  /** Cannot come. */
  sendWave: (availabilityId: number, comment?: string) =>
    answer(() => BackendService.sendWave(availabilityId, comment)),

  /** Joins. */
  sendFingersCrossed: (availabilityId: number, comment?: string) =>
    answer(() => BackendService.sendFingersCrossed(availabilityId, comment)),

  revokeFingersCrossed: (availabilityId: number) =>
    answer(() => BackendService.revokeFingersCrossed(availabilityId)),
};
