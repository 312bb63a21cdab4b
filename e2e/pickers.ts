import type { Page } from '@playwright/test';
import dayjs, { type ConfigType } from 'dayjs';

import { expect } from './fixtures';

/** A picker's sheet stays open after a pick. */
export const closeSheet = async (page: Page) => {
  const backdrop = page.getByRole('button', { name: 'Hide sheet' });
  const open = await backdrop.count();
  await backdrop.last().click({ position: { x: 20, y: 150 } });
  await expect(backdrop).toHaveCount(open - 1);
};

/** In the open sheet "Set a date", which it then closes unless its form does. */
export const pickDay = async (page: Page, date: ConfigType, { closesItself = false } = {}) => {
  const day = dayjs(date);
  const sheet = page
    .getByRole('dialog')
    .filter({ has: page.getByRole('heading', { name: 'Set a date' }) })
    .last();
  const shown = dayjs(`1 ${await sheet.getByText(/^[A-Z][a-z]+ \d{4}$/).innerText()}`);
  const months = day.startOf('month').diff(shown, 'month');

  for (let step = 0; step < Math.abs(months); step++) {
    await sheet.getByRole('button', { name: months > 0 ? 'Next month' : 'Previous month' }).click();
  }
  await sheet.getByRole('button', { name: day.format('dddd, MMMM D, YYYY') }).click();
  await (closesItself ? expect(sheet).toBeHidden() : closeSheet(page));
};

/** A time such as "3:05 PM", in the open sheet "Set a time", which it then closes. */
export const pickTime = async (page: Page, time: string) => {
  const parts = time.split(/[: ]/);

  for (const [index, name] of ['Hour', 'Minute', 'AM or PM'].entries()) {
    await page.getByRole('combobox', { name }).selectOption({ label: parts[index] });
  }
  await closeSheet(page);
};
