import type { Page } from '@playwright/test';

import { expect } from './fixtures';
import { button } from './locators';

export const searchField = (page: Page) => page.getByRole('textbox', { name: 'Find a family' });

export const showDirectory = async (page: Page) => {
  await page.getByRole('tab', { name: 'Directory' }).click();
  await expect(searchField(page)).toBeAttached();
};

/** By the pill of the Directory tab, which reads `shown` until then. */
export const chooseCommunity = async (page: Page, shown: string, wanted: string) => {
  await showDirectory(page);
  await button(page, shown).click();
  await page.getByRole('radio', { name: wanted }).click();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(button(page, wanted)).toBeVisible();
};

/** Tiles far down the grid do not exist before the scrolling gets near them. */
export const scrollGridToEnd = async (page: Page) => {
  await page.mouse.move(195, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await expect(button(page, 'Invite a family')).toBeInViewport({ timeout: 500 });
  }).toPass();
};
