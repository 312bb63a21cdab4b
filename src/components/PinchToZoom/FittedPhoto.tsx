import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

type Props = Pick<ImageProps, 'allowDownscaling' | 'onError'> & { imageSrc?: string };

export type PinchToZoomProps = Omit<Props, 'allowDownscaling'> & { onRequestClose: () => void };

/** The whole photo, as large as the screen allows. It takes no touches, or a mouse would drag it away. */
export const FittedPhoto = ({ imageSrc, ...props }: Props) => {
  const { width, height } = useSafeAreaFrame();

  return (
    <View pointerEvents="none" style={{ width, height }}>
      <Image
        accessibilityLabel=""
        source={imageSrc}
        contentFit="contain"
        {...props}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
};
