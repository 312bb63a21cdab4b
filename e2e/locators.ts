import type { Page } from '@playwright/test';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Earlier screens stay mounted under the one that shows. */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
