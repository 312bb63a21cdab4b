import type { NavigatorScreenParams } from '@react-navigation/native';

import type { ESignInFlow, RouteConstants } from '../constants';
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

/** The steps of the profile set-up that its dialogs lead to; the others are known to that stack alone. */
export type SetUpRouteParams = {
  [RouteConstants.auth.ACCOUNT_SETUP_INFORMATION]:
    | {
        hideBackButton?: boolean;
        isComingFromWrongAdditionalNumberScreen?: boolean;
        didSeparateAccounts?: boolean;
      }
    | undefined;
  [RouteConstants.auth.SET_PROFILE_NAME]: { onboarding?: boolean } | undefined;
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
