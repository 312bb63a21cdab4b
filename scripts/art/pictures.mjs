import { friend } from './friends.mjs';
import { drawMark, mark } from './mark.mjs';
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

const people = {
  peach: { body: '#FFB3A0', shade: colour.vividTangerine },
  camel: { body: colour.camel, shade: '#F2B875' },
  orange: { body: colour.flatOrange, shade: colour.lightOrange },
  brown: { body: '#C99A66', shade: colour.brown },
  yellow: { body: '#FFD27A', shade: colour.yellow },
  cream: { body: colour.roseWhite, shade: '#F6D6B2' },
};

const sprouting = { ...people.orange, wear: ['sprout'] };

/** Cells of a honeycomb, by column and row from (x, y), as wide as the grid says. */
const honeycomb = (cells, { x, y, width, gap = 6 }) =>
  cells
    .map(([column, row, look]) =>
      hexagon(width - gap, {
        x: x + column * width * 0.75,
        y: y + (row + (column % 2 ? 0.5 : 0)) * heightFromWidth(width),
        ...look,
      }),
    )
    .join('');

const house = (x, y, size, wall, roof) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <rect x="-38" y="-62" width="76" height="62" rx="4" fill="${wall}"/>
    <path d="M-50 -56L0 -98L50 -56Z" fill="${roof}" stroke="${roof}" stroke-width="10" stroke-linejoin="round"/>
    <path d="M-11 0V-24A11 11 0 0 1 11 -24V0Z" fill="${colour.brown}"/>
    <rect x="-30" y="-46" width="14" height="14" rx="3" fill="${colour.roseWhite}"/>
    <rect x="16" y="-46" width="14" height="14" rx="3" fill="${colour.roseWhite}"/>
  </g>`;

const tree = (x, y, size, leaves) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <rect x="-5" y="-40" width="10" height="40" rx="3" fill="${colour.brown}"/>
    <path d="${hexagonPath(64, { y: -66, radius: 16 })}" fill="${leaves}"/>
  </g>`;

const mug = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-6 -52Q-14 -62 -6 -70T-6 -88 M16 -52Q8 -62 16 -70T16 -88" fill="none" stroke="#E9C9A5" stroke-width="6" stroke-linecap="round"/>
    <path d="M32 -28H42A13 13 0 0 1 42 -2H30" fill="none" stroke="${colour.warmOrange}" stroke-width="9"/>
    <path d="M-30 -40H38V0A18 18 0 0 1 20 18H-12A18 18 0 0 1 -30 0Z" fill="${colour.warmOrange}"/>
    <path d="M4 4C-10 -5 -13 -11 -10 -17Q-4 -24 4 -15Q12 -24 18 -17C21 -11 18 -5 4 4Z" fill="${colour.roseWhite}"/>
  </g>`;

const iceCream = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-21 -14L0 44L21 -14Z" fill="#E0A45F" stroke="#E0A45F" stroke-width="6" stroke-linejoin="round"/>
    <path d="M-13 4L8 22 M13 4L-8 22" stroke="#C98740" stroke-width="4" stroke-linecap="round"/>
    <circle cx="-13" cy="-26" r="18" fill="#FFB3A0"/><circle cx="13" cy="-26" r="18" fill="#FFD27A"/>
    <circle cx="0" cy="-48" r="19" fill="${colour.roseWhite}"/><circle cx="3" cy="-68" r="6.5" fill="${colour.warmOrange}"/>
  </g>`;

const skates = (x, y, size) =>
  [-22, 22]
    .map(
      side => `<g transform="translate(${x + (side * size) / 100} ${y}) scale(${size / 100})">
        <rect x="-15" y="-3" width="30" height="5" rx="2.5" fill="${colour.warmOrange}"/>
        <circle cx="-9" cy="6" r="5.5" fill="${colour.teal}"/><circle cx="9" cy="6" r="5.5" fill="${colour.teal}"/></g>`,
    )
    .join('');

const calendar = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <rect x="-50" y="-84" width="100" height="84" rx="12" fill="${colour.roseWhite}" stroke="#F6D6B2" stroke-width="3"/>
    <path d="M-50 -60V-72A12 12 0 0 1 -38 -84H38A12 12 0 0 1 50 -72V-60Z" fill="${colour.warmOrange}"/>
    <path d="M-24 -92V-76 M24 -92V-76" stroke="${colour.brown}" stroke-width="6" stroke-linecap="round"/>
    ${[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
      .map(day =>
        hexagon(17, {
          x: -33 + (day % 4) * 22,
          y: -46 + Math.floor(day / 4) * 17,
          fill: { 2: colour.teal, 5: colour.flatOrange, 11: colour.yellow }[day] ?? '#FBE3C8',
        }),
      )
      .join('')}
  </g>`;

const ground = (width, y) =>
  `<ellipse cx="${width / 2}" cy="${y}" rx="${width * 0.47}" ry="9" fill="#F3D9BC" opacity="0.7"/>`;

const lettering = (text, { x, y, size }) =>
  `<text x="${x}" y="${y}" font-family="Nunito Black" font-weight="900" font-size="${size}" text-anchor="middle" letter-spacing="-0.8" fill="url(#warm)">${text}</text>`;

const warm = `<defs><linearGradient id="warm" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="335" y2="0"><stop offset="0.1" stop-color="${colour.lightOrange}"/><stop offset="0.9" stop-color="${colour.warmOrange}"/></linearGradient></defs>`;

/** Key: what it draws and how many pixels a point of it gets. */
export const pictures = {
  IllustratedOne: { scale: 1, draw: () => portrait('#FFE0B8', { ...people.orange, wear: ['curls'] }) },
  IllustratedTwo: { scale: 1, draw: () => portrait('#CBEBE0', { ...people.peach, wear: ['bow'] }) },
  IllustratedThree: { scale: 1, draw: () => portrait('#FFD3C7', { ...people.yellow, wear: ['cap'] }) },
  IllustratedFour: { scale: 1, draw: () => portrait('#FFECC2', { ...people.brown, wear: ['glasses'] }) },
  IllustratedFive: { scale: 1, draw: () => portrait('#D8EFE7', { ...people.camel, wear: ['beanie'] }) },
  IllustratedSix: { scale: 1, draw: () => portrait('#F9DCC4', { ...people.cream, wear: ['sprout'] }) },

  Hexagon: {
    scale: 3,
    draw: () => picture(mark.width, mark.height, drawMark()),
  },
  HexagonBuff: { scale: 1, draw: () => tile(colour.buff) },
  HexagonBuffLight: { scale: 1, draw: () => tile(colour.lightBuff) },
  HexagonBurntOrange: { scale: 1, draw: () => tile(colour.burntOrange) },
  HexagonDarkCream: { scale: 1, draw: () => tile(colour.darkCream) },
  HexagonOrange: { scale: 1, draw: () => tile(colour.lightOrange) },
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

  Interstitial: {
    scale: 2,
    draw: () =>
      picture(
        390,
        844,
        `<defs>${fade('sun', [
          [0, colour.roseWhite, 0.95],
          [1, colour.lightCamel, 0.5],
        ])}</defs>
        <circle cx="284" cy="506" r="88" fill="url(#sun)"/>
        ${honeycomb(
          [
            [0, 0, { fill: '#fff', opacity: 0.16 }],
            [1, -1, { fill: '#fff', opacity: 0.22 }],
            [1, 0, { fill: '#fff', opacity: 0.1 }],
            [2, 0, { fill: '#fff', opacity: 0.14 }],
          ],
          { x: 268, y: 290, width: 78 },
        )}
        <path d="M0 560Q90 500 200 548T390 520V844H0Z" fill="#FFD7A3"/>
        ${house(74, 546, 74, '#FFE9CF', colour.vividTangerine)}
        ${house(142, 548, 58, colour.roseWhite, colour.flatOrange)}
        ${tree(30, 570, 70, colour.teal)}${tree(350, 560, 84, '#7FD0B8')}${tree(310, 572, 58, colour.teal)}
        <path d="M0 640Q110 566 230 604T390 590V844H0Z" fill="#FFE6C6"/>
        <path d="M0 844V742Q190 690 390 738V844Z" fill="#FFF1DF"/>
        ${friend({ x: 70, y: 706, width: 84, ...people.brown, wear: ['glasses', 'curls'], left: 'up', right: 'out' })}
        ${friend({ x: 160, y: 706, width: 52, ...people.peach, wear: ['bow'], left: 'up', right: 'up', open: true })}
        ${friend({ x: 256, y: 712, width: 92, ...sprouting, left: 'out', right: 'out', open: true })}
        ${friend({ x: 351, y: 706, width: 52, ...people.yellow, wear: ['cap'], left: 'up', right: 'up', wink: true })}`,
      ),
  },
  Onboarding: {
    scale: 2,
    draw: () =>
      picture(
        390,
        844,
        `${honeycomb(
          [
            [0, 0, { fill: colour.buff }],
            [1, -1, { fill: colour.buff, opacity: 0.7 }],
            [1, 0, { stroke: colour.cream, strokeWidth: 2 }],
          ],
          { x: 318, y: 44, width: 104, gap: 8 },
        )}
        ${honeycomb(
          [
            [0, 0, { fill: colour.buff, opacity: 0.8 }],
            [1, 0, { stroke: colour.cream, strokeWidth: 2 }],
          ],
          { x: 2, y: 92, width: 84, gap: 8 },
        )}
        <path d="M0 604Q100 552 214 586T390 570V844H0Z" fill="${colour.buff}" opacity="0.75"/>
        <path d="M0 700Q150 640 390 690V844H0Z" fill="${colour.cream}" opacity="0.55"/>`,
      ),
  },
  OnboardingOne: {
    scale: 3,
    draw: () =>
      picture(
        335,
        132,
        warm +
          lettering('It takes', { x: 167.5, y: 52, size: 56 }) +
          lettering('a village.', { x: 167.5, y: 112, size: 62 }),
      ),
  },
  OnboardingTwo: {
    scale: 3,
    draw: () => picture(335, 60, warm + lettering('Here is yours.', { x: 167.5, y: 43, size: 40 })),
  },
  Mossel: {
    scale: 3,
    draw: () =>
      picture(
        296,
        198,
        `${ground(296, 188)}
        ${friend({ x: 42, y: 188, width: 60, ...people.brown, wear: ['glasses', 'curls'], left: 'up', right: 'out' })}
        ${friend({ x: 148, y: 190, width: 116, ...sprouting, right: 'up', open: true })}
        ${friend({ x: 252, y: 188, width: 58, ...people.yellow, wear: ['beanie'], right: 'up', wink: true })}`,
      ),
  },

  FeedEmptyState: {
    scale: 3,
    draw: () =>
      picture(
        296,
        198,
        `${ground(296, 188)}
        ${calendar(118, 186, 148)}
        ${friend({ x: 236, y: 189, width: 84, ...people.yellow, wear: ['bow'], left: 'up', right: 'out', open: true })}`,
      ),
  },

  CoffeeMan: {
    scale: 3,
    draw: () =>
      picture(
        160,
        160,
        ground(160, 148) +
          friend({ x: 74, y: 149, width: 100, ...people.brown, wear: ['glasses'], right: 'out' }) +
          mug(140, 92, 34),
      ),
  },
  IceCream: {
    scale: 3,
    draw: () =>
      picture(
        160,
        160,
        ground(160, 148) +
          friend({ x: 74, y: 149, width: 100, ...people.peach, wear: ['bow'], right: 'out', open: true }) +
          iceCream(143, 82, 46),
      ),
  },
  RollerSkating: {
    scale: 3,
    draw: () =>
      picture(
        160,
        160,
        ground(160, 150) +
          `<g transform="rotate(-6 80 140)">${friend({ x: 80, y: 138, width: 100, ...people.yellow, wear: ['cap'], left: 'up', right: 'out', open: true })}${skates(80, 141, 100)}</g>`,
      ),
  },
};

const appIcon = (size, { ground = '', markWidth, lift = 0 }) => {
  const scale = markWidth / mark.width;
  return picture(
    size,
    size,
    ground + drawMark({ x: (size - markWidth) / 2, y: (size - mark.height * scale) / 2 - lift, size: scale }),
  );
};

const warmGround = (size, radius = 0) =>
  `<defs>${fade('warm', [
    [0, colour.flatOrange],
    [1, colour.orangeRed],
  ])}<clipPath id="icon"><rect width="${size}" height="${size}" rx="${radius}"/></clipPath></defs>
  <g clip-path="url(#icon)"><rect width="${size}" height="${size}" fill="url(#warm)"/>
  ${honeycomb(
    [
      [-1, -1],
      [-1, 0],
      [0, -1],
      [0, 1],
      [1, -1],
      [1, 0],
    ].map(([column, row]) => [column, row, { fill: colour.white, opacity: 0.13 }]),
    { x: size / 2, y: size * 0.535, width: size * 0.8, gap: size * 0.035 },
  )}</g>`;

const threeCells = [
  [0, 0],
  [1, -1],
  [1, 0],
].map(([column, row]) => [column, row, { fill: colour.white }]);

/** What the phone and the browser show for the app: file name, pixels and drawing. */
export const appPictures = {
  icon: appIcon(1024, { ground: warmGround(1024), markWidth: 900, lift: 10 }),
  'adaptive-foreground': appIcon(1024, { markWidth: 640, lift: 6 }),
  'adaptive-background': picture(1024, 1024, warmGround(1024)),
  notification: picture(96, 96, honeycomb(threeCells, { x: 29.25, y: 48, width: 50, gap: 4 })),
  splash: picture(956, 800, drawMark({ size: 4 })),
  favicon: appIcon(96, { ground: warmGround(96, 22), markWidth: 96 }),
};
