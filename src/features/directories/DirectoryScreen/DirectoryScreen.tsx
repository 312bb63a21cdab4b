import { useNavigation } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { EmptyTab, TabHeader, TabsPill } from '../../../components';
import { logError } from '../../../errors';
import { useMonitoredEffect } from '../../../hooks';
import { UserServices } from '../../../live';
import type { ScreenNavigation } from '../../../routing';
import { useAppDispatch, useGlobals } from '../../../store';
import { Theme } from '../../../theme';

export const DirectoryScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const intl = useIntl();
  const { hasAccessToken } = useGlobals();

  useMonitoredEffect(
    'DirectoryScreen.ServicesStarter',
    () => {
      if (hasAccessToken) {
        dispatch(UserServices.start(navigation, intl)).catch(error => dispatch(logError(error)));
      }
    },
    [hasAccessToken],
  );

  return (
    <View style={styles.screen}>
      <TabHeader pill={<TabsPill.Directory />} />
      <EmptyTab picture={Images.Mossel} text="Families will show here" />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.palette.color.white } });
