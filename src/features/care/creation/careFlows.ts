import type { NUXBullet } from '../../../components';
import { RouteConstants } from '../../../constants';
import type { CareAskFlowParams, CareOfferFlowParams, SwapFlowParams } from '../../../routing';
import type { AppThunk, RootState } from '../../../store';
import { UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { careAskKind, careOfferKind, careSwapKind, type CareKind } from '../careKinds';

const routes = RouteConstants.private;

export type CareSteps = CareAskFlowParams & CareOfferFlowParams & SwapFlowParams;

/** What the flows that write the three kinds differ in. */
export type CareFlow = {
  kind: CareKind;
  /** Of the first step; it names the tool that is edited. */
  idParam: 'careAskId' | 'careOfferId' | 'careSwapId';
  titles: { create: string; edit: string };
  slotQuestion: string;
  afterSlots: keyof CareSteps;
  review: keyof CareSteps;
  isHintDue: (state: RootState) => boolean;
  countHint: () => AppThunk;
  whatHappensNext: NUXBullet[];
};

export const askFlow: CareFlow = {
  kind: careAskKind,
  idParam: 'careAskId',
  titles: { create: 'Ask for care', edit: 'Edit care request' },
  slotQuestion: 'When do you need help?',
  afterSlots: routes.CARE_ASK_DETAILS,
  review: routes.CARE_ASK_REVIEW,
  isHintDue: select.userFlags.shouldShowCareAskReviewNux,
  countHint: UserFlagsAction.incrementCareAskOnboardingNumShown,
  whatHappensNext: [
    ['💬', 'Your care ask will be added to the group chat'],
    ['💞', 'The family who says yes suggests a specific time'],
    ['💪🏾', 'You’ve made your community stronger by letting friends help you!'],
  ],
};

export const offerFlow: CareFlow = {
  kind: careOfferKind,
  idParam: 'careOfferId',
  titles: { create: 'Offer care', edit: 'Edit care offer' },
  slotQuestion: 'When can you offer help?',
  afterSlots: routes.CARE_OFFER_DETAILS,
  review: routes.CARE_OFFER_REVIEW,
  isHintDue: select.userFlags.shouldShowCareOfferReviewNux,
  countHint: UserFlagsAction.incrementCareOfferOnboardingNumShown,
  whatHappensNext: [
    ['💬', 'Your care offer will be added to the group chat'],
    ['💞', 'Just one family can accept the offer'],
    ['💪🏾', 'You’ve made your community stronger by giving help'],
  ],
};

export const swapFlow: CareFlow = {
  kind: careSwapKind,
  idParam: 'careSwapId',
  titles: { create: 'Get + give care', edit: 'Get + give care' },
  slotQuestion: 'When do you need help?',
  afterSlots: routes.SWAP_OFFER_SLOTS,
  review: routes.SWAP_REVIEW,
  isHintDue: select.userFlags.shouldShowCareSwapReviewNux,
  countHint: UserFlagsAction.incrementCareSwapOnboardingNumShown,
  whatHappensNext: [
    ['💬', 'Your care swap will be added to the group chat'],
    ['💞', 'A swap is between you and one other family'],
    ['💪🏾', 'You’ve made your community stronger by asking for and giving help'],
  ],
};
