/*
 * Builds the app's bitmaps as SVG text. An entry of pictures holds a scale and a draw function
 * that runs when called, while appPictures holds finished drawings made as the module loads, so
 * the helpers it uses must stand above it. The spread sets come first in pictures, which lets a
 * later entry with the same key replace theirs. Gradient ids are shared names: "warm" stands for
 * one gradient in the lettering and another in the icon ground, so the two can't go into one
 * picture.
 */
import { friend, people, sprouting } from './friends.mjs';
import { drawMark, mark } from './mark.mjs';
import {
  bubble,
  calendar,
  ground,
  heart,
  honeycomb,
  house,
  iceCream,
  mug,
  plus,
  skates,
  tree,
} from './props.mjs';
import { colour, fade, picture } from './shapes.mjs';
import { sparePictures } from './spare.mjs';
import { tiles } from './tiles.mjs';

/**
 * The x is the middle of the text and y its baseline. The fill needs the warm definitions in the
 * same picture, and the text goes in unescaped, so a & or < must arrive already encoded.
 */
const lettering = (text, { x, y, size }) =>
  `<text x="${x}" y="${y}" font-family="Nunito Black" font-weight="900" font-size="${size}" text-anchor="middle" letter-spacing="-0.8" fill="url(#warm)">${text}</text>`;

/**
 * Measured in the picture's own units over a width of 335, so two lines of lettering share one run
 * of colour instead of each stretching it over its own box. The colour changes between x 33.5 and
 * 301.5.
 */
const warm = `<defs><linearGradient id="warm" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="335" y2="0"><stop offset="0.1" stop-color="${colour.lightOrange}"/><stop offset="0.9" stop-color="${colour.warmOrange}"/></linearGradient></defs>`;

/** Key: what it draws and how many pixels a point of it gets. */
export const pictures = {
  ...tiles,
  ...sparePictures,

  Hexagon: {
    scale: 3,
    // The canvas takes the sign's own size, so the defaults of drawMark fill it: 239 by 200 points
    // become 717 by 600 pixels.
    draw: () => picture(mark.width, mark.height, drawMark()),
  },
  Interstitial: {
    scale: 2,
    // Painted from back to front: sun, cells, far hill, houses and trees, two nearer hills, then
    // the people. The hill paths run down to y 844 and cover whatever lies lower behind them, so
    // moving a line changes what is hidden. In the friend calls, keys after a spread win over the
    // same keys inside it.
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
    // There is no background shape, so the area above the hills stays transparent around the
    // cells. A cell with a stroke and no fill comes out as an outline. Some cells run off the
    // canvas on purpose of their position: column 1 of the first comb is centred at x 318 + 78 =
    // 396, past the edge at 390, and shows just its left part.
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
    // Both lines are centred on 167.5, half the width, with warm put in once for the two of them.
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
    // The ground goes first so that the figures stand over its shadow; their y values lie within
    // two points of its centre at 188.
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
  Feedback: {
    scale: 4,
    // The heart is drawn inside the bubble's scaled group, so its numbers are in bubble units:
    // size 46 at 28/100 comes to about 12.9 points, and y -5 lifts it 1.4 points above the
    // bubble's origin.
    draw: () =>
      picture(
        28,
        28,
        `<defs>${fade('glow', [
          [0, colour.flatOrange],
          [1, colour.orangeRed],
        ])}</defs>${bubble(14, 13.5, 28, 'url(#glow)', heart(0, -5, 46, colour.white))}`,
      ),
  },
  GCal: {
    scale: 3,
    // The half-point inset keeps the one-point outline whole: it straddles the edge of the shape,
    // so it reaches exactly from 0 to 160 and isn't cut off.
    draw: () =>
      picture(
        160,
        32,
        `<rect x="0.5" y="0.5" width="159" height="31" rx="8" fill="${colour.white}" stroke="${colour.chineseWhite}"/>
        ${plus(17, 16, 11, colour.lightOrange, 2.6)}
        <text x="31" y="21" font-family="Nunito Black" font-weight="900" font-size="14.5" fill="#7D674D">Google Calendar</text>`,
      ),
  },
  Link: {
    scale: 3,
    // The links cross at two places, and the teal one, painted second, covers the orange at both.
    // The short last path paints the orange link's lower right quarter again, which puts orange on
    // top at the lower crossing and makes the two look threaded. The window's bar repeats the
    // card's corner radius of 12, so their top corners match.
    draw: () =>
      picture(
        335,
        170,
        `<rect width="335" height="170" fill="${colour.buff}"/>
        ${honeycomb(
          [
            [0, 0, { fill: colour.cream }],
            [1, 0, { fill: colour.cream }],
            [7, -1, { fill: colour.cream }],
            [8, 1, { fill: colour.cream }],
          ],
          { x: 4, y: 34, width: 56 },
        )}
        <rect x="72" y="34" width="140" height="102" rx="12" fill="${colour.roseWhite}"/>
        <path d="M72 56V46A12 12 0 0 1 84 34H200A12 12 0 0 1 212 46V56Z" fill="${colour.camel}"/>
        ${[86, 97, 108].map(x => `<circle cx="${x}" cy="45" r="3.2" fill="${colour.roseWhite}"/>`).join('')}
        <g transform="translate(142 96) rotate(-35)" fill="none" stroke-width="7">
          <rect x="-34" y="-12" width="40" height="24" rx="12" stroke="${colour.lightOrange}"/>
          <rect x="-6" y="-12" width="40" height="24" rx="12" stroke="${colour.teal}"/>
          <path d="M-10 12H-6A12 12 0 0 0 6 0" stroke="${colour.lightOrange}"/>
        </g>
        ${friend({ x: 250, y: 137, width: 62, ...sprouting, left: 'up', open: true })}`,
      ),
  },

  CoffeeMan: {
    scale: 3,
    // The mug comes after the friend so that it lies in front where they overlap.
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
    // One group tilts the friend and the skates together by 6 degrees about (80, 140), while the
    // ground stays level outside it. The skates' plates start at 141 - 3 = 138, the friend's y.
    draw: () =>
      picture(
        160,
        160,
        ground(160, 150) +
          `<g transform="rotate(-6 80 140)">${friend({ x: 80, y: 138, width: 100, ...people.yellow, wear: ['cap'], left: 'up', right: 'out', open: true })}${skates(80, 141, 100)}</g>`,
      ),
  },
};

/**
 * Centres the sign on a square and then raises it by lift. For the icon, 900 / 239 gives a scale
 * of about 3.77 and a height of 753, so the sign starts at x 62 and y 125.4. Inside this function
 * ground is SVG text and hides the imported function of that name; left empty, the background
 * stays transparent.
 */
const appIcon = (size, { ground = '', markWidth, lift = 0 }) => {
  const scale = markWidth / mark.width;
  return picture(
    size,
    size,
    ground + drawMark({ x: (size - markWidth) / 2, y: (size - mark.height * scale) / 2 - lift, size: scale }),
  );
};

/**
 * The clip rounds the corners by radius and cuts off cells that pass the edge; with 0 the square
 * is filled completely. The six cells surround (0, 0), which is left out, so the pale comb frames
 * the place of the sign. Measures are shares of size, so the pattern looks alike at 96 and 1024.
 */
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

/**
 * Column 1 sits half a row lower, so its rows -1 and 0 lie evenly above and below the first cell.
 * At width 50 and gap 4 from x 29.25 the group spans 6.25 to 89.75, centred on the 96 wide
 * notification.
 */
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
