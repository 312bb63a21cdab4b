const width = 200;
const height = (width * Math.sqrt(3)) / 2;

/** How much of each side its rounded corners take. */
const rounding = 0.1;

type Point = [number, number];

const corners: Point[] = [
  [0.25, 0],
  [0.75, 0],
  [1, 0.5],
  [0.75, 1],
  [0.25, 1],
  [0, 0.5],
];

const towards = ([x, y]: Point, [otherX, otherY]: Point): string =>
  `${(x + (otherX - x) * rounding) * width} ${(y + (otherY - y) * rounding) * height}`;

const outline = corners
  .map((corner, index) => {
    const before = corners.at(index - 1)!;
    const after = corners[(index + 1) % corners.length]!;
    const [x, y] = corner;
    return `${index ? 'L' : 'M'}${towards(corner, before)}Q${x * width} ${y * height} ${towards(corner, after)}`;
  })
  .join('');

/**
 * The address under which a photo of a family or member is served cut. Android's tiles draw it
 * as it comes, under a shade that hides nothing; the uncut one is its "original".
 */
export const cutAddress = (address: string) => `${address}_hexagon`;

/** The ending of a cut photo, and the "_small" that the app appends for its avatars. */
export const cutEnding = /(_hexagon)?(_small)?$/;

export const drawnType = 'image/svg+xml';

const filling = `width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice"`;

/** Android decodes only bitmaps from an embedded address, so a drawing is written in as it is. */
const embed = (type: string, bytes: Buffer) =>
  type === drawnType
    ? bytes.toString().replace(/<svg[^>]*(viewBox="[^"]*")[^>]*>/, `<svg $1 ${filling}>`)
    : `<image ${filling} href="data:${type};base64,${bytes.toString('base64')}"/>`;

/** The picture cut to a hexagon that lies on its side. */
export const cutToHexagon = (type: string, bytes: Buffer): string => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${Math.round(height)}">
    <clipPath id="hexagon"><path d="${outline}z"/></clipPath>
    <g clip-path="url(#hexagon)">${embed(type, bytes)}</g>
  </svg>`;
