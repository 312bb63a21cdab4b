/** What the hexagon people hold and stand among. */
import { colour, heightFromWidth, hexagon, hexagonPath } from './shapes.mjs';

/** Cells of a honeycomb, by column and row from (x, y), as wide as the grid says. */
export const honeycomb = (cells, { x, y, width, gap = 6 }) =>
  cells
    .map(([column, row, look]) =>
      hexagon(width - gap, {
        x: x + column * width * 0.75,
        y: y + (row + (column % 2 ? 0.5 : 0)) * heightFromWidth(width),
        ...look,
      }),
    )
    .join('');

/**
 * Like the other props with a size, it is drawn in units of which 100 make one size: at size 74
 * the 76 unit wall is 56.24 wide. The point (x, y) is the middle of the foot, so heights are
 * negative. The roof's stroke has the fill's colour to round its corners, adding 5 units all
 * round.
 */
export const house = (x, y, size, wall, roof) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <rect x="-38" y="-62" width="76" height="62" rx="4" fill="${wall}"/>
    <path d="M-50 -56L0 -98L50 -56Z" fill="${roof}" stroke="${roof}" stroke-width="10" stroke-linejoin="round"/>
    <path d="M-11 0V-24A11 11 0 0 1 11 -24V0Z" fill="${colour.brown}"/>
    <rect x="-30" y="-46" width="14" height="14" rx="3" fill="${colour.roseWhite}"/>
    <rect x="16" y="-46" width="14" height="14" rx="3" fill="${colour.roseWhite}"/>
  </g>`;

/**
 * The crown's lower edge is at about -38.3 and the trunk's top at -40, so painting the crown last
 * hides the join.
 */
export const tree = (x, y, size, leaves) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <rect x="-5" y="-40" width="10" height="40" rx="3" fill="${colour.brown}"/>
    <path d="${hexagonPath(64, { y: -66, radius: 16 })}" fill="${leaves}"/>
  </g>`;

/**
 * The origin lies inside the cup, which runs from -40 to 18, not at its foot. The handle is
 * painted before the cup, whose side covers the handle's ends.
 */
export const mug = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-6 -52Q-14 -62 -6 -70T-6 -88 M16 -52Q8 -62 16 -70T16 -88" fill="none" stroke="#E9C9A5" stroke-width="6" stroke-linecap="round"/>
    <path d="M32 -28H42A13 13 0 0 1 42 -2H30" fill="none" stroke="${colour.warmOrange}" stroke-width="9"/>
    <path d="M-30 -40H38V0A18 18 0 0 1 20 18H-12A18 18 0 0 1 -30 0Z" fill="${colour.warmOrange}"/>
    <path d="M4 4C-10 -5 -13 -11 -10 -17Q-4 -24 4 -15Q12 -24 18 -17C21 -11 18 -5 4 4Z" fill="${colour.roseWhite}"/>
  </g>`;

/**
 * The origin lies inside the cone: its tip is 44 units below and the cherry reaches 74.5 above.
 * The scoops come after the cone to cover its flat top.
 */
export const iceCream = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-21 -14L0 44L21 -14Z" fill="#E0A45F" stroke="#E0A45F" stroke-width="6" stroke-linejoin="round"/>
    <path d="M-13 4L8 22 M13 4L-8 22" stroke="#C98740" stroke-width="4" stroke-linecap="round"/>
    <circle cx="-13" cy="-26" r="18" fill="#FFB3A0"/><circle cx="13" cy="-26" r="18" fill="#FFD27A"/>
    <circle cx="0" cy="-48" r="19" fill="${colour.roseWhite}"/><circle cx="3" cy="-68" r="6.5" fill="${colour.warmOrange}"/>
  </g>`;

/**
 * The offset of a foot is scaled by hand because it is part of the translation, which the scale
 * doesn't touch. At size 100 the feet are 22 to either side, and the wheels reach 11.5 below y.
 */
export const skates = (x, y, size) =>
  [-22, 22]
    .map(
      side => `<g transform="translate(${x + (side * size) / 100} ${y}) scale(${size / 100})">
        <rect x="-15" y="-3" width="30" height="5" rx="2.5" fill="${colour.warmOrange}"/>
        <circle cx="-9" cy="6" r="5.5" fill="${colour.teal}"/><circle cx="9" cy="6" r="5.5" fill="${colour.teal}"/></g>`,
    )
    .join('');

/**
 * Twelve days fill four columns and three rows: day 5 falls in column 1, row 1, at (-11, -29).
 * Days without a colour of their own get the pale one. The origin is the middle of the card's
 * lower edge.
 */
export const calendar = (x, y, size) =>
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

/**
 * The half width of 0.47 leaves 3% free on either side, 8.88 at a width of 296; the height doesn't
 * grow with the width.
 */
export const ground = (width, y) =>
  `<ellipse cx="${width / 2}" cy="${y}" rx="${width * 0.47}" ry="9" fill="#F3D9BC" opacity="0.7"/>`;

/**
 * The round ends add half the stroke at each tip, so size 11 with a stroke of 2.6 measures 13.6
 * across.
 */
export const plus = (x, y, size, stroke, strokeWidth = size / 5) =>
  `<path d="M${x - size / 2} ${y}h${size}M${x} ${y - size / 2}v${size}" stroke="${stroke}" stroke-width="${strokeWidth}" stroke-linecap="round"/>`;

export const heart = (x, y, size, fill = colour.warmOrange) =>
  `<path transform="translate(${x} ${y}) scale(${size / 100})" d="M0 44C-44 16 -56 -8 -46 -28C-36 -46 -10 -46 0 -24C10 -46 36 -46 46 -28C56 -8 44 16 0 44Z" fill="${fill}"/>`;

/**
 * The content is painted over the bubble and shares its units. The tail hangs below the body,
 * whose middle is therefore at y -6, not 0.
 */
export const bubble = (x, y, size, fill, content = '') =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-24 -42H24A24 24 0 0 1 48 -18V6A24 24 0 0 1 24 30H0L-22 46Q-28 49 -28 42V29.600A24 24 0 0 1 -48 6V-18A24 24 0 0 1 -24 -42Z" fill="${fill}"/>
    ${content}
  </g>`;

/**
 * The legs and tail come first so that the body hides where they start. Their round ends bring the
 * paws down to exactly y.
 */
export const dog = (x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">
    <path d="M-20 -22V-5M24 -22V-5M34 -40Q50 -44 48 -62" fill="none" stroke="${colour.brown}" stroke-width="10" stroke-linecap="round"/>
    <rect x="-30" y="-50" width="68" height="36" rx="17" fill="#C99A66"/>
    ${hexagon(56, { x: -26, y: -62, radius: 12, fill: '#E0B685' })}
    <path d="M-48 -80L-56 -60M-4 -80L4 -60" stroke="${colour.brown}" stroke-width="13" stroke-linecap="round"/>
    <g fill="${colour.ink}"><circle cx="-35" cy="-66" r="3.5"/><circle cx="-17" cy="-66" r="3.5"/><ellipse cx="-26" cy="-55" rx="6" ry="4.5"/></g>
  </g>`;
