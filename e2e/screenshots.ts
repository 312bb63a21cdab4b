/** Makes the README's strip of screens from the sample world: `npm run screenshots`. */
import type { Page } from '@playwright/test';

import { dismissHint, openChat } from './chatSteps';
import { signIn } from './fixtures';
import { runOnPhone } from './runOnPhone';

const file = 'docs/screens.png';

/** Long enough for pictures to fade in and sheets to come to rest. */
const RESTING_TIME_MS = 2000;

const openTab = (name: string) => (page: Page) => page.getByRole('tab', { name }).click();

const scenes = [
  openTab('Directory'),
  openTab('Feed'),
  async (page: Page) => {
    await openChat(page, 'Garden crew');
    await dismissHint(page);
  },
  async (page: Page) => {
    await page.keyboard.press('Escape');
    await openTab('Profile')(page);
  },
];

const strip = (screens: Buffer[]) => `
  <!doctype html>
  <meta name="viewport" content="width=device-width">
  <style>
    body { margin: 0; display: flex; align-items: start; gap: 16px; }
    img { flex: 1; min-width: 0; border: 1px solid #0003; border-radius: 20px; }
  </style>
  <body>${screens.map(png => `<img src="data:image/png;base64,${png.toString('base64')}">`).join('')}</body>`;

runOnPhone('sample', async page => {
  await signIn(page, '(200) 300-0001');
  const screens = [];

  for (const open of scenes) {
    await open(page);
    await page.waitForTimeout(RESTING_TIME_MS);
    screens.push(await page.screenshot());
  }

  await page.goto('about:blank');
  await page.setViewportSize({ width: 900, height: 100 });
  await page.setContent(strip(screens));
  await page.locator('body').screenshot({ path: file, omitBackground: true });
  console.log(`Wrote ${file}`);
});
