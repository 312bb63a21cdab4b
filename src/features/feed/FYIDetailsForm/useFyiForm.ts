import { useEffect, useState } from 'react';

import { useValidatedForm, asChange } from '../../../hooks';
import { useAppDispatch, useAppSelector } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { fyiValidationSchema } from '../../../validation';
import { getFormMode } from './formMode';
import { getDefaultValues, type FyiValues } from './formValues';

/** Their rules are about other fields too, so any change may make or mend their faults. */
const dependentFields = ['endTime', 'recurrenceEndDate', 'recurrenceIntervalAndFrequency'] as const;

type Params = { directoryId?: number; defaultValues?: { descriptionV2: string } };

export const useFyiForm = (fyi: ResolvedFyi | null, { directoryId, defaultValues: handedBack }: Params) => {
  const dispatch = useAppDispatch();
  const { isEditing, isReview } = getFormMode(fyi);
  const presetDirectory = useAppSelector(state => {
    const own = fyi?.directory?.id;
    if (isReview && !isEditing) return select.selfUser.rootForDirectoryId(state, own ?? 0)?.id;
    const communities = select.selfUser.terminalDirectories(state);

    return directoryId ?? own ?? (communities.length === 1 ? communities[0]?.id : undefined);
  });
  const [defaults] = useState(() => getDefaultValues(fyi, presetDirectory));
  const form = useValidatedForm<FyiValues>(fyiValidationSchema, defaults);
  const { trigger, setValue, subscribe } = form;

  // What Quillet or an imported calendar got wrong shows before any edit, as it keeps the form from saving.
  useEffect(() => {
    if (fyi) trigger().catch(reportQuietly(dispatch));
  }, [dispatch, fyi, trigger]);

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

  useEffect(() => {
    if (handedBack?.descriptionV2) setValue('descriptionV2', handedBack.descriptionV2, asChange);
  }, [handedBack, setValue]);

  return form;
};
