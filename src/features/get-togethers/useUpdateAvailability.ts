import { useAppDispatch, useParameterizedSelector } from '../../store';
import { AvailabilityAction } from '../../store/actions';
import { getUpdateBody, type AvailabilityPatch } from '../../store/model';
import { select } from '../../store/selectors';
import { GlobalSpinner } from '../../utils';

/** `update` leaves the spinner up when it fails; the caller hides it. */
export const useUpdateAvailability = (id: number | undefined) => {
  const dispatch = useAppDispatch();
  const stored = useParameterizedSelector(select.availabilities.byId, id);
  const selections = useParameterizedSelector(select.availabilities.selectionsById, id);

  const update = async (patch: AvailabilityPatch) => {
    if (!stored) return;
    GlobalSpinner.show();
    await dispatch(AvailabilityAction.updateAvailability(getUpdateBody(stored, selections, patch)));
    await GlobalSpinner.hide();
  };

  return { update };
};
