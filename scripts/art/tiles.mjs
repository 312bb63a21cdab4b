import { friend, people } from './friends.mjs';
import { plus } from './props.mjs';
import { colour, fade, heightFromWidth, hexagon, hexagonPath, picture } from './shapes.mjs';

/** Avatars: the tile is as wide as the picture, its corners are as round as an avatar's. */
const tileWidth = 480;
const tileHeight = Math.round(heightFromWidth(tileWidth));
const tileMiddle = { x: tileWidth / 2, y: tileHeight / 2 };

const tile = fill => picture(tileWidth, tileHeight, hexagon(tileWidth, { ...tileMiddle, fill }));

const gradientTile = stops =>
  picture(
    tileWidth,
    tileHeight,
    `<defs>${fade('tint', stops)}</defs>${hexagon(tileWidth, { ...tileMiddle, fill: 'url(#tint)' })}`,
  );

const portrait = (ground, looks) =>
  picture(
    tileWidth,
    tileHeight,
    `<defs><clipPath id="tile"><path d="${hexagonPath(tileWidth, tileMiddle)}"/></clipPath></defs>
     <g clip-path="url(#tile)"><rect width="100%" height="100%" fill="${ground}"/>
     ${friend({ x: tileMiddle.x, y: 446, width: 296, ...looks })}</g>`,
  );

/** With a whole number of dashes, so that the last one does not run into the first. */
const outlinedTile = ({ fill = 'none', stroke, strokeWidth, dashes }, content = '') => {
  const width = tileWidth - (2 * strokeWidth) / Math.sqrt(3);
  const radius = width * 0.12;
  const length = 3 * width - 4 * Math.sqrt(3) * radius + 2 * Math.PI * radius;
  const dashed = dashes ? `stroke-dasharray="${length / dashes / 2}"` : '';

  return picture(
    tileWidth,
    tileHeight,
    `<path d="${hexagonPath(width, { ...tileMiddle, radius })}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}" ${dashed}/>${content}`,
  );
};

/** Lets a white name be read on any photo. */
const shadedTop = [
  [0, '#000', 0.6],
  [0.33, '#000', 0],
];

export const tiles = {
  IllustratedOne: { scale: 1, draw: () => portrait('#FFE0B8', { ...people.orange, wear: ['curls'] }) },
  IllustratedTwo: { scale: 1, draw: () => portrait('#CBEBE0', { ...people.peach, wear: ['bow'] }) },
  IllustratedThree: { scale: 1, draw: () => portrait('#FFD3C7', { ...people.yellow, wear: ['cap'] }) },
  IllustratedFour: { scale: 1, draw: () => portrait('#FFECC2', { ...people.brown, wear: ['glasses'] }) },
  IllustratedFive: { scale: 1, draw: () => portrait('#D8EFE7', { ...people.camel, wear: ['beanie'] }) },
  IllustratedSix: { scale: 1, draw: () => portrait('#F9DCC4', { ...people.cream, wear: ['sprout'] }) },

  HexagonBrown: { scale: 1, draw: () => tile(colour.brown) },
  HexagonBuff: { scale: 1, draw: () => tile(colour.buff) },
  HexagonBuffLight: { scale: 1, draw: () => tile(colour.lightBuff) },
  HexagonBuffLightest: { scale: 0.25, draw: () => tile(colour.roseWhite) },
  HexagonBurntOrange: { scale: 1, draw: () => tile(colour.burntOrange) },
  HexagonCamel: { scale: 1, draw: () => tile(colour.camel) },
  HexagonCream: { scale: 1, draw: () => tile(colour.cream) },
  HexagonDarkCream: { scale: 1, draw: () => tile(colour.darkCream) },
  HexagonOrange: { scale: 1, draw: () => tile(colour.lightOrange) },
  HexagonPink: { scale: 0.25, draw: () => tile(colour.pink) },
  HexagonRed: { scale: 1, draw: () => tile(colour.red) },
  HexagonWhite: { scale: 1, draw: () => tile(colour.white) },
  HexagonGradientDark: {
    scale: 1,
    draw: () =>
      gradientTile([
        [0, colour.lightOrange],
        [1, colour.lightRed],
      ]),
  },
  HexagonGradientLightRed: {
    scale: 1,
    draw: () =>
      gradientTile([
        [0, colour.vividTangerine],
        [0.33, '#FFAB81'],
        [0.67, '#FFC584'],
        [1, colour.camel],
      ]),
  },

  HexagonDotted: { scale: 1, draw: () => outlinedTile({ stroke: colour.camel, strokeWidth: 9, dashes: 72 }) },
  DashedBorderAvatar: {
    scale: 1,
    draw: () => outlinedTile({ fill: colour.buff, stroke: colour.flatOrange, strokeWidth: 6, dashes: 42 }),
  },
  Add: {
    scale: 1,
    draw: () =>
      outlinedTile(
        { fill: colour.buff, stroke: colour.flatOrange, strokeWidth: 12, dashes: 30 },
        plus(tileMiddle.x, tileMiddle.y, 130, colour.lightOrange, 26),
      ),
  },
  HexagonThinPlus: {
    scale: 0.25,
    draw: () =>
      outlinedTile(
        { stroke: colour.lightOrange, strokeWidth: 8 },
        plus(tileMiddle.x, tileMiddle.y, 150, colour.lightOrange, 8),
      ),
  },

  HexagonMaskGradientActiveFriend: { scale: 1, draw: () => gradientTile([[0, '#000', 0.4]]) },
  HexagonMaskGradientActiveSelf: {
    scale: 1,
    draw: () => gradientTile([...shadedTop, [0.69, '#000', 0], [1, '#000', 0.6]]),
  },
  HexagonMaskGradientInactive: { scale: 1, draw: () => gradientTile(shadedTop) },
  HexagonMaskGradient: {
    scale: 1,
    draw: () =>
      gradientTile([
        [0, '#000', 0.9],
        [0.5, '#000', 0],
      ]),
  },
  HexagonMaskDark: { scale: 1, draw: () => gradientTile([[0, '#000', 0.5]]) },
  HexagonMaskDarkGradient: {
    scale: 1,
    draw: () =>
      gradientTile([
        [0, '#000', 0.6],
        [0.3, '#000', 0],
      ]),
  },
  HexagonMaskDarkLowOpacity: { scale: 1, draw: () => gradientTile([[0, '#000', 0.2]]) },
  HexagonMaskWhite: { scale: 1, draw: () => gradientTile([[0, colour.chineseWhite, 0.5]]) },
  HexagonMaskYellow: {
    scale: 1,
    draw: () =>
      gradientTile([
        [0, colour.yellow, 1],
        [1, colour.yellow, 0],
      ]),
  },
};
