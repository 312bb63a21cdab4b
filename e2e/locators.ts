import type { Locator, Page } from '@playwright/test';

import { expect } from './fixtures';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Earlier screens stay mounted under the one that shows. */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

/** A button takes no second press within a second. */
export const pressAgain = (target: Locator, outcome: Locator) =>
  expect(async () => {
    if (!(await outcome.isVisible())) await target.click({ timeout: 2000 });
    await expect(outcome).toBeVisible({ timeout: 5000 });
  }).toPass();
