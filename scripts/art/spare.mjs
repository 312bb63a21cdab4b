/** Pictures that no screen draws today. They ship with the app all the same, so they are small. */
import { friend, people, sprouting } from './friends.mjs';
import { bubble, calendar, dog, ground, heart, mug, plus, skates } from './props.mjs';
import { colour, hexagon, picture } from './shapes.mjs';

const small = (width, height, body) => ({ scale: 1, draw: () => picture(width, height, body) });

const scene = (...parts) => small(120, 120, ground(120, 110) + parts.join(''));

const one = looks => friend({ x: 60, y: 110, width: 70, ...looks });
const onLeft = looks => friend({ x: 32, y: 110, width: 46, right: 'out', ...looks });
const onRight = looks => friend({ x: 88, y: 110, width: 46, left: 'out', ...looks });

const line = (path, stroke, width = 4) =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const leaning = (degrees, body) => `<g transform="rotate(${degrees} 60 110)">${body}</g>`;

const sprinting = looks =>
  scene(
    line('M4 56H20M2 70H14M8 84H20', colour.camel),
    leaning(12, one({ ...looks, right: 'up', open: true })),
  );

const cushion = x => `<rect x="${x - 30}" y="88" width="60" height="20" rx="10" fill="${colour.teal}"/>`;

const dots = [-22, 0, 22].map(x => `<circle cx="${x}" cy="-6" r="7" fill="${colour.white}"/>`).join('');

const vacancy = (x, y, width) =>
  hexagon(width, { x, y, fill: colour.buff, stroke: colour.camel, strokeWidth: 2 });

const disc = (fill, sign) => small(48, 48, `<circle cx="24" cy="24" r="24" fill="${fill}"/>${sign}`);

export const sparePictures = {
  ChairSitting: scene(
    line('M30 108V26H90V108M30 90H90', colour.teal, 6),
    one({ ...people.brown, y: 104, width: 62, wear: ['glasses'] }),
  ),
  ChildOnlyPlayDate: scene(
    onLeft({ ...people.peach, wear: ['bow'], right: 'up' }),
    onRight({ ...people.yellow, wear: ['cap'], left: 'up' }),
    `<circle cx="60" cy="36" r="10" fill="${colour.warmOrange}"/>`,
  ),
  Creation: scene(calendar(40, 108, 68), onRight({ ...sprouting, x: 92, width: 40, left: 'up' })),
  DirectoryChat: scene(onLeft(people.camel), onRight(people.peach), bubble(56, 30, 46, colour.teal, dots)),
  FriendsEmpty: scene(onLeft({ ...sprouting, right: 'up' }), vacancy(90, 80, 46), vacancy(64, 34, 36)),
  FriendsTruncated: small(120, 48, [22, 60, 98].map(x => vacancy(x, 24, 36)).join('')),
  GetTogether: scene(
    friend({ x: 60, y: 84, width: 52, ...sprouting, left: 'up', right: 'up', open: true }),
    onLeft({ ...people.brown, wear: ['curls'] }),
    onRight({ ...people.yellow, wear: ['beanie'] }),
  ),
  Loving: scene(onLeft(people.brown), onRight({ ...people.peach, wink: true }), heart(60, 34, 34)),
  PetDog: scene(dog(62, 110, 96)),
  ProfilePreviewComponents: small(
    120,
    60,
    hexagon(48, { x: 26, y: 30, fill: colour.camel }) +
      line('M62 20H112M62 32H100M62 44H86', colour.cream, 7),
  ),
  QuilletDirectoryChat: scene(
    one({ ...people.cream, x: 48, wear: ['glasses'], right: 'up' }),
    bubble(96, 22, 40, colour.flatOrange, dots),
  ),
  Sitting: scene(cushion(60), one(people.camel)),
  SittingWithDog: scene(cushion(36), onLeft({ ...people.camel, x: 36, width: 52 }), dog(94, 110, 44)),
  Skating: scene(
    leaning(
      8,
      one({ ...people.peach, y: 102, wear: ['beanie'], left: 'out', right: 'up' }) + skates(60, 104, 70),
    ),
  ),
  SpillingCoffee: scene(
    one({ ...people.brown, x: 46, wear: ['glasses'], right: 'up', open: true }),
    `<g transform="rotate(120 102 62)">${mug(102, 62, 22)}</g>`,
    `<ellipse cx="100" cy="108" rx="15" ry="4" fill="${colour.ink}"/>`,
  ),
  SprintingOne: sprinting({ ...people.orange, wear: ['curls'] }),
  SprintingTwo: sprinting({ ...people.peach, wear: ['bow'] }),
  SprintingThree: sprinting({ ...people.yellow, wear: ['cap'] }),
  Swinging: scene(
    line('M8 108L18 8H102L112 108', colour.brown),
    line('M30 8V84H90V8', colour.teal, 3),
    one({ ...people.yellow, y: 96, width: 48, wear: ['bow'], left: 'up', right: 'up', open: true }),
  ),

  CloseDark: disc(colour.ink, `<g transform="rotate(45 24 24)">${plus(24, 24, 22, colour.white)}</g>`),
  Subtract: disc(colour.lightOrange, line('M14 24H34', colour.white)),
  TabBar: small(
    195,
    42,
    `<path d="M0 42V0H74C84 0 82 20 97.500 20S111 0 121 0H195V42Z" fill="${colour.white}"/>`,
  ),
  Triangle: small(48, 28, `<path d="M0 28L24 0L48 28Z" fill="${colour.white}"/>`),
  Wave: small(195, 40, `<path d="M0 20Q49 -6 97.500 16T195 12V40H0Z" fill="${colour.buff}"/>`),
};
