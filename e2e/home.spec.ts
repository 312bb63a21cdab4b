import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { settings } from '../src/config/settings';
import { searchField } from './directory';
import { marchetti } from './families';
import { enterCode, enterNumber, expect, home, openPhoneScreen, test } from './fixtures';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** The names of all that the Tab key reaches in one round through the page. */
const tabStops = async (page: Page) => {
  const next = async () => {
    await page.keyboard.press('Tab');
    return page.evaluate(() => {
      const { activeElement } = document;
      return activeElement === document.body
        ? undefined
        : (activeElement?.getAttribute('aria-label') ?? activeElement?.textContent);
    });
  };
  // The browser goes on from where the focus last was, even when that is gone.
  await page.evaluate(() => {
    const start = Object.assign(document.createElement('span'), { tabIndex: -1 });
    document.body.prepend(start);
    start.focus();
    start.remove();
  });

  const names: string[] = [];
  for (let name = await next(); name !== undefined; name = await next()) names.push(name ?? '');
  return names;
};

test('a parent waits for the first refresh, then finds the chosen community again after a restart', async ({
  page,
  backend,
}) => {
  await openPhoneScreen(page);
  await enterNumber(page, marchetti);
  await backend.dev('faults', { path: '/corvane/refresh', delay_ms: 3000 });
  await enterCode(page);
  await expect(page.getByText('joyful parenting')).toBeVisible();
  await expect(home(page)).toBeHidden();

  await expect(tab(page, 'Directory')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Feed').click();
  await page.getByRole('button', { name: 'Maplewood Elementary, Upcoming' }).click();
  await page.getByRole('radio', { name: 'Sunflowers' }).click();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Sunflowers, Upcoming' })).toBeVisible();
  await tab(page, 'Chats').click();
  await expect(page.getByRole('button', { name: 'Sunflowers, Active' })).toBeVisible();

  await page.reload();
  await expect(page.getByRole('button', { name: 'Sunflowers' })).toBeVisible();
});

test('what lies beside or beneath the shown screen is out of reach', async ({ page, signedIn }) => {
  await signedIn(page, marchetti);
  const chat = page.getByRole('button', { name: 'Garden crew' });
  await expect(chat).toHaveCount(0);
  // Or each family of the school would be a stop.
  await searchField(page).fill('Osei');
  await expect(page.getByRole('button', { name: /^Abdi/ })).toHaveCount(0);
  const atHome = await tabStops(page);
  expect(atHome).toEqual(expect.arrayContaining(['Feedback', 'Profile']));
  expect(atHome).not.toContain('Garden crew');
  expect(atHome).not.toContain('Settings');
  expect(atHome).not.toContain('');

  await tab(page, 'Chats').focus();
  await page.keyboard.press('Space');
  await chat.click();
  await page.getByRole('button', { name: 'Got it' }).click();
  await expect(page.getByRole('button', { name: 'Got it' })).toHaveCount(0);
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeVisible();
  await expect(home(page)).toHaveCount(0);
  const inChat = await tabStops(page);
  expect(inChat).toContain('Message');
  expect(inChat).not.toContain('Profile');

  await page.keyboard.press('Escape');
  await expect(tab(page, 'Chats')).toHaveAttribute('aria-selected', 'true');
});

test('the choice of mail apps opens from the support address and closes in every way', async ({
  page,
  expectReports,
}) => {
  expectReports(/status code 403/);
  await openPhoneScreen(page);
  await enterNumber(page, '(201) 555-0199');
  const address = page.getByRole('link', { name: settings.supportEmail });
  const copy = page.getByRole('button', { name: 'Copy email address' });

  for (const close of [
    () => copy.click(),
    () => page.getByRole('button', { name: 'Hide sheet' }).click({ position: { x: 195, y: 300 } }),
    () => page.keyboard.press('Escape'),
  ]) {
    await address.click();
    await expect(copy).toBeInViewport({ ratio: 1 });
    await close();
    await expect(copy).toHaveCount(0);
    await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeVisible();
  }

  expect(await page.evaluate(() => tandrelStandIns.copiedTexts)).toEqual([settings.supportEmail]);
});
