import { RouteConstants } from '../../../constants';
import {
  createAppNativeStack,
  type CareAskFlowParams,
  type CareOfferFlowParams,
  type SwapFlowParams,
} from '../../../routing';
import { flowOptions } from '../flowOptions';
import { DetailsStep } from './DetailsStep';
import { ReviewStep } from './ReviewStep';
import { FirstSlotStep, SwapOfferSlotStep } from './slotSteps';
import { useCareAskCreation, useCareOfferCreation, useCareSwapCreation } from './useStep';

const routes = RouteConstants.private;

const Stack = createAppNativeStack<CareAskFlowParams & CareOfferFlowParams & SwapFlowParams>();

const CareAskSlotSelection = () => <FirstSlotStep {...useCareAskCreation()} />;
const CareAskDetailsForm = () => <DetailsStep {...useCareAskCreation()} />;
const CareAskReview = () => <ReviewStep {...useCareAskCreation()} />;

export const CareAskFlowStack = () => (
  <Stack.Navigator screenOptions={flowOptions}>
    <Stack.Screen name={routes.CARE_ASK_SLOTS} component={CareAskSlotSelection} />
    <Stack.Screen name={routes.CARE_ASK_DETAILS} component={CareAskDetailsForm} />
    <Stack.Screen name={routes.CARE_ASK_REVIEW} component={CareAskReview} />
  </Stack.Navigator>
);

const CareOfferSlotSelection = () => <FirstSlotStep {...useCareOfferCreation()} />;
const CareOfferDetailsForm = () => <DetailsStep {...useCareOfferCreation()} />;
const CareOfferReview = () => <ReviewStep {...useCareOfferCreation()} />;

export const CareOfferFlowStack = () => (
  <Stack.Navigator screenOptions={flowOptions}>
    <Stack.Screen name={routes.CARE_OFFER_SLOTS} component={CareOfferSlotSelection} />
    <Stack.Screen name={routes.CARE_OFFER_DETAILS} component={CareOfferDetailsForm} />
    <Stack.Screen name={routes.CARE_OFFER_REVIEW} component={CareOfferReview} />
  </Stack.Navigator>
);

const CareSwapSlotSelection = () => <FirstSlotStep {...useCareSwapCreation()} />;
const SwapOfferSlotSelection = () => <SwapOfferSlotStep {...useCareSwapCreation()} />;
const CareSwapDetailsForm = () => <DetailsStep {...useCareSwapCreation()} />;
const SwapReview = () => <ReviewStep {...useCareSwapCreation()} />;

export const SwapFlowStack = () => (
  <Stack.Navigator screenOptions={flowOptions}>
    <Stack.Screen name={routes.CARE_SWAP_SLOTS} component={CareSwapSlotSelection} />
    <Stack.Screen name={routes.SWAP_OFFER_SLOTS} component={SwapOfferSlotSelection} />
    <Stack.Screen name={routes.CARE_SWAP_DETAILS} component={CareSwapDetailsForm} />
    <Stack.Screen name={routes.SWAP_REVIEW} component={SwapReview} />
  </Stack.Navigator>
);
