import { NumberConstant } from '../../../constants';
import { Theme } from '../../../theme';
import { HexagonUtil } from '../../../utils';

const ROW_GAP = Theme.spacing(1.85);
const SPACE_BELOW = Theme.spacing(4);

/** A stretch of the grid, in points from its top. */
export type Band = { top: number; bottom: number };

/** Two tiles fill the width, the tip of each reaching between those of the other column. */
export const getCellWidth = (windowWidth: number) => (4 / 7) * (windowWidth - 10 * NumberConstant.SQRT_3);

const getRowPitch = (cellWidth: number) => HexagonUtil.heightFromWidth(cellWidth) + ROW_GAP;

/** How much lower the right tile of a row sits; a little more than half, for the gap. */
export const getStagger = (cellWidth: number) => HexagonUtil.heightFromWidth(cellWidth) / 1.85;

export const isRightTile = (index: number) => index % 2 === 1;

export const getGridHeight = (count: number, cellWidth: number) =>
  Math.ceil(count / 2) * getRowPitch(cellWidth) + (count % 2 === 0 ? getStagger(cellWidth) : 0) + SPACE_BELOW;

/** A right tile reaches into the next row and takes taps there too, so every row lies above the later ones. */
export const getTilePlace = (index: number, cellWidth: number) => {
  const row = Math.floor(index / 2);
  const top = row * getRowPitch(cellWidth);

  return isRightTile(index)
    ? { top: top + getStagger(cellWidth), right: 0, zIndex: -2 * row - 1 }
    : { top, left: 0, zIndex: -2 * row - 2 };
};

/** The positions, from and before, of the tiles whose rows reach into the band. */
export const getTileRange = ({ top, bottom }: Band, cellWidth: number): [start: number, end: number] => {
  const pitch = getRowPitch(cellWidth);

  return [2 * Math.max(0, Math.floor((top - getStagger(cellWidth)) / pitch)), 2 * Math.ceil(bottom / pitch)];
};
