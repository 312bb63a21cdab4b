import { colour, hexagonPath } from './shapes.mjs';

const { ink, warmOrange: cheeks } = colour;

const face = ({ wink, open }) => `
  <ellipse cx="-27" cy="5" rx="6.5" ry="4.5" fill="${cheeks}" opacity="0.75"/>
  <ellipse cx="27" cy="5" rx="6.5" ry="4.5" fill="${cheeks}" opacity="0.75"/>
  <ellipse cx="-15" cy="-6" rx="4.6" ry="5.6" fill="${ink}"/><circle cx="-13.4" cy="-8.2" r="1.7" fill="#fff"/>
  ${
    wink
      ? `<path d="M9.5 -5Q15 -11 20.5 -5" fill="none" stroke="${ink}" stroke-width="3.8" stroke-linecap="round"/>`
      : `<ellipse cx="15" cy="-6" rx="4.6" ry="5.6" fill="${ink}"/><circle cx="16.6" cy="-8.2" r="1.7" fill="#fff"/>`
  }
  ${
    open
      ? `<path d="M-10.5 5H10.500Q9.5 18.5 0 18.500T-10.5 5Z" fill="${ink}" stroke="${ink}" stroke-width="2" stroke-linejoin="round"/><path d="M-5.5 15.500Q0 10.5 5.5 15.500Q3 18.2 0 18.200T-5.5 15.500Z" fill="${colour.warmOrange}"/>`
      : `<path d="M-10 6Q0 17 10 6" fill="none" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`
  }`;

const extras = {
  sprout: `<path d="M0 -43Q1 -52 -1 -58" fill="none" stroke="#3F9C82" stroke-width="3.5" stroke-linecap="round"/>
    <path d="M-1 -57C-4 -68 -15 -70 -22 -66C-19 -57 -10 -53 -1 -57Z" fill="${colour.teal}"/>
    <path d="M-1 -57C1 -69 12 -74 21 -70C19 -60 9 -54 -1 -57Z" fill="#7FD0B8"/>`,
  bow: `<path d="M16 -43L3 -51Q0 -43 4 -35Z M16 -43L30 -50Q32 -42 28 -34Z" fill="${colour.warmOrange}" stroke="${colour.warmOrange}" stroke-width="3" stroke-linejoin="round"/><circle cx="16.5" cy="-43" r="4.5" fill="#D93A3A"/>`,
  cap: `<path d="M-28 -37C-26 -58 26 -58 28 -37Z" fill="${colour.teal}"/><path d="M8 -38H44Q46 -32 40 -32H8Z" fill="#3F9C82"/><circle cx="0" cy="-53" r="3.5" fill="#3F9C82"/>`,
  beanie: `<path d="M-29 -38C-26 -62 26 -62 29 -38Z" fill="${colour.warmOrange}"/><rect x="-32" y="-42" width="64" height="11" rx="5.5" fill="#D93A3A"/><circle cx="0" cy="-60" r="7" fill="${colour.roseWhite}"/>`,
  glasses: `<g fill="none" stroke="${colour.ink}" stroke-width="2.6"><circle cx="-15" cy="-6" r="10.5"/><circle cx="15" cy="-6" r="10.5"/><path d="M-4.5 -7Q0 -10 4.5 -7"/></g>`,
  curls: `<g fill="${colour.ink}"><circle cx="-20" cy="-41" r="8"/><circle cx="-8" cy="-46" r="9"/><circle cx="6" cy="-47" r="9"/><circle cx="19" cy="-41" r="8"/></g>`,
};

const limb = (path, shade) =>
  `<path d="${path}" fill="none" stroke="${shade}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`;

const arms = {
  down: side => `M${side * 41} 14Q${side * 54} 20 ${side * 56} 33`,
  up: side => `M${side * 44} 6Q${side * 60} 2 ${side * 64} -20`,
  out: side => `M${side * 43} 8Q${side * 56} 16 ${side * 68} 10`,
};

/** Below the middle of somebody 100 wide. */
const FEET = 66;

/**
 * One of the hexagon people, standing with its feet at (x, y).
 * `left` and `right` name what each arm does; `wear` lists what it has on.
 */
export const friend = ({
  x,
  y,
  width,
  body = colour.flatOrange,
  shade = colour.lightOrange,
  left = 'down',
  right = 'down',
  wear = [],
  wink = false,
  open = false,
}) => {
  const scale = width / 100;
  return `<g transform="translate(${x} ${y - FEET * scale}) scale(${scale})">
    ${limb('M-16 38V60', shade)}${limb('M16 38V60', shade)}
    <path d="M-27 66Q-27 57 -17 57Q-11 57 -11 66ZM27 66Q27 57 17 57Q11 57 11 66Z" fill="${ink}"/>
    ${limb(arms[left](-1), shade)}${limb(arms[right](1), shade)}
    <path d="${hexagonPath(100, { radius: 17 })}" fill="${shade}"/>
    <path d="${hexagonPath(94, { radius: 16, y: -2.5 })}" fill="${body}"/>
    ${face({ wink, open })}
    ${wear.map(item => extras[item]).join('')}
  </g>`;
};

export const people = {
  peach: { body: '#FFB3A0', shade: colour.vividTangerine },
  camel: { body: colour.camel, shade: '#F2B875' },
  orange: { body: colour.flatOrange, shade: colour.lightOrange },
  brown: { body: '#C99A66', shade: colour.brown },
  yellow: { body: '#FFD27A', shade: colour.yellow },
  cream: { body: colour.roseWhite, shade: '#F6D6B2' },
};

export const sprouting = { ...people.orange, wear: ['sprout'] };
