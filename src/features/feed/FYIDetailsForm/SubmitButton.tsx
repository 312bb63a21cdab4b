import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { Button, Dialog } from '../../../components';
import { useIsUnanswered } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import type { ResolvedFyi } from '../../../store/model';
import type { Sketch } from '../../../utils';
import type { FormMode } from './formMode';
import { hasOtherDates, type FyiForm, type FyiValues } from './formValues';
import { saveFyi } from './saveFyi';

type Props = {
  form: FyiForm;
  fyi: ResolvedFyi | null;
  sketch: Sketch<Partial<FyiValues>>;
  mode: FormMode;
};

/** Saves the form; of one date of a series it first asks how far the change reaches. */
export const SubmitButton = ({ form, fyi, sketch, mode }: Props) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  const { saveUnderSpinner } = useSaving();
  const isUnanswered = useIsUnanswered(sketch);
  const { isValid, isDirty, isSubmitting } = useFormState({ control: form.control });
  const [isAsking, setIsAsking] = useState(false);
  const [areDatesChanged, setAreDatesChanged] = useState(false);
  const { submitLabel, isEditing, isReview } = mode;

  const submit = (shouldUpdateRecurrentSeries?: boolean) => {
    setIsAsking(false);

    return form.handleSubmit(values =>
      saveUnderSpinner(() =>
        dispatch(saveFyi({ sketch, mode, fyi, values, shouldUpdateRecurrentSeries }, { close })),
      ),
    )();
  };

  const press = async () => {
    Keyboard.dismiss();
    if (!isEditing || !fyi?.recurrenceInfo) return submit();
    setAreDatesChanged(hasOtherDates(sketch, form.getValues(), fyi));
    setIsAsking(true);
  };

  const question = areDatesChanged
    ? {
        dialogueText:
          'Changing date information means that only this instance of the recurring series will be updated',
        proceedButtonText: 'Update this instance',
      }
    : {
        dialogueText: 'Update all occurrences of this FYI?',
        proceedButtonText: 'Yes',
        cancelButtonText: 'No, just this instance',
      };

  return (
    <>
      <Button.Primary
        label={submitLabel}
        disabled={!isValid || isSubmitting || !(isDirty || isReview || isUnanswered)}
        onPress={press}
      />
      <Dialog
        {...question}
        showDialog={isAsking}
        dismissDialog={() => setIsAsking(false)}
        shouldShowCloseButton
        onProceed={() => submit(!areDatesChanged)}
        onCancel={() => submit(false)}
      />
    </>
  );
};
