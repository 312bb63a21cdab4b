import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';
import { Hexagon } from '../Hexagon';
import { Text } from '../Text';
import { BasicToast, type BasicToastProps } from './BasicToast';

const { color } = Theme.palette;

export type ToastProps = Omit<BasicToastProps, 'renderIcon' | 'extraStyles'> & {
  profilePhoto?: string;
  profilePhotoAlt?: string;
  typeDetail?: string;
};

/** An error often ends in what to do about it, which a narrow phone must not cut off. */
const ERROR_LINES = 10;

export const ErrorToast = ({ title, message, ...rest }: ToastProps) => (
  <BasicToast
    {...rest}
    title={title}
    message={message}
    maxLines={ERROR_LINES}
    extraStyles={{
      container: { backgroundColor: color.lightRed },
      message: { plain: !title && Theme.fontsPresets.Bold },
    }}
  />
);

const FRAME_WIDTH = 40;
const PHOTO_WIDTH = 34;

const Sender = ({ photo, initials }: { photo?: string; initials?: string }) => (
  <View>
    <Hexagon.Shape width={FRAME_WIDTH} cornerRadius={5} color={color.white} />
    <Hexagon.View width={PHOTO_WIDTH} cornerRadius={4.25} style={styles.photo} contentStyle={styles.initials}>
      {photo ? (
        <Image accessibilityLabel="" source={photo} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Text weight="SemiBold" color="darkBrown" maxFontSizeMultiplier={1.2} style={{ fontSize: 12 }}>
          {initials}
        </Text>
      )}
    </Hexagon.View>
  </View>
);

export const InfoToast = ({ profilePhoto, profilePhotoAlt, typeDetail, ...rest }: ToastProps) => (
  <BasicToast
    {...rest}
    renderIcon={
      profilePhoto || profilePhotoAlt
        ? () => <Sender photo={profilePhoto} initials={profilePhotoAlt} />
        : undefined
    }
    extraStyles={
      typeDetail === 'wave'
        ? {
            container: { backgroundColor: color.white },
            title: styles.waveText,
            message: { plain: styles.waveText },
            icon: { width: 34, height: 34 },
          }
        : { container: { backgroundColor: color.lightOrange } }
    }
  />
);

export const FriendingToast = (props: ToastProps) => (
  <BasicToast {...props} extraStyles={{ container: { backgroundColor: color.lightOrange } }} />
);

const styles = StyleSheet.create({
  photo: {
    position: 'absolute',
    left: (FRAME_WIDTH - PHOTO_WIDTH) / 2,
    top: (HexagonUtil.heightFromWidth(FRAME_WIDTH) - HexagonUtil.heightFromWidth(PHOTO_WIDTH)) / 2,
  },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: color.cream },
  waveText: { ...Theme.fontsPresets.Medium, fontSize: 16, color: color.darkBrown },
});
