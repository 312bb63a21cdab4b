/*
 * Composes a sign as a list of SVG path layers on a 239 by 200 canvas, and drawMark turns that
 * list into one group. The list runs from back to front: the leaf paths start at y 38, just inside
 * the hexagon's top edge, so the hexagon painted after them hides their feet.
 */
import { colour, hexagonPath } from './shapes.mjs';

const width = 239;
const height = 200;
/**
 * Applies to positions, radii and the hexagons. The leaves use 1.15 instead, and the stroke widths
 * in the layers are final, so both need changing by hand.
 */
const scale = 1.9;
const middle = { x: width / 2, y: 116 };

/**
 * Turns face units, counted from the middle, into canvas units: at(10, 6) gives "138.5 127.4".
 */
const at = (x, y, by = scale) => `${+(middle.x + x * by).toFixed(2)} ${+(middle.y + y * by).toFixed(2)}`;

/**
 * Two half arcs, since an SVG arc that ends where it starts draws nothing.
 */
const ellipse = (x, y, rx, ry) => {
  const radii = `${+(rx * scale).toFixed(2)} ${+(ry * scale).toFixed(2)} 0 1 1`;
  return `M${at(x - rx, y)}A${radii} ${at(x + rx, y)}A${radii} ${at(x - rx, y)}Z`;
};

/** The leaves stand on the top edge, smaller than the mascot's. */
const leaf = (x, y) => `${+(middle.x + x * 1.15).toFixed(2)} ${+(38 + y * 1.15).toFixed(2)}`;

/** Tandrel's own sign: a smiling cell with two leaves. */
export const mark = {
  width,
  height,
  layers: [
    { d: `M${leaf(0, 0)}Q${leaf(1, -8)} ${leaf(-1, -13)}`, role: 'line', paint: '#3F9C82', width: 5 },
    {
      d: `M${leaf(-1, -12)}C${leaf(-4, -24)} ${leaf(-16, -27)} ${leaf(-25, -22)}C${leaf(-21, -11)} ${leaf(-11, -7)} ${leaf(-1, -12)}Z`,
      paint: colour.teal,
    },
    {
      d: `M${leaf(-1, -12)}C${leaf(1, -26)} ${leaf(13, -32)} ${leaf(24, -27)}C${leaf(21, -15)} ${leaf(10, -8)} ${leaf(-1, -12)}Z`,
      paint: '#7FD0B8',
    },
    { d: hexagonPath(100 * scale, { ...middle, radius: 17 * scale }), paint: '#F6D6B2' },
    {
      d: hexagonPath(94 * scale, { x: middle.x, y: middle.y - 2.5 * scale, radius: 16 * scale }),
      paint: colour.roseWhite,
    },
    { d: ellipse(-27, 5, 6.5, 4.5) + ellipse(27, 5, 6.5, 4.5), paint: '#FF9C94' },
    { d: ellipse(-15, -6, 4.6, 5.6) + ellipse(15, -6, 4.6, 5.6), paint: colour.ink },
    { d: ellipse(-13.4, -8.2, 1.7, 1.7) + ellipse(16.6, -8.2, 1.7, 1.7), paint: colour.white },
    { d: `M${at(-10, 6)}Q${at(0, 17)} ${at(10, 6)}`, role: 'line', paint: colour.ink, width: 7.6 },
  ],
};

/**
 * Here x and y are in the units of the surrounding drawing; size doesn't scale them.
 */
export const drawMark = ({ x = 0, y = 0, size = 1 } = {}) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${mark.layers
    .map(({ d, role, paint, width: thickness }) =>
      role === 'line'
        ? `<path d="${d}" fill="none" stroke="${paint}" stroke-width="${thickness}" stroke-linecap="round"/>`
        : `<path d="${d}" fill="${paint}"/>`,
    )
    .join('')}</g>`;
