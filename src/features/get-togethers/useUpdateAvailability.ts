import { useIsUnanswered } from '../../hooks';
import { saveChanges } from '../../services';
import { useAppDispatch, useSaving } from '../../store';
import { AvailabilityAction } from '../../store/actions';
import { getUpdateBody, type AvailabilityPatch } from '../../store/model';
import type { Availability } from '../../types';
import type { Sketch, Together } from '../../utils';

type Update<Values> = {
  stored: Values;
  together?: Together<Values>;
  patchFor: (newest: Availability, changes: Partial<Values>) => AvailabilityPatch;
};

/** `update` saves the changes to a get-together under the spinner, and resolves with whether the caller may go on. */
export const useUpdateAvailability = <Values extends object>(
  id: number | undefined,
  sketch: Sketch<Partial<Values>>,
) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();

  const update = (values: Values, { stored, together, patchFor }: Update<Values>) =>
    saveUnderSpinner(async () => {
      if (!id) return;
      await saveChanges(sketch, values, {
        stored,
        together,
        bodyOf: body => body,
        send: changes =>
          dispatch(
            AvailabilityAction.updateAvailability(id, newest =>
              getUpdateBody(newest, patchFor(newest, changes)),
            ),
          ),
      });
    });

  return { update, isUnanswered: useIsUnanswered(sketch) };
};
