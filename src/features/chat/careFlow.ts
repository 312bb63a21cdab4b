import { EToolType, RouteConstants } from '../../constants';

const routes = RouteConstants.private;

/** Where a care tool is written for a group chat; one that has an id already is edited there. */
export const careFlow = {
  [EToolType.CARE_ASK]: (groupChatId?: number, careAskId?: number) => ({
    name: routes.CARE_ASK_STACK,
    params: { screen: routes.CARE_ASK_SLOTS, params: { groupChatId, careAskId } },
  }),
  [EToolType.CARE_OFFER]: (groupChatId?: number, careOfferId?: number) => ({
    name: routes.CARE_OFFER_STACK,
    params: { screen: routes.CARE_OFFER_SLOTS, params: { groupChatId, careOfferId } },
  }),
  [EToolType.CARE_SWAP]: (groupChatId?: number, careSwapId?: number) => ({
    name: routes.SWAP_STACK,
    params: { screen: routes.CARE_SWAP_SLOTS, params: { groupChatId, careSwapId } },
  }),
};
