/*
 * Draws a family member's picture in a hexagon, from vector shapes or, on Android, from stacked
 * bitmaps. Both ways put the border down first, then the picture, then the shade, since later
 * siblings cover earlier ones. The outer tile grows to make room for the border, and Layer centres
 * the smaller parts within it.
 */
import { Platform, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '../../assets';
import { FamilyMemberType } from '../../constants';
import { Theme } from '../../theme';
import { Hexagon } from '../Hexagon';
import { BORDER_WIDTH, Layer, Picture, Tile } from './Tile';

const { black } = Theme.palette.color;

type Props = {
  photo?: string | null;
  userType?: FamilyMemberType;
  borderVisible?: boolean;
  /** Android always shades the top. */
  maskVisible?: boolean;
  /** Without the border. */
  width: number;
  cornerRadius?: number;
  style?: StyleProp<ViewStyle>;
};

const topShade = [
  { offset: 0, color: black, opacity: 0.4 },
  { offset: 0.5, color: black, opacity: 0 },
];

/**
 * An empty or null photo counts as none: a child then gets the brown hexagon, and another member
 * no picture.
 */
const Vector = ({ photo, userType, borderVisible, maskVisible, width, cornerRadius }: Props) => {
  const hexagon = { width, cornerRadius };

  return (
    <>
      {borderVisible && <Hexagon.Border {...hexagon} />}
      {photo ? (
        <Layer>
          <Hexagon.View {...hexagon}>
            <Picture source={photo} />
          </Hexagon.View>
        </Layer>
      ) : (
        userType === FamilyMemberType.CHILD && <Picture source={Images.HexagonBrown} />
      )}
      {maskVisible && (
        <Layer>
          <Hexagon.Shape {...hexagon} gradient={topShade} />
        </Layer>
      )}
    </>
  );
};

/**
 * The shape comes from the bitmaps, so cornerRadius has no effect here. The inner Tile holds the
 * photo to the width without the border.
 */
const Bitmap = ({ photo, userType, borderVisible, width }: Props) => (
  <>
    {borderVisible && <Picture source={Images.HexagonCamel} />}
    <Layer>
      <Tile width={width}>
        {(!!photo || userType === FamilyMemberType.CHILD) && (
          <Picture source={photo || Images.HexagonBrown} />
        )}
        <Picture source={Images.HexagonMaskGradient} />
      </Tile>
    </Layer>
  </>
);

/** The picture of a family member's tile. */
export const FamilyCellMask = (props: Props) => {
  const { width, borderVisible, style } = props;

  // A width of 100 gives a tile of 106 with a border; the height is then worked out from 106.
  return (
    <Tile pointerEvents="none" width={borderVisible ? width + 2 * BORDER_WIDTH : width} style={style}>
      {Platform.OS === 'android' ? <Bitmap {...props} /> : <Vector {...props} />}
    </Tile>
  );
};
