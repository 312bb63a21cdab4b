/**
 * Writes the table of the app's vector icons: `node scripts/art/icons.mjs`. Most are Phosphor's; `own` ones are drawn
 * here in the same 256 x 256 grid. An icon is added by a line in `phosphor` or `own`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { format, resolveConfig } from 'prettier';

import { mark } from './mark.mjs';
import { heightFromWidth, hexagonPath } from './shapes.mjs';

const root = new URL('../../', import.meta.url);
const set = JSON.parse(readFileSync(new URL('node_modules/@iconify-json/ph/icons.json', root), 'utf8')).icons;

const outline = name => {
  const paths = [...set[name].body.matchAll(/ d="([^"]+)"/g)];
  if (paths.length !== 1) throw new Error(`${name} is not a single shape`);
  return paths[0][1];
};

/** Name, Phosphor's name, and what differs from a darkBrown icon of 24 points. */
const phosphor = [
  ['AddCalendar', 'calendar-plus', { size: [28, 28], tint: 'lightOrange' }],
  ['AddDirectory', 'plus-circle', { tint: 'lightOrange' }],
  ['AddParticipant', 'user-plus', { tint: 'lightOrange' }],
  ['AddToCalendar', 'calendar-plus', { tint: 'lightOrange' }],
  ['Admin', 'shield-star'],
  ['AIBuddy', 'robot'],
  ['Apple', 'orange', { tint: 'lightOrange' }],
  ['Archive', 'archive'],
  ['Arrow', 'arrow-left-bold', { size: [19, 16], box: [24, 40.5, 208, 175], weight: 24 }],
  ['BackArrow', 'arrow-left', { tint: 'lightOrange' }],
  ['Bar', 'minus-bold', { solid: true }],
  ['Books', 'books', { tint: 'lightOrange' }],
  ['BowlFood', 'bowl-food', { tint: 'lightOrange' }],
  ['Brain', 'brain', { tint: 'lightOrange' }],
  ['CalendarArrow', 'caret-right', { tint: 'lightOrange' }],
  ['CalendarFilled', 'calendar-heart-fill', { tint: 'lightOrange', solid: true }],
  ['CameraEmptyV2', 'camera', { tint: 'lightOrange' }],
  ['Caret', 'caret-right'],
  ['CaretSmall', 'caret-right', { box: [-40, -40, 336, 336] }],
  ['ChatFilled', 'chat-circle-dots-fill', { solid: true, tint: 'white' }],
  ['ChatTab', 'chats-circle'],
  ['ChatTabFilled', 'chats-circle-fill', { solid: true, tint: 'lightOrange' }],
  ['Check', 'check', { size: [10, 8], box: [25, 44, 206, 164.8], tint: 'lightOrange' }],
  ['CheckedBox', 'check-square-fill', { size: [20, 20], solid: true, tint: 'lightOrange' }],
  ['CheckFilled', 'check-circle-fill', { solid: true, tint: 'lightOrange' }],
  ['Checklist', 'list-checks', { tint: 'white' }],
  ['Circle', 'circle', { tint: 'lightBrown' }],
  ['Clock', 'clock', { tint: 'lightOrange' }],
  ['Close', 'x'],
  ['Cake', 'cake', { tint: 'lightOrange' }],
  ['Communities', 'buildings', { tint: 'lightOrange' }],
  ['ContactInfo', 'address-book', { tint: 'lightOrange' }],
  ['Email', 'envelope-simple', { tint: 'lightOrange' }],
  ['ExternalLink', 'arrow-square-out', { tint: 'lightOrange' }],
  ['Files', 'files'],
  ['Folder', 'folder-open', { tint: 'lightOrange' }],
  ['Household', 'house-line', { tint: 'lightOrange' }],
  ['Links', 'link'],
  ['MapPin', 'map-pin', { tint: 'lightOrange' }],
  ['Person', 'user', { tint: 'lightOrange' }],
  ['Phone', 'phone', { tint: 'lightOrange' }],
  ['Pin', 'push-pin-fill', { solid: true, tint: 'lightOrange' }],
  ['UnfilledChat', 'chat-circle', { tint: 'lightOrange' }],
  ['Copy', 'copy'],
  ['CopyIcon', 'copy', { tint: 'lightOrange' }],
  ['Cycle', 'arrows-clockwise', { tint: 'lightBrown' }],
  ['Date', 'calendar-blank', { tint: 'lightOrange' }],
  ['DateEntry', 'calendar-check', { tint: 'white' }],
  ['DirectoryApple', 'orange', { tint: 'white' }],
  ['DirectoryFlag', 'flag', { tint: 'white' }],
  ['Dm', 'chat-teardrop-text', { tint: 'lightOrange' }],
  ['Doc', 'file-doc', { size: [48, 48], tint: 'cornflowerBlue' }],
  ['Document', 'file-text', { tint: 'lightOrange' }],
  ['Docx', 'file-doc', { size: [48, 48], tint: 'cornflowerBlue' }],
  ['Dog', 'dog', { tint: 'lightOrange' }],
  ['EditPen', 'pencil-simple', { tint: 'lightOrange' }],
  ['Info', 'info', { tint: 'lightOrange' }],
  ['InfoTabDarkBrown', 'info'],
  ['InfoTabWhite', 'info', { tint: 'white' }],
  ['EmailAction', 'envelope-simple', { tint: 'white' }],
  ['Exit', 'sign-out'],
  ['Feed', 'calendar-dots'],
  ['Feedback', 'lightbulb', { tint: 'lightOrange' }],
  ['FeedFilled', 'calendar-dots-fill', { solid: true, tint: 'lightOrange' }],
  ['Flag', 'flag', { tint: 'lightOrange' }],
  ['Flip', 'camera-rotate', { size: [32, 32], tint: 'white' }],
  ['ForkKnife', 'fork-knife', { tint: 'lightOrange' }],
  ['Fyi', 'megaphone-simple'],
  ['Gift', 'gift', { tint: 'lightOrange' }],
  ['HandHeart', 'hand-heart', { tint: 'lightOrange' }],
  ['HeartHandshake', 'handshake', { tint: 'lightOrange' }],
  ['MessageCircle', 'chat-circle', { tint: 'lightOrange' }],
  ['MutedBrown', 'bell-slash', { tint: 'lightBrown' }],
  ['MutedSettings', 'bell-slash'],
  ['Outlook', 'microsoft-outlook-logo', { tint: 'cornflowerBlue' }],
  ['PersonSimpleThrow', 'person-simple-throw', { tint: 'lightOrange' }],
  ['PlainGift', 'gift', { tint: 'white' }],
  ['PlainHeartHandshake', 'handshake', { tint: 'white' }],
  ['PlainSos', 'lifebuoy', { tint: 'white' }],
  ['Plus', 'plus'],
  ['Reload', 'arrow-clockwise', { tint: 'lightOrange' }],
  ['Review', 'list-checks', { tint: 'lightOrange' }],
  ['Search', 'magnifying-glass', { tint: 'lightBrown' }],
  ['Settings', 'gear-six'],
  ['Share', 'export', { tint: 'lightOrange' }],
  ['ShootingStar', 'shooting-star', { tint: 'lightOrange' }],
  ['Smiley', 'smiley', { tint: 'lightOrange' }],
  ['Sos', 'lifebuoy', { tint: 'lightOrange' }],
  ['Star', 'star', { tint: 'lightOrange', inside: 'star-fill' }],
  ['Stethoscope', 'stethoscope', { tint: 'lightOrange' }],
  ['Sun', 'sun', { tint: 'lightOrange' }],
  ['Thumbs', 'thumbs-up', { tint: 'lightOrange' }],
  ['ThumbsFilled', 'thumbs-up-fill', { solid: true, tint: 'lightOrange' }],
  ['Time', 'clock', { tint: 'lightOrange' }],
  ['Trash', 'trash', { tint: 'lightRed' }],
  ['Triangle', 'triangle-fill', { solid: true, tint: 'lightOrange' }],
  ['Unarchive', 'box-arrow-up'],
  ['UncheckedBox', 'square', { size: [20, 20], tint: 'lightBrown' }],
  ['UnMuteSettings', 'bell'],
  ['UserRectangle', 'user-rectangle', { tint: 'lightOrange' }],
  ['UsersThree', 'users-three', { tint: 'lightOrange' }],
  ['WhiteEvent', 'calendar-heart', { tint: 'white' }],
  ['WhiteFYI', 'megaphone-simple', { tint: 'white' }],
  ['WideCaret', 'caret-right-bold', { tint: 'lightOrange', weight: 24 }],
  ['Wifi', 'wifi-slash', { size: [55, 55], tint: 'lightCamel' }],
  ['Xls', 'file-xls', { size: [48, 48], tint: 'blue' }],
  ['Xlsx', 'file-xls', { size: [48, 48], tint: 'blue' }],
].map(([name, source, { inside, ...look } = {}]) => [
  name,
  {
    ...look,
    ...(inside
      ? { layers: [{ d: outline(inside), role: 'inside' }, { d: outline(source) }] }
      : { d: outline(source) }),
  },
]);

const middle = { x: 128, y: 128 };
/** Three neighbouring cells; the solid ones are as large as the lined ones with their line. */
const pitch = 123;
const cells = [
  { x: 128 - heightFromWidth(pitch) / 2, y: 128 },
  { x: 128 + heightFromWidth(pitch) / 2, y: 128 - pitch / 2 },
  { x: 128 + heightFromWidth(pitch) / 2, y: 128 + pitch / 2 },
];
const comb = (width, radius) => cells.map(place => hexagonPath(width, { ...place, radius })).join('');

/** 40 x 34 points: a hexagon with a Phosphor icon of half its width. */
const member = name => ({
  size: [40, 34],
  box: [-107, -72, 470, 399.5],
  tint: 'lightOrange',
  layers: [{ d: hexagonPath(460, { ...middle, radius: 60 }), paint: 'lightCamel' }, { d: outline(name) }],
});

const envelope = {
  body: 'M60 76H196A12 12 0 0 1 208 88V168A12 12 0 0 1 196 180H60A12 12 0 0 1 48 168V88A12 12 0 0 1 60 76Z',
  flap: 'M54 84L128 140L202 84',
};

const own = [
  ['Adult', member('user')],
  ['Child', member('baby')],
  [
    'CameraDiscard',
    {
      size: [56, 56],
      box: [-114, -114, 484, 484],
      tint: 'white',
      layers: [{ d: 'M128 -104a232 232 0 1 1 -.01 0Z', paint: 'darkBrown' }, { d: outline('trash') }],
    },
  ],
  [
    'Capture',
    {
      size: [72, 72],
      tint: 'white',
      layers: [{ d: 'M128 40a88 88 0 1 1 -.01 0Z' }, { d: 'M128 12a116 116 0 1 1 -.01 0Z', role: 'line' }],
    },
  ],
  [
    'Gmail',
    {
      size: [34, 34],
      layers: [
        { d: envelope.body, paint: 'roseWhite' },
        { d: envelope.body, role: 'line', paint: 'lightRed' },
        { d: envelope.flap, role: 'line', paint: 'lightRed' },
      ],
    },
  ],
  [
    'IOSMail',
    {
      size: [34, 34],
      layers: [
        {
          d: 'M60 0H196A60 60 0 0 1 256 60V196A60 60 0 0 1 196 256H60A60 60 0 0 1 0 196V60A60 60 0 0 1 60 0Z',
          paint: 'cornflowerBlue',
        },
        { d: envelope.body, paint: 'white' },
        { d: envelope.flap, role: 'line', paint: 'cornflowerBlue' },
      ],
    },
  ],
  [
    'NutOff',
    { tint: 'lightOrange', layers: [{ d: outline('acorn') }, { d: 'M44 36L212 228', role: 'line' }] },
  ],
  [
    'PlusTab',
    {
      size: [57, 48],
      box: [0, 0, 57, 48],
      weight: 3.2,
      tint: 'white',
      layers: [
        { d: hexagonPath(55, { x: 28.5, y: 24, radius: 8 }), paint: 'lightOrange' },
        { d: 'M28.5 15V33M19.5 24H37.5', role: 'line' },
      ],
    },
  ],
  ['Hexagon', { size: [mark.width, mark.height], box: [0, 0, mark.width, mark.height], layers: mark.layers }],
  ['Tandrel', { d: comb(112, 15), role: 'line' }],
  ['TandrelFilled', { solid: true, tint: 'lightOrange', d: comb(130, 22) }],
  [
    'UserHexagon',
    {
      size: [28, 28],
      layers: [
        { d: hexagonPath(232, { ...middle, radius: 30 }), role: 'line' },
        { d: 'M128 74a32 32 0 1 1 -.01 0ZM72 184C84 156 104 142 128 142S172 156 184 184', role: 'line' },
      ],
    },
  ],
  [
    'UserHexagonFilled',
    {
      size: [28, 28],
      solid: true,
      tint: 'lightOrange',
      // The person is a hole in the hexagon: it runs the other way round.
      d: `${hexagonPath(248, { ...middle, radius: 32 })}M128 66a38 38 0 1 0 .01 0ZM66 190A8 8 0 0 0 74 198H182A8 8 0 0 0 190 190C180 164 156 150 128 150S76 164 66 190Z`,
    },
  ],
  [
    'UserHexagonDot',
    {
      size: [50, 43.3],
      box: [0, 0, 256, 221.7],
      tint: 'camel',
      layers: [
        { d: hexagonPath(246, { x: 128, y: 110.85, radius: 30 }), paint: 'darkCream' },
        { d: hexagonPath(246, { x: 128, y: 110.85, radius: 30 }), role: 'dashes' },
        {
          d: 'M128 50a34 34 0 1 1 -.01 0ZM66 172C76 146 100 130 128 130S180 146 190 172A8 8 0 0 1 182 180H74A8 8 0 0 1 66 172Z',
        },
      ],
    },
  ],
];

const drawings = Object.fromEntries([...phosphor, ...own].sort(([a], [b]) => a.localeCompare(b)));
const file = fileURLToPath(new URL('src/components/Icons/drawings.ts', root));
const code = `// Written by scripts/art/icons.mjs.
import type { Drawing } from './Icon';

export const drawings = ${JSON.stringify(drawings)} satisfies Record<string, Drawing>;
`;
writeFileSync(file, await format(code, { ...(await resolveConfig(file)), filepath: file }));
