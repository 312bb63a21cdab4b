import { Image } from 'expo-image';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '../../../assets';
import { coveringColour, Hexagon, Picture } from '../../../components';
import { Theme } from '../../../theme';
import type { User } from '../../../types';
import { TILE_CORNER_RADIUS, tileSize } from './tileLook';

const BORDER = 3;

const shade = (offset: number, opacity: number) => ({ offset, opacity, color: Theme.palette.color.black });
const darkTop = [shade(0, 0.6), shade(0.33, 0)];
const darkTopAndBottom = [...darkTop, shade(0.69, 0), shade(1, 0.6)];

type Props = {
  user: Partial<Pick<User, 'familyName' | 'profilePhotoUrl'>>;
  photoUrl?: string | null;
  width: number;
  /** This or `availability` darkens the bottom as well. */
  hasUpcoming: boolean;
  availability?: boolean;
  /** Not on Android. */
  isMirrored?: boolean;
  style?: StyleProp<ViewStyle>;
};

const VectorMask = ({ user, photoUrl, width, hasUpcoming, availability, isMirrored, style }: Props) => {
  const hexagon = { width, cornerRadius: TILE_CORNER_RADIUS };
  const hasBorder = !user.profilePhotoUrl && !!user.familyName;

  return (
    <View style={[styles.box, tileSize(hasBorder ? width + 2 * BORDER : width), style]}>
      {hasBorder && <Hexagon.Border {...hexagon} borderWidth={BORDER} style={styles.layer} />}
      <Hexagon.View {...hexagon} color={Theme.palette.color.camel}>
        <Image
          accessibilityLabel=""
          source={photoUrl}
          style={[coveringColour, isMirrored && styles.mirrored]}
        />
      </Hexagon.View>
      <Hexagon.Shape
        {...hexagon}
        gradient={availability || hasUpcoming ? darkTopAndBottom : darkTop}
        style={styles.layer}
      />
    </View>
  );
};

const BitmapMask = ({ photoUrl, width, hasUpcoming, availability, style }: Props) => (
  <View style={[tileSize(width), style]}>
    <Picture source={photoUrl || Images.HexagonCamel} placeholder={Images.HexagonCamel} />
    <Picture
      source={
        availability || hasUpcoming
          ? Images.HexagonMaskGradientActiveSelf
          : Images.HexagonMaskGradientInactive
      }
    />
  </View>
);

/** The picture on the own tile. */
export const AvailabilityCellMask = Platform.OS === 'android' ? BitmapMask : VectorMask;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
