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

/** Name, Phosphor's name, and what differs from a lightOrange icon of 24 points. */
const phosphor = [
  ['AddCalendar', 'calendar-plus', { size: [28, 28] }],
  ['AddDirectory', 'plus-circle'],
  ['AddParticipant', 'user-plus'],
  ['AddToCalendar', 'calendar-plus'],
  ['Admin', 'shield-star', { tint: 'darkBrown' }],
  ['AIBuddy', 'robot', { tint: 'darkBrown' }],
  ['Apple', 'orange'],
  ['Archive', 'archive', { tint: 'darkBrown' }],
  ['Arrow', 'arrow-left-bold', { size: [19, 16], box: [24, 40.5, 208, 175], weight: 24, tint: 'darkBrown' }],
  ['BackArrow', 'arrow-left'],
  ['Bar', 'minus-bold', { solid: true, tint: 'darkBrown' }],
  ['Books', 'books'],
  ['BowlFood', 'bowl-food'],
  ['Brain', 'brain'],
  ['CalendarArrow', 'caret-right'],
  ['CalendarFilled', 'calendar-heart-fill', { solid: true }],
  ['CameraEmptyV2', 'camera'],
  ['Caret', 'caret-right', { tint: 'darkBrown' }],
  ['CaretSmall', 'caret-right', { box: [-40, -40, 336, 336], tint: 'darkBrown' }],
  ['ChatFilled', 'chat-circle-dots-fill', { solid: true, tint: 'white' }],
  ['ChatTab', 'chats-circle', { tint: 'darkBrown' }],
  ['ChatTabFilled', 'chats-circle-fill', { solid: true }],
  ['Check', 'check', { size: [10, 8], box: [25, 44, 206, 164.8] }],
  ['CheckedBox', 'check-square-fill', { size: [20, 20], solid: true }],
  ['CheckFilled', 'check-circle-fill', { solid: true }],
  ['Checklist', 'list-checks', { tint: 'white' }],
  ['Circle', 'circle', { tint: 'lightBrown' }],
  ['Clock', 'clock'],
  ['Close', 'x', { tint: 'darkBrown' }],
  ['Cake', 'cake'],
  ['Communities', 'buildings'],
  ['ContactInfo', 'address-book'],
  ['Email', 'envelope-simple'],
  ['ExternalLink', 'arrow-square-out'],
  ['Files', 'files', { tint: 'darkBrown' }],
  ['Folder', 'folder-open'],
  ['Household', 'house-line'],
  ['Links', 'link', { tint: 'darkBrown' }],
  ['MapPin', 'map-pin'],
  ['Person', 'user'],
  ['Phone', 'phone'],
  ['Pin', 'push-pin-fill', { solid: true }],
  ['UnfilledChat', 'chat-circle'],
  ['Copy', 'copy', { tint: 'darkBrown' }],
  ['CopyIcon', 'copy'],
  ['Cycle', 'arrows-clockwise', { tint: 'lightBrown' }],
  ['Date', 'calendar-blank'],
  ['DateEntry', 'calendar-check', { tint: 'white' }],
  ['DirectoryApple', 'orange', { tint: 'white' }],
  ['DirectoryFlag', 'flag', { tint: 'white' }],
  ['Dm', 'chat-teardrop-text'],
  ['Doc', 'file-doc', { size: [48, 48], tint: 'cornflowerBlue' }],
  ['Document', 'file-text'],
  ['Docx', 'file-doc', { size: [48, 48], tint: 'cornflowerBlue' }],
  ['Dog', 'dog'],
  ['EditPen', 'pencil-simple'],
  ['Info', 'info'],
  ['InfoTabDarkBrown', 'info', { tint: 'darkBrown' }],
  ['InfoTabWhite', 'info', { tint: 'white' }],
  ['EmailAction', 'envelope-simple', { tint: 'white' }],
  ['Exit', 'sign-out', { tint: 'darkBrown' }],
  ['Feed', 'calendar-dots', { tint: 'darkBrown' }],
  ['Feedback', 'lightbulb'],
  ['FeedFilled', 'calendar-dots-fill', { solid: true }],
  ['Flag', 'flag'],
  ['Flip', 'camera-rotate', { size: [32, 32], tint: 'white' }],
  ['ForkKnife', 'fork-knife'],
  ['Fyi', 'megaphone-simple', { tint: 'darkBrown' }],
  ['Gift', 'gift'],
  ['HandHeart', 'hand-heart'],
  ['HeartHandshake', 'handshake'],
  ['MessageCircle', 'chat-circle'],
  ['MutedBrown', 'bell-slash', { tint: 'lightBrown' }],
  ['MutedSettings', 'bell-slash', { tint: 'darkBrown' }],
  ['Outlook', 'microsoft-outlook-logo', { tint: 'cornflowerBlue' }],
  ['PersonSimpleThrow', 'person-simple-throw'],
  ['PlainGift', 'gift', { tint: 'white' }],
  ['PlainHeartHandshake', 'handshake', { tint: 'white' }],
  ['PlainSos', 'lifebuoy', { tint: 'white' }],
  ['Plus', 'plus', { tint: 'darkBrown' }],
  ['Reload', 'arrow-clockwise'],
  ['Review', 'list-checks'],
  ['Search', 'magnifying-glass', { tint: 'lightBrown' }],
  ['Settings', 'gear-six', { tint: 'darkBrown' }],
  ['Share', 'export'],
  ['ShootingStar', 'shooting-star'],
  ['Smiley', 'smiley'],
  ['Sos', 'lifebuoy'],
  ['Star', 'star', { inside: 'star-fill' }],
  ['Stethoscope', 'stethoscope'],
  ['Sun', 'sun'],
  ['Thumbs', 'thumbs-up'],
  ['ThumbsFilled', 'thumbs-up-fill', { solid: true }],
  ['Time', 'clock'],
  ['Trash', 'trash', { tint: 'lightRed' }],
  ['Triangle', 'triangle-fill', { solid: true }],
  ['Unarchive', 'box-arrow-up', { tint: 'darkBrown' }],
  ['UncheckedBox', 'square', { size: [20, 20], tint: 'lightBrown' }],
  ['UnMuteSettings', 'bell', { tint: 'darkBrown' }],
  ['UserRectangle', 'user-rectangle'],
  ['UsersThree', 'users-three'],
  ['WhiteEvent', 'calendar-heart', { tint: 'white' }],
  ['WhiteFYI', 'megaphone-simple', { tint: 'white' }],
  ['WideCaret', 'caret-right-bold', { weight: 24 }],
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
  ['NutOff', { layers: [{ d: outline('acorn') }, { d: 'M44 36L212 228', role: 'line' }] }],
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
  ['Tandrel', { tint: 'darkBrown', d: comb(112, 15), role: 'line' }],
  ['TandrelFilled', { solid: true, d: comb(130, 22) }],
  [
    'UserHexagon',
    {
      size: [28, 28],
      tint: 'darkBrown',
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

/** In most icons nothing but the path is their own. */
const withoutFrame = ([name, { d, ...look }]) => [
  name,
  d && Object.keys(look).length === 0 ? d : { ...look, d },
];
const drawings = Object.fromEntries(
  [...phosphor, ...own].sort(([a], [b]) => a.localeCompare(b)).map(withoutFrame),
);
const file = fileURLToPath(new URL('src/components/Icons/drawings.ts', root));
const code = `// Written by scripts/art/icons.mjs.
import type { Drawing } from './Icon';

export const drawings = ${JSON.stringify(drawings)} satisfies Record<string, Drawing>;
`;
writeFileSync(file, await format(code, { ...(await resolveConfig(file)), filepath: file }));
