import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { expect } from './fixtures';
import { button, field } from './locators';
import { pickDay, pickTime } from './pickers';

/** Fixed once, since midnight may pass during a journey. */
export const tomorrow = dayjs().add(1, 'day');

/** By the plus of the tab bar or of a chat, for a family that has not read the hint yet. */
export const startHosting = async (page: Page, plus: 'Create' | 'Add to chat') => {
  await button(page, plus).click();
  await button(page, /^Host an Event/).click();
  await expect(page.getByText('Get togethers made easy')).toBeVisible();
  await button(page, 'Got it').click();
  await expect(page.getByText('Get togethers made easy')).toBeHidden();
};

/** Tomorrow at three. The form leads from each field to the next by itself. */
export const fillInGetTogether = async (page: Page, title = 'Kite afternoon') => {
  await field(page, 'Title').fill(title);
  await field(page, 'Title').press('Enter');
  await expect(field(page, 'Location')).toBeFocused();
  await field(page, 'Location').fill('North meadow');
  await field(page, 'Location').press('Enter');
  await pickDay(page, tomorrow, { closesItself: true });
  await pickTime(page, '3:00 PM');
};
