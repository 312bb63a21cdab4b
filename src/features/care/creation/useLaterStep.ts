import { useCloseFlow, useGuard } from '../../../routing';
import { useCareToolCreation } from '../useCareToolCreation';
import type { CareFlow } from './careFlows';

/** What every step after the first needs: the draft, and its frame. It leaves when the edited tool is deleted. */
export const useLaterStep = ({ kind, titles }: CareFlow) => {
  const { stored, ...creation } = useCareToolCreation(kind);
  const closeFlow = useCloseFlow();
  const { shouldRender } = useGuard(stored, !creation.isEditFlow);
  const frame = {
    title: titles[creation.isEditFlow ? 'edit' : 'create'],
    canGoBack: true,
    onClose: closeFlow,
  };

  return { ...creation, shouldRender, frame };
};
