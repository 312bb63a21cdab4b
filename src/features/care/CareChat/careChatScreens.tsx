import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { careAskKind, careOfferKind, careSwapKind } from '../careKinds';
import { SwapChat } from './SwapChat';

const routes = RouteConstants.private;

export const CareAskMessaging = () => {
  const navigation = useNavigation();
  const params = useRouteParams(routes.CARE_ASK_MESSAGES);
  const { careAskId } = params;

  return (
    <SwapChat
      kind={careAskKind}
      toolId={careAskId}
      label="Care ask"
      icon="Sos"
      params={params}
      onAcceptPressed={() => navigation.navigate(routes.CARE_ASK_ACCEPTANCE, { careAskId })}
    />
  );
};

export const CareOfferMessaging = () => {
  const navigation = useNavigation();
  const params = useRouteParams(routes.CARE_OFFER_MESSAGES);
  const { offerId } = params;

  return (
    <SwapChat
      kind={careOfferKind}
      toolId={offerId}
      label="Care offer"
      icon="Gift"
      params={params}
      onAcceptPressed={() => navigation.navigate(routes.CARE_OFFER_ACCEPTANCE, { offerId })}
    />
  );
};

export const CareSwapMessaging = () => {
  const navigation = useNavigation();
  const params = useRouteParams(routes.CARE_SWAP_MESSAGES);
  const firstStep = { screen: routes.CARE_SWAP_GIVE, params: { careSwapId: params.swapId } };

  return (
    <SwapChat
      kind={careSwapKind}
      toolId={params.swapId}
      label="Care swap"
      icon="HeartHandshake"
      params={params}
      onAcceptPressed={() => navigation.navigate(routes.SWAP_ACCEPTANCE_STACK, firstStep)}
    />
  );
};
