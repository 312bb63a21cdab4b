import { CommonActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';

import { SwapType } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useCloseFlow, useGuard } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import type { ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import { sketchesBy } from '../../../utils';
import type { CareToolDraft } from '../careKinds';
import { askFlow, offerFlow, swapFlow, type CareFlow, type CareSteps } from './careFlows';
import { toDraft, withChanges, type CareToolChanges } from './draft';

/** A new tool goes by the chat that it is for. */
const toolSketchOf = sketchesBy<[kind: string, id?: number, groupChatId?: number], CareToolChanges>();

type StepRoute = RouteProp<
  Record<string, Partial<Record<CareFlow['idParam'] | 'groupChatId', number>> | undefined>
>;

/**
 * What a step works with. The steps of a flow write one tool together; what they leave alone stays as it is stored.
 * Each leaves when the edited tool or the chat of a new one is gone.
 */
const useStep = (flow: CareFlow) => {
  const navigation = useNavigation();
  const { params } = useRoute<StepRoute>();
  const { groupChatId, [flow.idParam]: id } = params ?? {};
  const sketch = toolSketchOf(flow.kind.name, id, id ? undefined : groupChatId);
  const [changes = {}, write] = useSketch(sketch);
  const stored = useParameterizedSelector(flow.kind.byId, id);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, groupChatId);

  const { shouldRender } = useGuard(id ? stored : !groupChatId || chat);
  const change = (tool: CareToolDraft) =>
    withChanges(tool, changes, flow.kind.swapType === SwapType.CARE_SWAP);

  return {
    flow,
    sketch,
    isEditFlow: !!id,
    shouldRender,
    frame: { title: flow.titles[id ? 'edit' : 'create'], onClose: useCloseFlow(sketch) },
    draft: change(stored ? toDraft(stored) : { slotOptions: [], parentGroupChat: groupChatId }),
    changeStored: (tool: ResolvedCareTool) => change(toDraft(tool)),
    update: (further: CareToolChanges) => write({ ...changes, ...further }),
    openNext: (step: keyof CareSteps) => navigation.dispatch(CommonActions.navigate(step, params)),
  };
};

export type StepProps = ReturnType<typeof useStep>;

export const useCareAskCreation = () => useStep(askFlow);
export const useCareOfferCreation = () => useStep(offerFlow);
export const useCareSwapCreation = () => useStep(swapFlow);
