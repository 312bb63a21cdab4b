import type { NavigatorScreenParams } from '@react-navigation/native';

import type { ESignInFlow, RouteConstants, StructuredDirectoryType } from '../constants';
import type { Community } from '../store/model';
import type {
  CareAskFlowParams,
  CareOfferFlowParams,
  MainRouteParams,
  PrivateRouteParams,
  SwapFlowParams,
  TabRouteParams,
} from './privateRouteParams';

/** What each route takes; a route that is not listed can't be navigated to. */
export type AuthRouteParams = {
  [RouteConstants.auth.SIGNUP_WITH_PHONE]: { signInFlow: ESignInFlow };
  [RouteConstants.auth.CONFIRM_CODE]: {
    /** In E.164 form. */
    phone: string;
    signInFlow: ESignInFlow;
    isExistingUser: boolean;
  };
};

/** The steps between a family's first sign-in and the tabs. */
export type SetUpRouteParams = {
  [RouteConstants.auth.JOIN_TANDREL]: undefined;
  [RouteConstants.auth.CONFIRM_COMMUNITY]: undefined;
  [RouteConstants.auth.CONFIRM_EMAIL]: undefined;
  [RouteConstants.auth.CONFIRM_ADDITIONAL_NUMBER]: undefined;
  [RouteConstants.auth.WRONG_ADDITIONAL_PHONE_NUMBER]: undefined;
  [RouteConstants.auth.ACCOUNT_SETUP_INFORMATION]:
    | {
        hideBackButton?: boolean;
        isComingFromWrongAdditionalNumberScreen?: boolean;
        didSeparateAccounts?: boolean;
      }
    | undefined;
  [RouteConstants.auth.SET_PROFILE_NAME]: { onboarding?: boolean } | undefined;
  [RouteConstants.auth.SET_PROFILE_PHOTO]: undefined;
  [RouteConstants.auth.SET_CHILD_NAME]: undefined;
  [RouteConstants.auth.ADD_FAMILY_MEMBERS]: undefined;
  [RouteConstants.auth.FAMILY_MEMBERS_ACCESS]: undefined;
  [RouteConstants.auth.FAMILY_MEMBERS_PHONE_NUMBERS]: undefined;
  [RouteConstants.auth.SURVEY]: undefined;
  [RouteConstants.auth.AI_BUDDY_WELCOME]: undefined;
  [RouteConstants.auth.ONBOARDING_COMMUNITY_PREVIEW]: undefined;
  [RouteConstants.auth.ONBOARDING_COMMUNITY_STRUCTURE]: {
    name: string;
    note: string;
    type: StructuredDirectoryType;
    zipcode: string;
  };
  [RouteConstants.auth.BECOME_AI_BUDDY]: {
    /** The tree to create, its root first. */
    communityStructureAsArray: Community[];
    communityMemberships: Community[];
    zipcode: string;
  };
};

export type CarouselRouteParams = {
  [RouteConstants.private.ONBOARDING_INTERSTITIAL]: undefined;
  [RouteConstants.private.ONBOARDING_CAROUSEL]: undefined;
};

export type RootRouteParams = {
  [RouteConstants.public.MAIN]: NavigatorScreenParams<MainRouteParams> | undefined;
  [RouteConstants.public.PROFILE]: undefined;
  [RouteConstants.public.AUTH]: NavigatorScreenParams<AuthRouteParams>;
  [RouteConstants.public.CAROUSEL]: NavigatorScreenParams<CarouselRouteParams> | undefined;
  [RouteConstants.public.LOADING]: undefined;
};

/** Any screen can be reached from any other by its name alone, so the routes of all navigators stand together. */
export type RouteParams = RootRouteParams &
  AuthRouteParams &
  SetUpRouteParams &
  CarouselRouteParams &
  MainRouteParams &
  PrivateRouteParams &
  TabRouteParams &
  CareAskFlowParams &
  CareOfferFlowParams &
  SwapFlowParams;

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the library reads the routes from it
    interface RootParamList extends RouteParams {}
  }
}
