/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import { RouteConstants } from '../../constants';
import { createAppNativeStack, getScreenComponent, type CarouselRouteParams } from '../../routing';

const Stack = createAppNativeStack<CarouselRouteParams>();

const interstitial = getScreenComponent(
  () => require('./OnboardingInterstitialScreen/OnboardingInterstitialScreen').OnboardingInterstitialScreen,
);
const carousel = getScreenComponent(
  () => require('./OnboardingCarousel/OnboardingCarousel').OnboardingCarousel,
);

export const CarouselStack = () => (
  <Stack.Navigator
    initialRouteName={RouteConstants.private.ONBOARDING_INTERSTITIAL}
    screenOptions={{ headerShown: false, gestureEnabled: false }}
  >
    <Stack.Screen name={RouteConstants.private.ONBOARDING_INTERSTITIAL} getComponent={interstitial} />
    <Stack.Screen
      name={RouteConstants.private.ONBOARDING_CAROUSEL}
      getComponent={carousel}
      options={{ animation: 'fade' }}
    />
  </Stack.Navigator>
);
