/*
 * Opens sheet after sheet on a 360 by 640 screen, enlarges the text and checks that the way out
 * can still be reached and works. The visits of a walk share one signed-in page: each starts from
 * what the one before has left, so their order matters and a failure ends that walk. The welcome
 * screen gets the same check for its sign-in button. A last test, at the ordinary text size, taps
 * the same point twice and expects the sheet from the first tap to stay.
 */
import type { Locator, Page } from '@playwright/test';

import { openChat } from './chatSteps';
import { marchetti } from './families';
import { openCard, openFeed } from './feedSteps';
import { expect, hurryTo, test } from './fixtures';
import { button } from './locators';
import { showProfile } from './profileSteps';

const scales = [1.3, 1.5, 2];

/** Enlarges text as a phone's own setting does, which no browser has. */
const enlargeText = (layer: Locator, scale: number) =>
  layer.evaluate((root, factor) => {
    const texts = [...root.querySelectorAll<HTMLElement>('[dir="auto"], [dir="auto"] *')];
    for (const text of texts) {
      // The first call notes the inline sizes in the dataset and later calls put them back before
      // measuring, so the factors do not multiply: 16px becomes 20.8px, 24px and then 32px. An
      // element without an inline size notes an empty text, which ??= keeps and which lets it
      // inherit again.
      text.style.fontSize = text.dataset.fontSize ??= text.style.fontSize;
      text.style.lineHeight = text.dataset.lineHeight ??= text.style.lineHeight;
    }
    // All sizes are read before the first one is written. A nested text may inherit its size, so
    // writing in the same loop could enlarge it twice: 16px at factor 2 would come to 32px through
    // its parent and to 64px by itself.
    const looks = texts
      .map(text => getComputedStyle(text))
      .map(({ fontSize, lineHeight }) => [fontSize, lineHeight]);
    texts.forEach((text, index) => {
      // A line height of normal gives NaNpx, which the browser ignores, so the line goes on
      // following the font size.
      const [fontSize, lineHeight] = looks[index]!.map(size => `${parseFloat(size) * factor}px`);
      Object.assign(text.style, { fontSize, lineHeight });
    });
  }, scale);

type Visit = {
  name: string;
  /** From what the visit before has left. */
  open: (page: Page) => Promise<unknown>;
  /** The button that closes it; without one, a tap beside the sheet. */
  wayOut?: string;
};

const press =
  (...names: (string | RegExp)[]) =>
  async (page: Page) => {
    for (const name of names) await button(page, name).last().click();
  };

const choose = (entry: string) => async (page: Page) => {
  await button(page, /^Show actions/)
    .last()
    .press('Enter');
  await page.getByRole('menuitem', { name: entry }).click();
};

/** Each begins where the one before has ended. */
const walks: Record<string, Visit[]> = {
  'from the tabs': [
    { name: 'Create', open: press('Create') },
    { name: 'We love hearing from you!', open: press('Feedback'), wayOut: 'Close' },
    { name: 'Get togethers made easy', open: press('Create', /^Host an Event/), wayOut: 'Got it' },
    { name: 'Set a date', open: press(/^Date/) },
    { name: 'Set a time', open: press(/^Start time/) },
  ],
  'in a chat': [
    {
      name: 'Ways to use group chat',
      open: page => openChat(page, 'Garden crew'),
      wayOut: 'Got it',
    },
    { name: 'Add to chat', open: press('Add to chat') },
    { name: 'Add a photo', open: press('Camera'), wayOut: 'Cancel' },
    { name: 'Reactions', open: press(/^Reactions: /) },
    { name: 'Report inappropriate content', open: choose('Report...'), wayOut: 'Cancel' },
    { name: 'Get care, easy peasy!', open: press('Add to chat', 'Ask for care'), wayOut: 'Got it' },
    { name: 'Mute', open: press('Close', 'Chat settings', 'Mute'), wayOut: 'Cancel' },
  ],
  'about people and dates': [
    {
      name: 'Who is Maren?',
      open: async page => {
        await openChat(page, 'Community Chat');
        await press('Got it', 'About Maren')(page);
      },
      wayOut: 'Close',
    },
    { name: 'Select Text', open: choose('Select Text'), wayOut: 'Close' },
    {
      name: 'FYI details',
      open: async page => {
        await press('Close')(page);
        await openFeed(page);
        await openCard(page, 'Book fair');
      },
    },
    { name: 'Event details', open: page => openCard(page, 'Splash pad morning') },
    {
      name: 'Settings',
      open: async page => {
        await showProfile(page);
        await press('Settings')(page);
      },
      wayOut: 'Cancel',
    },
    { name: 'Delete your account?', open: press('Settings', 'Delete family account'), wayOut: 'Cancel' },
  ],
};

/** As a finger does it: a script could also scroll what no finger moves. */
const expectInReach = async (page: Page, target: Locator) => {
  let distance = -5000;
  await page.mouse.move(180, 480);
  await expect(async () => {
    // Scrolls down by 5000 at the first try, up at the second and so on, since the target may lie
    // on either side.
    distance = -distance;
    await page.mouse.wheel(0, distance);
    await expect(target).toBeInViewport({ ratio: 0.9, timeout: 500 });
  }).toPass({ intervals: [0], timeout: 10_000 });
};

test.describe('on a small phone with large text', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  for (const [where, visits] of Object.entries(walks)) {
    test(`every sheet can be left ${where}`, async ({ page, signedIn }) => {
      await signedIn(page, marchetti);

      for (const { name, open, wayOut } of visits) {
        await test.step(name, async () => {
          await open(page);
          const sheet = page.getByRole('dialog', { name, exact: true });
          const exit = wayOut ? sheet.getByRole('button', { name: wayOut, exact: true }) : undefined;
          await expect(sheet).toBeVisible();
          for (const scale of scales) {
            await enlargeText(sheet, scale);
            if (exit) await expectInReach(page, exit);
          }
          // The text still has double size here. Without a way out, the tap at 180, 120 only gets
          // through if the sheet leaves that point of the button free, so a sheet that has grown
          // too tall fails.
          if (exit) await exit.click();
          else
            await button(page, 'Hide sheet')
              .last()
              .click({ position: { x: 180, y: 120 } });
          await expect(sheet).toBeHidden();
        });
      }
    });
  }

  test('the welcome leads to the sign-in', async ({ page }) => {
    const signIn = button(page, 'Sign in');
    await page.clock.install();
    await page.goto('/');
    await hurryTo(page, signIn);
    for (const scale of scales) {
      await enlargeText(page.locator('body'), scale);
      await expectInReach(page, signIn);
    }
  });
});

test('the second half of a slow double press hits nothing of the sheet that it opens', async ({
  page,
  signedIn,
}) => {
  await page.clock.install();
  await signedIn(page, marchetti);
  const create = (await button(page, 'Create').boundingBox())!;
  // Taps a point and not the button, so the second tap lands on whatever has come to lie there by
  // then.
  const press = () => page.touchscreen.tap(create.x + create.width / 2, create.y + create.height / 2);
  const sheet = page.getByRole('dialog');

  // The clock stands still from here on, so 500 ms pass for the page between the taps, however
  // slow the machine is.
  await page.clock.pauseAt(Date.now() + 60_000);
  await press();
  await expect(sheet).toBeAttached();
  await page.clock.runFor(500);
  await press();
  await page.clock.runFor(1000);
  // A second dialog would fail this check as well, since the locator has to match a single one.
  await expect(sheet).toHaveAccessibleName('Create');
});
