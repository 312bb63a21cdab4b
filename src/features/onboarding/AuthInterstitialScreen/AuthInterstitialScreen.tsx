import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { memo } from 'react';

import { RouteConstants } from '../../../constants';
import { useMonitoredEffect } from '../../../hooks';
import type { MainRouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { InterstitialScreen } from '../InterstitialScreen/InterstitialScreen';

/** Shows until the first refresh has brought the family's data. */
export const AuthInterstitialScreen = memo(function AuthInterstitialScreen() {
  const navigation = useNavigation<NavigationProp<MainRouteParams>>();
  const isUserDataLoaded = useAppSelector(select.appState.isUserDataLoaded);

  useMonitoredEffect(
    'AuthInterstitialScreen.Navigate',
    () => {
      if (isUserDataLoaded) {
        navigation.reset({ index: 0, routes: [{ name: RouteConstants.private.BOTTOM_NAVIGATOR }] });
      }
    },
    [isUserDataLoaded],
  );

  return <InterstitialScreen mainTitle={'Shared parenting\nis\njoyful parenting'} mainTitleGradient />;
});
