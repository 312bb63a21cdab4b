import { SwapType } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { CareToolDraft } from '../../../store/slices';
import { CareCard } from '../cards/CareCard';

type Props = { swapType: SwapType; draft: CareToolDraft; onDetailsChanged?: (details: string) => void };

/** A swap names the own family; an ask and an offer are "from You". */
export const DraftCard = ({ swapType, draft, onDetailsChanged }: Props) => {
  const self = useAppSelector(select.selfUser.data);

  return (
    <CareCard
      swapType={swapType}
      tool={draft}
      creator={swapType === SwapType.CARE_SWAP ? self : undefined}
      onDetailsChanged={onDetailsChanged}
    />
  );
};
