import { useAppDispatch, useParameterizedSelector, useSaving } from '../../store';
import { AvailabilityAction } from '../../store/actions';
import { getUpdateBody, type AvailabilityPatch } from '../../store/model';
import { select } from '../../store/selectors';

/** `update` saves a get-together under the spinner, and resolves with whether the caller may go on. */
export const useUpdateAvailability = (id: number | undefined) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner, isUnanswered } = useSaving();
  const stored = useParameterizedSelector(select.availabilities.byId, id);
  const selections = useParameterizedSelector(select.availabilities.selectionsById, id);

  const update = (patch: AvailabilityPatch) =>
    saveUnderSpinner(async () => {
      if (!stored) return;
      await dispatch(AvailabilityAction.updateAvailability(getUpdateBody(stored, selections, patch)));
    });

  return { update, isUnanswered };
};
