import { ESignInFlow, RouteConstants, urls } from '../constants';
import type { RootState } from '../store';
import { select } from '../store/selectors';
import type { ResetState } from './rootNavigation';

/** Where a signed-out user begins: at the welcome, or at phone entry when the other parent sent the link. */
export const signedOutLanding = (state: RootState): ResetState => {
  const link = select.appState.branchParams(state)?.['~referring_link'] ?? '';

  if (!urls.PARTNER_JOINING.includes(link)) {
    return { index: 0, routes: [{ name: RouteConstants.public.CAROUSEL }] };
  }

  return {
    index: 1,
    routes: [
      {
        name: RouteConstants.public.CAROUSEL,
        params: { screen: RouteConstants.private.ONBOARDING_CAROUSEL },
      },
      {
        name: RouteConstants.public.AUTH,
        params: {
          screen: RouteConstants.auth.SIGNUP_WITH_PHONE,
          params: { signInFlow: ESignInFlow.EXISTING_USER },
        },
      },
    ],
  };
};

/** Where the app begins after its start and after a sign-in. */
export const landing = (state: RootState): ResetState => {
  if (!select.appState.hasAccessToken(state)) return signedOutLanding(state);

  const isAtHome = select.userFlags.data(state).hasOnboarded && select.selfUser.directories(state).length > 0;

  return {
    index: 0,
    routes: [{ name: isAtHome ? RouteConstants.public.MAIN : RouteConstants.public.PROFILE }],
  };
};
