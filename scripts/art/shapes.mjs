/** The theme's colours as far as the pictures use them. */
export const colour = {
  brown: '#B58650',
  buff: '#FDEAD4',
  burntOrange: '#D67400',
  camel: '#FFC684',
  chineseWhite: '#E0E0E0',
  cream: '#FEE3C2',
  darkCream: '#FDECD9',
  lightBuff: '#FDF4EA',
  lightCamel: '#FEE1BE',
  lightOrange: '#F28300',
  lightRed: '#FB5555',
  orangeRed: '#F96B2A',
  flatOrange: '#F59F3A',
  pink: '#F9ADAD',
  red: '#FF0000',
  roseWhite: '#FFF7EF',
  teal: '#65BEA4',
  vividTangerine: '#FF9980',
  warmOrange: '#FF5353',
  white: '#FFFFFF',
  yellow: '#FFBA35',
  ink: '#5B3A29',
};

/**
 * The distance between the two flat sides: a width of 56 gives about 48.5.
 */
export const heightFromWidth = width => (Math.sqrt(3) * width) / 2;

const round = number => Math.round(number * 100) / 100;

/** Outline of a flat-topped hexagon around (x, y) with rounded corners. */
export const hexagonPath = (width, { x = 0, y = 0, radius = width * 0.12 } = {}) => {
  // Starts at the right-hand point and goes clockwise on screen, since y grows downwards; the
  // arcs' sweep flag of 1 relies on that.
  const corners = Array.from({ length: 6 }, (_, index) => {
    const angle = (index * Math.PI) / 3;
    return [x + (width / 2) * Math.cos(angle), y + (width / 2) * Math.sin(angle)];
  });
  // The share of a side that rounding takes at each end. At a corner of 120 degrees the arc begins
  // radius / √3 away, and a side is width / 2 long: width 100 and radius 12 give about 0.139, or
  // 6.9 units. It must stay below 0.5, or neighbouring arcs overlap.
  const cut = (2 * radius) / width / Math.sqrt(3);
  const towards = ([fromX, fromY], [toX, toY]) =>
    `${round(fromX + (toX - fromX) * cut)} ${round(fromY + (toY - fromY) * cut)}`;
  const sides = corners.map((corner, index) => {
    // An index of -1 wraps to the last corner, as the remainder below wraps to the first.
    const before = corners.at(index - 1);
    const after = corners[(index + 1) % 6];
    return `${towards(corner, before)}A${round(radius)} ${round(radius)} 0 0 1 ${towards(corner, after)}`;
  });
  return `M${sides.join('L')}Z`;
};

/**
 * What is left in place, such as x, y and radius, goes to hexagonPath, which fills in the missing
 * ones.
 */
export const hexagon = (width, { fill, opacity = 1, stroke, strokeWidth = 0, ...place }) =>
  `<path d="${hexagonPath(width, place)}" fill="${fill ?? 'none'}" opacity="${opacity}"` +
  (stroke ? ` stroke="${stroke}" stroke-width="${strokeWidth}"` : '') +
  '/>';

/** Stops are [offset, colour, opacity]. */
export const fade = (id, stops, [x1, y1, x2, y2] = [0, 0, 0, 1]) =>
  `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">` +
  stops
    .map(
      ([at, shade, opacity = 1]) => `<stop offset="${at}" stop-color="${shade}" stop-opacity="${opacity}"/>`,
    )
    .join('') +
  '</linearGradient>';

export const picture = (width, height, body) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
