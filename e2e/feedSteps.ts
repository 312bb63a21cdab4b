/*
 * Shared steps for finding feed cards and for opening and closing their sheets.
 */
import type { Locator, Page } from '@playwright/test';

import { expect } from './fixtures';

export const openFeed = (page: Page) => page.getByRole('tab', { name: 'Feed' }).click();

/**
 * Matches part of a row's text, so a title contained in another finds both; hidden rows are left
 * out.
 */
export const row = (page: Page, title: string) =>
  page.getByTestId('feed-row').filter({ hasText: title, visible: true });

export const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });

export const openCard = (page: Page, title: string) =>
  row(page, title).getByRole('button', { name: title }).click();

/**
 * Presses near the left edge, since the sheet may cover the button's middle.
 */
export const closeSheet = async (open: Locator) => {
  await open.getByRole('button', { name: 'Hide sheet' }).click({ position: { x: 20, y: 150 } });
  await expect(open).toBeHidden();
};
