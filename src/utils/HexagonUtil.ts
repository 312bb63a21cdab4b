import { NumberConstant } from '../constants';

const { SQRT_3, ISQRT_3 } = NumberConstant;

const heightFromWidth = (width: number) => (SQRT_3 * width) / 2;

/**
 * The outline of a hexagon that lies on an edge, as the text of a vector path.
 * A corner is an arc that touches both of its edges; with the radius 0 it is
 * sharp.
 */
const descriptionPath = (width: number, radius = 0, dx = 0, dy = 0) => {
  const height = heightFromWidth(width);
  const centreX = dx + width / 2;
  const centreY = dy + height / 2;

  // Where the arcs of the lower right quarter begin and end, seen from the centre.
  const bottomEdge = { x: width / 4 - radius * ISQRT_3, y: height / 2 };
  const belowCorner = {
    x: width / 4 - radius * ISQRT_3 + (SQRT_3 / 2) * radius,
    y: height / 2 - radius / 2,
  };
  const besideCorner = { x: width / 2 - 2 * radius * ISQRT_3 + (SQRT_3 / 2) * radius, y: radius / 2 };

  type Point = typeof bottomEdge;
  const at = ({ x, y }: Point) => `${centreX + x},${centreY + y}`;
  const arcTo = (point: Point) => `A${radius},${radius} 0 0,0 ${at(point)}`;
  const lineTo = (point: Point) => `L${at(point)}`;
  const up = ({ x, y }: Point) => ({ x, y: -y });
  const left = ({ x, y }: Point) => ({ x: -x, y });

  return [
    `M${at(bottomEdge)}`,
    arcTo(belowCorner),
    lineTo(besideCorner),
    arcTo(up(besideCorner)),
    lineTo(up(belowCorner)),
    arcTo(up(bottomEdge)),
    lineTo(left(up(bottomEdge))),
    arcTo(left(up(belowCorner))),
    lineTo(left(up(besideCorner))),
    arcTo(left(besideCorner)),
    lineTo(left(belowCorner)),
    arcTo(left(bottomEdge)),
    lineTo(bottomEdge),
  ].join('\n');
};

export const HexagonUtil = {
  widthFromHeight: (height: number) => 2 * height * ISQRT_3,
  heightFromWidth,
  descriptionPath,

  // A grid whose neighbours overlap by a quarter of their width and stand half a height apart
  gridPosition: (column: number, row: number, width: number, height: number, gap: number) => ({
    x: column * (0.75 * width + (SQRT_3 / 2) * gap),
    y: -(height / 2.125) * row,
  }),
  gridHeight: (count: number, cellHeight: number, gap: number, perRow = 2) => {
    const rows = Math.ceil(count / perRow);
    const stagger = count % perRow === 1 ? 0 : cellHeight / 2;
    return cellHeight * rows + stagger + (gap / 2) * (2 * rows - 1);
  },
  gridWidth: (count: number, cellWidth: number, gap: number, perRow = 2) => {
    const columns = Math.ceil(count / perRow);
    return cellWidth * columns - (cellWidth / 4 - gap) * (columns - 1);
  },
};
