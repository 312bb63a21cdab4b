import { SwapType } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { CareAskCard, CareOfferCard, CareSwapCard } from '../cards/CareCard';
import type { CareToolDraft } from '../careKinds';

type Props = { swapType: SwapType; draft: CareToolDraft; onDetailsChanged?: (details: string) => void };

/** A swap names the own family; an ask and an offer are "from You". */
export const DraftCard = ({ swapType, draft, onDetailsChanged }: Props) => {
  const self = useAppSelector(select.selfUser.data);
  const controls = { isDraft: true, onDetailsChanged };

  switch (swapType) {
    case SwapType.CARE_ASK:
      return <CareAskCard {...controls} data={{ extraData: { request: draft } }} />;
    case SwapType.CARE_OFFER:
      return <CareOfferCard {...controls} data={{ extraData: { offer: draft } }} />;
    case SwapType.CARE_SWAP:
      return <CareSwapCard {...controls} data={{ extraData: { careSwap: draft, creator: self } }} />;
  }
};
