import type { Locator, Page } from '@playwright/test';

import { nguyenWalsh } from './families';
import { expect, test, type Family } from './fixtures';

const chatName = 'School run';

const findMembership = async (family: Family) => {
  const { data } = await family.call<{
    data: { muting: string; archived: boolean; group_chat: { topic: string } }[];
  }>('GET', 'corvane/group_chats');

  return data.find(({ group_chat }) => group_chat.topic === chatName);
};

/** To the left, by a part of the row's width. */
const swipe = async (page: Page, row: Locator, part: number) => {
  // The tab may still be sliding in.
  await row.hover();
  const { x, y, width, height } = (await row.boundingBox())!;
  const [start, middle] = [x + width - 10, y + height / 2];
  await page.mouse.move(start, middle);
  await page.mouse.down();
  await page.mouse.move(start - part * width, middle, { steps: 10 });
  await page.mouse.up();
};

test('a parent mutes a chat by a full swipe, archives it and gets it back', async ({ page, signedIn }) => {
  const row = page.getByRole('button', { name: chatName, exact: true });
  const family = await signedIn(page, nguyenWalsh);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(page.getByText('Elena created this event')).toBeVisible();

  await swipe(page, row, 0.8);
  await expect(row).toHaveAccessibleDescription(/Muted/);
  await expect.poll(() => findMembership(family)).toMatchObject({ muting: '8' });

  await swipe(page, row, 0.3);
  await page.getByRole('button', { name: 'Archive' }).click();
  await expect(row).toBeHidden();
  expect(await findMembership(family)).toMatchObject({ archived: true });

  await page.getByRole('button', { name: 'Active chats' }).click();
  await page.getByRole('radio', { name: 'Archived chats' }).click();
  await swipe(page, row, 0.3);
  await page.getByRole('button', { name: 'Unarchive' }).click();
  await expect(row).toBeHidden();

  await page.getByRole('button', { name: 'Archived chats' }).click();
  await page.getByRole('radio', { name: 'Active chats' }).click();
  await expect(row).toBeVisible();
});
