import type { Locator, Page } from '@playwright/test';

import { chatsOf, expect, type Family } from './fixtures';

type Post = {
  id: number;
  created_ts: string;
  text?: string;
  photo_width?: number;
  emoji_reactions?: { text: string }[];
};

/** The newest first: the newest page, or what else the query asks for. */
export const postsOf = async (family: Family, chatId: number, query = '') => {
  const { data } = await family.call<{ data: Post[] }>(
    'GET',
    `corvane/group_chat_posts?group_chat_id=${chatId}${query}`,
  );

  return data;
};

export const gardenOf = async (family: Family) =>
  (await chatsOf(family)).find(({ topic }) => topic === 'Garden crew')!.id;

export const openChat = async (page: Page, name: string) => {
  await page.getByRole('tab', { name: 'Chats' }).click();
  await page.getByRole('button', { name, exact: true }).first().click();
  await expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
};

/** The hint of the first group chat covers the chat until it is read. */
export const dismissHint = (page: Page) => page.getByRole('button', { name: 'Got it' }).click();

export const openGarden = async (page: Page) => {
  await openChat(page, 'Garden crew');
  await dismissHint(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
};

/** From a post of hers, so that the new direct chat lies over the community's. */
export const openChatWithMaren = async (page: Page) => {
  await openChat(page, 'Community Chat');
  await dismissHint(page);
  await page.getByRole('button', { name: 'About Maren' }).click();
  await page.getByRole('button', { name: 'DM Maren' }).click();
  await expect(page.getByRole('heading', { name: 'Maren', exact: true })).toBeVisible();
};

export const send = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: 'Message' }).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
};

/** The list of chats beneath repeats the newest one. */
export const post = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

/** Timed by the page's clock, which on a busy machine falls behind the journey's. */
export const hold = async (target: Locator) => {
  const page = target.page();
  await target.hover();
  await page.mouse.down();
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 800)));
  await page.mouse.up();
};
