import { useNavigation } from '@react-navigation/native';

import { Icons } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { Theme } from '../../../theme';
import { careAskKind, careOfferKind, careSwapKind } from '../careKinds';
import { CareToolChat } from './CareToolChat';

const routes = RouteConstants.private;

const iconLook = { size: 32, stroke: Theme.palette.color.darkBrown };

export const CareAskMessaging = () => {
  const navigation = useNavigation();
  const params = useRouteParams(routes.CARE_ASK_MESSAGES);
  const { careAskId } = params;

  return (
    <CareToolChat
      kind={careAskKind}
      toolId={careAskId}
      swapType="Care ask"
      swapTypeIcon={<Icons.Sos {...iconLook} />}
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
    <CareToolChat
      kind={careOfferKind}
      toolId={offerId}
      swapType="Care offer"
      swapTypeIcon={<Icons.Gift {...iconLook} />}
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
    <CareToolChat
      kind={careSwapKind}
      toolId={params.swapId}
      swapType="Care swap"
      swapTypeIcon={<Icons.HeartHandshake {...iconLook} />}
      params={params}
      onAcceptPressed={() => navigation.navigate(routes.SWAP_ACCEPTANCE_STACK, firstStep)}
    />
  );
};
