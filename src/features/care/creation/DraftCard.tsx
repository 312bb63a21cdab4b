import { SwapType } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { CareAskCard, CareOfferCard, CareSwapCard } from '../cards/CareCard';
import type { CareToolDraft } from '../careKinds';

type Props = { swapType: SwapType; draft: CareToolDraft; onDetailsChanged?: (details: string) => void };

/** A swap names the own family; an ask and an offer are "from You". */
export const DraftCard = ({ swapType, draft, ...editor }: Props) => {
  const self = useAppSelector(select.selfUser.data);

  switch (swapType) {
    case SwapType.CARE_ASK:
      return <CareAskCard {...editor} data={{ extraData: { request: draft } }} />;
    case SwapType.CARE_OFFER:
      return <CareOfferCard {...editor} data={{ extraData: { offer: draft } }} />;
    case SwapType.CARE_SWAP:
      return <CareSwapCard {...editor} data={{ extraData: { careSwap: draft, creator: self } }} />;
  }
};
