/*
 * Draws a very faint illustration inside a dotted hexagon, with vector shapes or, on Android, with
 * bitmaps.
 */
import { Platform } from 'react-native';

import { Images } from '../../assets';
import { Theme } from '../../theme';
import { IllustrationUtil } from '../../utils';
import { Hexagon } from '../Hexagon';
import { CORNER_RADIUS, Layer, Picture, Tile } from './Tile';

type Props = { index: number; width: number };

const FADED = 0.1;

/**
 * The outline is wider than the tile and sticks out evenly, being centred by Layer; flexShrink 0
 * keeps it from being squeezed back.
 */
const Vector = ({ index, width }: Props) => (
  <Tile width={width}>
    <Hexagon.View width={width} cornerRadius={CORNER_RADIUS}>
      <Picture source={IllustrationUtil.getIllustration(index)} opacity={FADED} />
    </Hexagon.View>
    <Layer>
      <Hexagon.Dotted
        width={width + Theme.spacing(0.6)}
        cornerRadius={CORNER_RADIUS}
        strokeWidth={3}
        style={{ flexShrink: 0 }}
      />
    </Layer>
  </Tile>
);

/**
 * At a width of 100 the illustration takes 99, which keeps it just inside the dotted outline
 * painted over it.
 */
const Bitmap = ({ index, width }: Props) => (
  <Tile width={width}>
    <Layer>
      <Tile width={0.99 * width}>
        <Picture source={IllustrationUtil.getIllustration(index)} opacity={FADED} />
      </Tile>
    </Layer>
    <Picture source={Images.HexagonDotted} />
  </Tile>
);

/** Stands for a family that could be there. */
export const Ilustration = (props: Props) =>
  Platform.OS === 'android' ? <Bitmap {...props} /> : <Vector {...props} />;
