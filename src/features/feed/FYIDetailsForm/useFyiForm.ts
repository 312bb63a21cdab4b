import { useEffect } from 'react';
import { useFormState } from 'react-hook-form';

import { useValidatedForm } from '../../../hooks';
import { useAppDispatch, useAppSelector } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Sketch } from '../../../utils';
import { fyiValidationSchema } from '../../../validation';
import type { FormMode } from './formMode';
import { getDefaultValues, timingPairs, type FyiValues } from './formValues';

/** Their rules are about other fields too, so any change may make or mend their faults. */
const dependentFields = ['endTime', 'recurrenceEndDate', 'recurrenceIntervalAndFrequency'] as const;

type Options = { sketch?: Sketch<Partial<FyiValues>>; mode: FormMode; directoryId?: number };

export const useFyiForm = (fyi: ResolvedFyi | null, { sketch, mode, directoryId }: Options) => {
  const dispatch = useAppDispatch();
  const { isEditing, isReview } = mode;
  const presetDirectory = useAppSelector(state => {
    const own = fyi?.directory?.id;
    if (isReview && !isEditing) return select.selfUser.rootForDirectoryId(state, own ?? 0)?.id;
    const communities = select.selfUser.terminalDirectories(state);

    return directoryId ?? own ?? (communities.length === 1 ? communities[0]?.id : undefined);
  });
  const form = useValidatedForm<FyiValues>(fyiValidationSchema, getDefaultValues(fyi, presetDirectory), {
    sketch,
    together: timingPairs,
    checksStored: isReview,
  });
  const { control, trigger, subscribe } = form;
  const { isDirty } = useFormState({ control });

  // What Quillet got wrong shows before any edit, as it keeps the draft from being published. A live FYI without a
  // title, as from a calendar, needs one at the first change.
  const isChecked = isReview || (isEditing && isDirty);
  useEffect(() => {
    if (isChecked) trigger().catch(reportQuietly(dispatch));
  }, [dispatch, isChecked, trigger]);

  useEffect(
    () =>
      subscribe({
        name: ['startDate', 'startTime', 'endDate', 'repeatEvent', ...dependentFields],
        formState: { values: true },
        callback: () => {
          trigger(dependentFields).catch(reportQuietly(dispatch));
        },
      }),
    [dispatch, subscribe, trigger],
  );

  return form;
};
