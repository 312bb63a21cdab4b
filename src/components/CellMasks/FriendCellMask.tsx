/*
 * Draws another family's tile: a photo over a warm colour when the family is active, a faded
 * illustration when it is not. A shade is laid on last, even over the whole tile or only at the
 * top. Android builds this from bitmaps and other platforms from vector shapes, and the two differ
 * in the border, which only the vector form has.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '../../assets';
import { getDefaultUserIcon, getInactiveUserDefaultUserIconText } from '../../store/model';
import { Theme } from '../../theme';
import { Hexagon } from '../Hexagon';
import { BORDER_WIDTH, CORNER_RADIUS, coveringColour, Layer, Picture, Tile } from './Tile';

const { black, camel, paleOrange, paleTangelo, vividTangerine } = Theme.palette.color;

type Props = {
  user: Parameters<typeof getInactiveUserDefaultUserIconText>[0] & { isActive?: boolean };
  photoUrl?: string | null;
  /** Darkens the whole tile, as for a family that has not joined. */
  availability?: boolean;
  width: number;
  style?: StyleProp<ViewStyle>;
};

const FADED = 0.4;

/**
 * Two stops of equal opacity give a flat shade, so it can go through the same gradient prop as
 * topShade.
 */
const evenShade = [0, 1].map(offset => ({ offset, color: black, opacity: 0.4 }));
const topShade = [
  { offset: 0, color: black, opacity: 0.6 },
  { offset: 0.33, color: black, opacity: 0 },
];

const illustrationOf = (user: Props['user']) => getDefaultUserIcon(getInactiveUserDefaultUserIconText(user));

const Vector = ({ user, photoUrl, availability, width, style }: Props) => {
  // The name is turned into a boolean because an empty string left here would be rendered as bare
  // text inside a View, which React Native rejects.
  const hasBorder = user.isActive && !photoUrl && !!user.familyName;
  // Shared by all the shapes below, so that border, picture and shade follow the same outline.
  const hexagon = { width, cornerRadius: CORNER_RADIUS };

  return (
    <Tile width={hasBorder ? width + 2 * BORDER_WIDTH : width} style={style}>
      {hasBorder && <Hexagon.Border {...hexagon} />}
      <Layer>
        {user.isActive ? (
          <Hexagon.View {...hexagon}>
            <LinearGradient
              colors={[vividTangerine, paleTangelo, paleOrange, camel]}
              style={StyleSheet.absoluteFill}
            />
            {!!photoUrl && <Picture source={photoUrl} style={coveringColour} />}
          </Hexagon.View>
        ) : (
          <Hexagon.Shape {...hexagon} image={illustrationOf(user)} opacity={FADED} />
        )}
      </Layer>
      <Layer>
        <Hexagon.Shape {...hexagon} gradient={!user.isActive || availability ? evenShade : topShade} />
      </Layer>
    </Tile>
  );
};

/**
 * Without a border the tile keeps its width: an active, named family without a photo takes 100
 * here where Vector takes 106. The light red hexagon is both the fallback and the placeholder, so
 * it shows while a photo loads. The ActiveFriend mask goes with a family that is not active or has
 * availability set, the Inactive one with the rest.
 */
const Bitmap = ({ user, photoUrl, availability, width, style }: Props) => (
  <Tile width={width} style={style}>
    {user.isActive ? (
      <Picture
        source={photoUrl || Images.HexagonGradientLightRed}
        placeholder={Images.HexagonGradientLightRed}
      />
    ) : (
      <Picture source={illustrationOf(user)} opacity={FADED} />
    )}
    <Picture
      source={
        !user.isActive || availability
          ? Images.HexagonMaskGradientActiveFriend
          : Images.HexagonMaskGradientInactive
      }
    />
  </Tile>
);

/** The picture of another family's tile, shaded so that a name can be read on it. */
export const FriendCellMask = (props: Props) =>
  Platform.OS === 'android' ? <Bitmap {...props} /> : <Vector {...props} />;
