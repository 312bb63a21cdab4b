import { Keyboard } from 'react-native';

import { Button, LiveText } from '../../../components';
import { useValidator } from '../../../hooks';
import { textValidatorCreator } from '../../../validation';
import { MAX_DETAILS_LENGTH } from '../cards/DetailsEditor';
import { CareStep, useWayBack } from '../CareStep';
import { StepHeading } from '../StepHeading';
import { DraftCard } from './DraftCard';
import type { StepProps } from './useStep';

const detailsRule = textValidatorCreator(3, MAX_DETAILS_LENGTH, 'Description');

export const DetailsStep = (step: StepProps) => {
  const { flow, draft, update, openNext, shouldRender, frame } = step;
  const { details = '' } = draft;
  const wayBack = useWayBack();
  const { error, showError } = useValidator(details, detailsRule, true);

  const goOn = () => {
    Keyboard.dismiss();
    openNext(flow.review);
  };

  if (!shouldRender) return null;

  return (
    <CareStep
      {...frame}
      {...wayBack}
      footer={<Button.Primary label="Next" disabled={!detailsRule.isValidSync(details)} onPress={goOn} />}
    >
      <StepHeading text="Add details" />
      <DraftCard
        swapType={flow.kind.swapType}
        draft={draft}
        onDetailsChanged={text => update({ details: text })}
      />
      {showError && !!error && <LiveText variant="smallMedium" color="lightRed" text={error} />}
    </CareStep>
  );
};
