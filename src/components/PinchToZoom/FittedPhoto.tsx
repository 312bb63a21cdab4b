import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { DeviceConstants } from '../../constants';

type Props = Pick<ImageProps, 'onError'> & { imageSrc?: string };

export type PinchToZoomProps = Props & { onRequestClose: () => void };

/** The whole photo, as large as the screen allows. It takes no touches, or a mouse would drag it away. */
export const FittedPhoto = ({ imageSrc, onError }: Props) => (
  <View pointerEvents="none" style={styles.screen}>
    <Image
      accessibilityLabel=""
      source={imageSrc}
      contentFit="contain"
      onError={onError}
      style={StyleSheet.absoluteFill}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: { width: DeviceConstants.SCREEN_WIDTH, height: DeviceConstants.SCREEN_HEIGHT },
});
