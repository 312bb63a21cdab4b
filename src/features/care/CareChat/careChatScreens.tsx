import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { careAskKind, careOfferKind, careSwapKind } from '../careKinds';
import { CareToolChat } from './CareToolChat';

const { CARE_ASK_MESSAGES, CARE_OFFER_MESSAGES, CARE_SWAP_MESSAGES } = RouteConstants.private;

export const CareAskMessaging = () => {
  const { careAskId, autoFocusInput } = useRouteParams(CARE_ASK_MESSAGES);

  return <CareToolChat kind={careAskKind} toolId={careAskId} autoFocusInput={autoFocusInput} />;
};

export const CareOfferMessaging = () => {
  const { offerId, autoFocusInput } = useRouteParams(CARE_OFFER_MESSAGES);

  return <CareToolChat kind={careOfferKind} toolId={offerId} autoFocusInput={autoFocusInput} />;
};

export const CareSwapMessaging = () => {
  const { swapId, autoFocusInput } = useRouteParams(CARE_SWAP_MESSAGES);

  return <CareToolChat kind={careSwapKind} toolId={swapId} autoFocusInput={autoFocusInput} />;
};
