import type { Page } from '@playwright/test';

import { expect } from './fixtures';
import { button } from './locators';
import { pickTime } from './pickers';

export const slots = (page: Page) => page.getByRole('radio');

export const days = (page: Page) => page.getByRole('slider', { name: 'Day' });

export const setStart = async (page: Page, time: string) => {
  await button(page, /^Start time/).click();
  await pickTime(page, time);
};

export const chooseSlot = async (page: Page, place: number, time: string) => {
  await slots(page).nth(place).click();
  await setStart(page, time);
};

/** As with a keyboard, which takes the way of a screen reader. */
export const pickSlot = async (page: Page, daysOn: number, part: string) => {
  const first = Number(await days(page).getAttribute('aria-valuenow'));
  for (let day = first + 1; day <= daysOn; day++) {
    await days(page).press('ArrowRight');
    await expect(days(page)).toHaveAttribute('aria-valuenow', String(day));
  }
  await button(page, part).click();
};
