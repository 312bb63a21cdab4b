import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { RouteConstants } from '../../../constants';
import { InterstitialScreen } from '../InterstitialScreen/InterstitialScreen';

const DISPLAY_TIME_MS = 3400;

export const OnboardingInterstitialScreen = () => {
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(
        // In its place: on Android the way back from the welcome leaves the app.
        () => navigation.dispatch(StackActions.replace(RouteConstants.private.ONBOARDING_CAROUSEL)),
        DISPLAY_TIME_MS,
      );

      return () => clearTimeout(timer);
    }, [navigation]),
  );

  return <InterstitialScreen mainTitle={'Shared parenting\nis\njoyful parenting'} mainTitleGradient />;
};
