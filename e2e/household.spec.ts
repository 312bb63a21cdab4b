import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { marchetti } from './families';
import { expect, prepareStorage, test } from './fixtures';

const chatRow = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

const storedRows = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<IDBValidKey[]>(resolve => {
        const opening = indexedDB.open('keyval-store');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('keyval').objectStore('keyval').getAllKeys();
          reading.onsuccess = () => resolve(reading.result);
        };
      }),
  );

test('the chats that an earlier version stored show while the backend is out of reach', async ({
  page,
  expectReports,
}) => {
  expectReports(/Network Error/);
  // What the version with one row for each slice wrote for the Oseis, with its long lists cut short.
  await prepareStorage(page, JSON.parse(readFileSync('e2e/rowForEachSlice.json', 'utf8')));
  await page.evaluate(() =>
    localStorage.setItem('secure-entry', JSON.stringify({ account: 'tandrel', password: 'earlier-token' })),
  );
  await page.route(/\/v4\/|\/media\//, route => route.abort());
  await page.routeWebSocket(/\/socket\//, socket => socket.close());

  const startAndFindChats = async () => {
    await page.goto('/');
    await page.getByRole('tab', { name: 'Chats' }).click();
    await expect(chatRow(page, 'School run')).toBeVisible();
    await expect(chatRow(page, 'Garden crew')).toBeVisible();
    await expect(page.getByText('Perfect, ours is ready at 7:45.')).toBeVisible();
  };

  await startAndFindChats();
  await expect.poll(() => storedRows(page)).toContain('persist:root/groupChats/1');
  await startAndFindChats();
});

test('odd records in the refresh cost the family nothing else', async ({ page, signedIn, expectReports }) => {
  expectReports(/Mended an answer \(\/corvane\/refresh\)/);
  await page.route('**/corvane/refresh*', async route => {
    const answer = await (await route.fetch()).json();
    const { user, friends, group_chat_memberships: memberships } = answer;
    const chat = {
      id: 1,
      type: 'D',
      default_chat_subtype: 'F',
      topic: 'Bare chat',
      is_active: true,
      directory: user.directories[0].id,
    };
    const now = new Date().toISOString();

    memberships.push(null, { user: user.id }, { group_chat: chat, chat_list_sort_key: now });
    friends.push(null, { is_favorite: true }, { user: { id: 2, family_name: 'Bare' } });
    user.directories.push(null, { name: 'No id' }, { id: 3, parent_dir: 3, name: 'Circle' });
    // Or the record of the household that came before the refresh would stay.
    user._ns_version += 1;
    answer.minimal_users.push(null);
    answer.community_fyis.push(null);
    await route.fulfill({ json: answer });
  });

  await signedIn(page, marchetti);
  await page.getByRole('tab', { name: 'Chats' }).click();

  await expect(chatRow(page, 'Garden crew')).toBeVisible();
  await expect(chatRow(page, 'Bare chat')).toBeVisible();
});
