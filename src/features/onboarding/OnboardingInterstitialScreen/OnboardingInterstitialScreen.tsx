import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { RouteConstants } from '../../../constants';
import { InterstitialScreen } from '../InterstitialScreen/InterstitialScreen';

const DISPLAY_TIME_MS = 3400;

export const OnboardingInterstitialScreen = () => {
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(
        () => navigation.navigate(RouteConstants.private.ONBOARDING_CAROUSEL),
        DISPLAY_TIME_MS,
      );

      return () => clearTimeout(timer);
    }, [navigation]),
  );

  return <InterstitialScreen mainTitle={'Shared parenting\nis\njoyful parenting'} mainTitleGradient />;
};
