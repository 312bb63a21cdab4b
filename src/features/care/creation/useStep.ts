import { useCloseFlow, useGuard } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import type { CareToolDraft } from '../../../store/slices';
import { useWayBack } from '../CareStep';
import { useCareAskCreation, useCareOfferCreation, useCareSwapCreation } from '../draftHooks';
import { askFlow, offerFlow, swapFlow, type CareFlow } from './careFlows';

/** What a step works with, whichever kind of tool its flow writes. */
export type StepProps = {
  flow: CareFlow;
  draft: CareToolDraft;
  update: (changes: CareToolDraft) => void;
  isEditFlow: boolean;
};

export const useAskStep = (): StepProps => {
  const { request, updateRequest, isEditFlow } = useCareAskCreation();

  return { flow: askFlow, draft: request, update: updateRequest, isEditFlow };
};

export const useOfferStep = (): StepProps => {
  const { offer, updateOffer, isEditFlow } = useCareOfferCreation();

  return { flow: offerFlow, draft: offer, update: updateOffer, isEditFlow };
};

export const useSwapStep = (): StepProps => {
  const { careSwap, updateCareSwap, isEditFlow } = useCareSwapCreation();

  return { flow: swapFlow, draft: careSwap, update: updateCareSwap, isEditFlow };
};

/** The frame of every step after the first, which leaves when the edited tool is deleted. */
export const useLaterStep = ({ flow, draft, isEditFlow }: StepProps) => {
  const closeFlow = useCloseFlow();
  const wayBack = useWayBack();
  const { shouldRender } = useGuard(useParameterizedSelector(flow.kind.byId, draft.id), !isEditFlow);

  return {
    shouldRender,
    frame: { ...wayBack, title: flow.titles[isEditFlow ? 'edit' : 'create'], onClose: closeFlow },
  };
};
