import { CommonActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';

import { useBegun } from '../../../hooks';
import { useCloseFlow, useGuard } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import type { ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { SlotOption } from '../../../types';
import type { CareToolDraft } from '../careKinds';
import { askFlow, offerFlow, swapFlow, type CareFlow, type CareSteps } from './careFlows';

type StepRoute = RouteProp<
  Record<string, Partial<Record<CareFlow['idParam'] | 'groupChatId', number>> | undefined>
>;

/** The backend gives all slots new ids with every change. */
const withoutId = ({ slotDate, slotInDay, optionType }: SlotOption): SlotOption => ({
  slotDate,
  slotInDay,
  ...(optionType && { optionType }),
});

const toDraft = ({ id, details, slotOptions, parentGroupChat }: ResolvedCareTool): CareToolDraft => ({
  id,
  details: details ?? undefined,
  slotOptions: slotOptions.map(withoutId),
  parentGroupChat: parentGroupChat ?? undefined,
});

/**
 * What a step works with. The steps of a flow write one tool together; what they leave alone stays as it is stored.
 * Each leaves when the edited tool or the chat of a new one is gone.
 */
const useStep = (flow: CareFlow) => {
  const navigation = useNavigation();
  const { params } = useRoute<StepRoute>();
  const { groupChatId, [flow.idParam]: id } = params ?? {};
  const begun = id ? `${flow.kind.name} ${id}` : `new ${flow.kind.name} in ${groupChatId}`;
  const [changes, write] = useBegun<CareToolDraft>(begun);
  const stored = useParameterizedSelector(flow.kind.byId, id);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, groupChatId);

  const { shouldRender } = useGuard(id ? stored : !groupChatId || chat);

  return {
    flow,
    begun,
    isEditFlow: !!id,
    shouldRender,
    frame: { title: flow.titles[id ? 'edit' : 'create'], onClose: useCloseFlow(begun) },
    draft: { ...(stored ? toDraft(stored) : { parentGroupChat: groupChatId }), ...changes },
    update: (further: CareToolDraft) => write({ ...changes, ...further }),
    openNext: (step: keyof CareSteps) => navigation.dispatch(CommonActions.navigate(step, params)),
  };
};

export type StepProps = ReturnType<typeof useStep>;

export const useCareAskCreation = () => useStep(askFlow);
export const useCareOfferCreation = () => useStep(offerFlow);
export const useCareSwapCreation = () => useStep(swapFlow);
