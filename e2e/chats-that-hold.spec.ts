import type { Locator, Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { gardenOf, hold, openGarden, post, postsOf, send } from './chatSteps';
import { marchetti, osei } from './families';
import { chatsOf, expect, test, type Family } from './fixtures';
import { button } from './locators';
import { photo, pick } from './media';

const directChatOf = async (family: Family) =>
  (await chatsOf(family)).find(({ type }) => type === 'GCDM')!.id;

const write = (family: Family, chatId: number, text: string) =>
  family.call('POST', `corvane/group_chats/${chatId}/create_post`, { text });

/** Once a post has come, the socket is answered or about to catch up. */
const exchangeWords = async (page: Page, family: Family, chatId: number) => {
  await write(family, chatId, 'Is anybody there?');
  await expect(post(page, 'Is anybody there?')).toBeVisible();
};

const tabTo = async (target: Locator, key = 'Tab') => {
  const hasFocus = () => target.evaluate(element => element === document.activeElement);
  for (let presses = 0; presses < 200 && !(await hasFocus()); presses += 1) {
    await target.page().keyboard.press(key);
  }
  await expect(target).toBeFocused();
};

const swipeAway = async (toast: Locator) => {
  const { mouse } = toast.page();
  await expect(toast).toBeInViewport({ ratio: 1 });
  await toast.hover();
  await mouse.down();
  await mouse.move(200, 0, { steps: 5 });
  await mouse.up();
};

const actionsOf = (page: Page, text: string) =>
  page.getByRole('button', { name: 'Show actions', description: text });

test('texts that were not sent pass the waiting alerts, let them follow, and come back in order', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 500/);
  await page.clock.install();
  const family = await signedIn(page, marchetti);
  const id = await gardenOf(family);
  const other = await backend.family(osei);
  const direct = await directChatOf(other);
  const alert = page.getByRole('alert');
  const field = page.getByRole('textbox', { name: 'Message' });
  await openGarden(page);
  await exchangeWords(page, other, id);
  await backend.dev('faults', { path: `/corvane/group_chats/${id}/create_post`, status: 500, times: 3 });

  for (let count = 1; count <= 5; count += 1) await write(other, direct, `Alert ${count}`);
  await expect(alert).toContainText('Alert');
  const texts = ['First', 'Second', 'Third'];
  for (const text of texts) {
    const refusal = page.waitForResponse(answer => answer.status() === 500);
    await send(page, text);
    await refusal;
  }
  await expect(alert).toContainText('could not be sent');
  await page.clock.fastForward(7000);
  await expect(alert).toContainText('Alert 5');
  await page.clock.fastForward(20_000);

  await field.fill('Typed meanwhile');
  for (let left = texts.length; left > 0; left -= 1) {
    await swipeAway(alert.filter({ hasText: 'could not be sent' }));
  }
  await expect(field).toHaveValue('First\nTyped meanwhile');
  for (const next of ['Second', 'Third', '']) {
    await page.getByRole('button', { name: 'Send', exact: true }).click();
    await expect(field).toHaveValue(next);
    await page.clock.fastForward(1000);
  }
  await expect
    .poll(async () => (await postsOf(family, id)).slice(0, 3).map(({ text }) => text))
    .toEqual(['Third', 'Second', 'First\nTyped meanwhile']);
});

test('a message whose answer is lost arrives once', async ({ page, newPhone, signedIn }) => {
  const other = await newPhone();
  const [family] = await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  await Promise.all([page, other].map(openGarden));
  await page.route(
    '**/create_post',
    async route => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

  const retry = page.waitForResponse('**/create_post');
  await send(page, 'Only once');
  await retry;
  await send(page, 'And then this');

  await expect(post(other, 'And then this')).toBeVisible();
  await expect(actionsOf(other, 'Only once')).toHaveCount(1);
  const posts = await postsOf(family, await gardenOf(family));
  expect(posts.filter(({ text }) => text === 'Only once')).toHaveLength(1);
});

test('a message stands beside no post of its own, whatever becomes of its answer', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/Network Error/);
  const family = await signedIn(page, marchetti);
  const partner = await backend.family('(200) 300-1000');
  const id = await gardenOf(family);
  const row = button(page, 'Garden crew').first();
  let requests = 0;
  let loseAnswers = () => {};
  const isLost = new Promise<void>(resolve => (loseAnswers = resolve));
  await page.route('**/create_post', async route => {
    requests += 1;
    await route.fetch();
    await isLost;
    await route.abort();
  });
  await openGarden(page);

  await send(page, 'Yes');
  await write(partner, id, 'Yes');
  await expect(actionsOf(page, 'Yes')).toHaveCount(2);
  await hold(page.getByText('Yes', { exact: true }).nth(-2));
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByRole('textbox', { name: 'Edit message' }).fill('At ten');
  await page.getByRole('dialog').getByRole('button', { name: 'Send' }).click();
  await expect(actionsOf(page, 'At ten')).toHaveCount(1);
  await expect(actionsOf(page, 'Yes')).toHaveCount(1);
  loseAnswers();
  // Then the app gives up.
  await expect.poll(() => requests).toBe(4);

  await button(page, 'Add to chat').click();
  await button(page, 'Add a photo or video').click();
  await pick(page, 'Choose photo from library', await photo(page));
  const picture = page.locator('img[src^="blob:"]');
  await expect(picture).toHaveCount(1);
  await button(page, 'Close').click();
  await expect(row).toContainText('You: sent a photo');
  await row.click();
  await expect(picture).toHaveCount(1);
  await expect.poll(() => requests).toBe(8);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('posts reach a phone whose clock is fast, also when the catch-up fails at first', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 400/);
  await page.clock.install({ time: Date.now() + 5 * 60_000 });
  const { phone } = await signedIn(page, marchetti);
  const other = await backend.family(osei);
  const id = await gardenOf(other);
  const direct = await directChatOf(other);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await exchangeWords(page, other, direct);
  // Only an event brings an alert, and only where the list does not show it already.
  await page.getByRole('tab', { name: 'Profile' }).click();
  await write(other, direct, 'This one comes live');
  await expect(page.getByRole('alert')).toContainText('This one comes live');
  await page.getByRole('tab', { name: 'Chats' }).click();

  await backend.dev('sockets/hold', { phone });
  await backend.dev('faults', { path: '/corvane/refresh', status: 400, times: 2 });
  await backend.dev('sockets/close', { phone, code: 1006 });
  await write(other, id, 'Missed at first');
  await backend.dev('sockets/release', { phone });

  await expect(async () => {
    await page.clock.fastForward(10_000);
    await expect(post(page, 'Missed at first')).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(await page.evaluate(() => tandrelStandIns.crashReports.length)).toBe(2);
});

test('a parent edits a post while sixty others arrive', async ({ page, backend, signedIn }) => {
  const family = await signedIn(page, marchetti);
  const other = await backend.family(osei);
  const id = await gardenOf(family);
  await write(family, id, 'Bring gloves');
  await openGarden(page);
  await hold(post(page, 'Bring gloves'));
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  const field = page.getByRole('textbox', { name: 'Edit message' });
  await expect(field).toBeFocused();
  await page.keyboard.type(' and');

  for (let count = 1; count <= 60; count += 1) await write(other, id, `Post ${count}\n\n\n.`);
  await expect(actionsOf(page, 'Post 60')).toBeAttached({ timeout: 40_000 });
  await expect(actionsOf(page, 'Bring gloves')).toHaveCount(0);
  await page.keyboard.type(' boots');
  await page.getByRole('dialog').getByRole('button', { name: 'Send' }).click();

  await expect(field).toBeHidden();
  const posts = await postsOf(family, id, '&update_cursor_ts=0&query_mode=all_new_activity');
  expect(posts.map(({ text }) => text)).toContain('Bring gloves and boots');
});

test('by keyboard alone a parent mutes a chat and reacts to a message', async ({
  page,
  backend,
  signedIn,
}) => {
  const other = await backend.family(osei);
  await write(other, await gardenOf(other), 'The gate is fixed');
  await signedIn(page, marchetti);
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const choose = async (target: Locator, key?: string) => {
    await tabTo(target, key);
    await page.keyboard.press('Enter');
  };

  await choose(page.getByRole('tab', { name: 'Chats' }), 'Shift+Tab');
  const rowActions = actionsOf(page, 'Garden crew');
  await choose(rowActions, 'Shift+Tab');
  await expect(button('Archive')).toBeFocused();
  await choose(button('Mute'));
  await choose(button('8 hours'));
  await expect(button('Garden crew')).toHaveAccessibleDescription(/Muted/);
  await expect(rowActions).toBeFocused();

  await choose(button('Garden crew'), 'Shift+Tab');
  await choose(button('Got it'));
  await expect(button('Got it')).toBeHidden();
  const postActions = actionsOf(page, 'The gate is fixed');
  await choose(postActions);
  await expect(button('👍')).toBeFocused();
  await choose(button('❤️'));
  await expect(page.getByText('❤️ You')).toBeVisible();
  await expect(postActions).toBeFocused();

  await choose(postActions);
  await choose(page.getByRole('menuitem', { name: 'Report...' }), 'Shift+Tab');
  await expect(
    page.getByRole('dialog', { name: 'Report inappropriate content' }).locator(':focus'),
  ).toBeAttached();
  await choose(button('Cancel'));
  await expect(postActions).toBeFocused();
  await expect(page.getByRole('img', { name: /^$/ })).toHaveCount(0);
});

test("a family's text shows as typed, and the sheet of its reactions closes by a swipe", async ({
  page,
  backend,
  signedIn,
}) => {
  const text = '<b>Pay</b> <a href=evil>here</a>';
  const other = await backend.family(osei);
  const id = await gardenOf(other);
  await write(other, id, 'See https://school.example/a-rather-long-path/to/the/menu');
  await write(other, id, text);
  await signedIn(page, marchetti);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(page.getByRole('button', { name: 'Garden crew', exact: true })).toContainText(text);
  await openGarden(page);
  await expect(page.getByRole('link', { name: 'school.example/...' })).toBeVisible();
  await expect(actionsOf(page, text)).toBeAttached();

  await hold(post(page, text));
  await page.getByRole('button', { name: '😮', exact: true }).click();
  await page.getByRole('button', { name: 'Reactions: 😮 You' }).click();
  const own = page.getByText('Tap to remove');
  await own.hover({ position: { x: 20, y: 5 } });
  const { x, y } = (await own.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 150, { steps: 10 });
  await page.mouse.up();
  await expect(own).toBeHidden();
  await expect(page.getByText('😮 You')).toBeVisible();

  await hold(post(page, text));
  await page.getByRole('menuitem', { name: 'Select Text' }).click();
  await expect(page.getByRole('dialog').filter({ hasText: 'Long press below' })).toContainText(text);
});

test.describe('in a desktop window', () => {
  test.use({ viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false });

  test('the app runs once, in a frame as large as a phone', async ({ page }) => {
    await page.goto('/');
    const frame = page.getByTitle('Tandrel');
    await expect(frame.contentFrame().getByRole('button', { name: 'Sign in' })).toBeAttached({
      timeout: 30_000,
    });
    expect(await frame.boundingBox()).toEqual({ x: 445, y: 28, width: 390, height: 844 });
    expect(await page.evaluate(() => 'tandrelStandIns' in globalThis)).toBe(false);

    await page.setViewportSize({ width: 800, height: 600 });
    expect(await frame.boundingBox()).toEqual({ x: 205, y: 0, width: 390, height: 600 });
  });
});
