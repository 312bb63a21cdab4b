/**
 * Draws the app's bitmaps from the sources beside this file: `node scripts/art/render.mjs [Key…]`.
 * Without a key it draws all of them.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { Resvg } from '@resvg/resvg-js';

import { appPictures, pictures } from './pictures.mjs';

/**
 * Resolved from this module's own place, so the script works from any current folder.
 */
const root = new URL('../../', import.meta.url);
const lettering = fileURLToPath(
  new URL('node_modules/@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf', root),
);

/**
 * Holds the names that the rule in fileName would not produce: GCal would become "g-cal".
 */
const fileNames = {
  ChildOnlyPlayDate: 'child-only-playdate',
  FriendsEmpty: 'friends-empty-state',
  FriendsTruncated: 'friends-truncated-empty-state',
  GCal: 'gcal',
  HexagonMaskDarkLowOpacity: 'hexagon-mask-low-opacity-dark',
  HexagonMaskGradientActiveFriend: 'hexagon-mask-active-friend',
  HexagonMaskGradientActiveSelf: 'hexagon-mask-active-self',
  HexagonMaskGradientInactive: 'hexagon-mask-inactive',
  IllustratedOne: 'illustrated-1',
  IllustratedTwo: 'illustrated-2',
  IllustratedThree: 'illustrated-3',
  IllustratedFour: 'illustrated-4',
  IllustratedFive: 'illustrated-5',
  IllustratedSix: 'illustrated-6',
  QuilletDirectoryChat: 'quillet-chat',
  SpillingCoffee: 'splilling-coffee',
  SprintingOne: 'sprinting-1',
  SprintingTwo: 'sprinting-2',
  SprintingThree: 'sprinting-3',
};
/**
 * The lookbehind spares the first letter a hyphen, so FeedEmptyState gives "feed-empty-state".
 */
const fileName = key => fileNames[key] ?? key.replace(/(?<!^)[A-Z]/g, letter => `-${letter}`).toLowerCase();

/**
 * Zoom multiplies the drawing's own size: 335 by 60 at 3 gives 1005 by 180 pixels. System fonts
 * stay out, so text depends on this one font file and not on the machine.
 */
const asPng = (svg, scale) =>
  new Resvg(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { fontFiles: [lettering], loadSystemFonts: false },
  })
    .render()
    .asPng();

const wanted = process.argv.slice(2);
const images = new URL('src/assets/images/', root);
mkdirSync(images, { recursive: true });
for (const [key, { draw, scale }] of Object.entries(pictures)) {
  // Keys must match exactly, capitals included; one that matches nothing is passed over without a
  // message.
  if (wanted.length > 0 && !wanted.includes(key)) continue;
  writeFileSync(new URL(`${fileName(key)}.png`, images), asPng(draw(), scale));
}

const app = new URL('src/assets/app/', root);
mkdirSync(app, { recursive: true });
for (const [name, drawing] of Object.entries(appPictures)) {
  // These go by file name, such as "icon". A skipped one has already been drawn during import;
  // this saves just the rendering and writing.
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  writeFileSync(new URL(`${name}.png`, app), asPng(drawing, 1));
}
