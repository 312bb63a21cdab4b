import { memo } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { handleError } from '../../errors';
import { PlatformService } from '../../services';
import { useAppDispatch, useUpdateApp } from '../../store';
import { Theme } from '../../theme';
import { useTranslate } from '../Text';
import { Base } from './Base';

const texts = {
  title: { id: 'app.onboarding.gathering.update_available_roadblock_a', defaultMessage: 'Update available' },
  info: {
    id: 'app.onboarding.gathering.update_available_roadblock_b',
    defaultMessage: 'There is a newer version of this app available.',
  },
  action: { id: 'app.onboarding.gathering.update_available_roadblock_c', defaultMessage: 'Update now' },
};

const openStore = () =>
  Platform.OS === 'android' ? PlatformService.goToPlayStore() : PlatformService.goToAppStore();

/** Blocks an outdated app; only the update takes it away. */
export const UpdateAppBanner = memo(function UpdateAppBanner({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();

  if (!useUpdateApp()) return null;

  return (
    <>
      <View style={styles.dimming} />
      <View accessibilityViewIsModal style={styles.layer}>
        <Base
          title={translate(texts.title)}
          info={translate(texts.info)}
          actionLabel={translate(texts.action)}
          onPress={() => openStore().catch(error => dispatch(handleError(error)))}
          style={[styles.banner, style]}
        />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  dimming: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    backgroundColor: Theme.palette.derivedColor.black(0.5),
  },
  layer: { position: 'absolute', bottom: 0, zIndex: 11, width: '100%' },
  banner: {
    minHeight: Theme.spacing(33.75),
    paddingHorizontal: Theme.spacing(2.5),
    paddingTop: Theme.spacing(4),
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: Theme.palette.color.white,
  },
});
