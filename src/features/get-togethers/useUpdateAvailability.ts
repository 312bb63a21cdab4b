import { useAppDispatch, useSaving } from '../../store';
import { AvailabilityAction } from '../../store/actions';
import { getUpdateBody, type AvailabilityPatch } from '../../store/model';
import type { Availability } from '../../types';

/** `update` saves a get-together under the spinner, and resolves with whether the caller may go on. */
export const useUpdateAvailability = (id: number | undefined) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner, isUnanswered } = useSaving();

  const update = (patchFor: (newest: Availability) => AvailabilityPatch) =>
    saveUnderSpinner(async () => {
      if (!id) return;
      await dispatch(
        AvailabilityAction.updateAvailability(id, newest => getUpdateBody(newest, patchFor(newest))),
      );
    });

  return { update, isUnanswered };
};
