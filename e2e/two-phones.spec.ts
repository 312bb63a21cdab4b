import type { Page } from '@playwright/test';

import { lindholm, marchetti, nguyenWalsh } from './families';
import { openCard, openFeed, row, sheet } from './feedSteps';
import { expect, test, type Backend, type Family } from './fixtures';
import { tomorrow } from './hostingSteps';
import { button, field } from './locators';

type Saving = {
  /** Opens the form, in which the phone hears of nothing any more. */
  open(page: Page): Promise<void>;
  /** On other phones meanwhile. `family` is that of the form. */
  happenElsewhere(family: Family, backend: Backend): Promise<unknown>;
  change(page: Page): Promise<void>;
  save: string;
  showBoth(page: Page): Promise<void>;
};

type Tool = { id: number; title?: string; description?: string; visibility_selections?: { user: number }[] };

const find = async (family: Family, path: string, name: string) => {
  const { data } = await family.call<{ data: Tool[] }>('GET', path);

  return data.find(({ title, description }) => [title, description].includes(name))!;
};

const getTogethers = 'corvane/availabilitys';

const savings: Record<string, Saving> = {
  "an FYI's place": {
    open: async page => {
      await openFeed(page);
      await row(page, 'Picture day').getByRole('button').first().click();
      await button(page, 'Edit FYI').click();
    },
    happenElsewhere: async family => {
      const path = 'corvane/community_fyis';
      const { id } = await find(family, path, 'Picture day');
      const fields = { start_date: tomorrow.format('YYYY-MM-DD'), start_time: '09:30' };
      await family.call('PATCH', `${path}/${id}`, fields);
    },
    change: page => field(page, 'Location (optional)').fill('Gym hall'),
    save: 'Save',
    showBoth: async page => {
      await expect(sheet(page, 'FYI details')).toContainText(`${tomorrow.format('ddd MMM D')}, 9:30 AM`);
      await expect(sheet(page, 'FYI details')).toContainText('Gym hall');
    },
  },
  "a get-together's description": {
    open: async page => {
      await openFeed(page);
      await openCard(page, 'Planting day');
      await expect(sheet(page, 'Event details')).toContainText('To be confirmed: 3:00 PM');
      await button(page, 'Edit details').click();
    },
    happenElsewhere: async family => {
      const { id } = await find(family, getTogethers, 'Planting day');
      const fields = { location: 'North meadow', slot_start_time: '16:00', time_to_be_confirmed: false };
      await family.call('PUT', `${getTogethers}/${id}`, fields);
    },
    change: page => field(page, 'Description').fill('Bring a kite'),
    save: 'Update without confirming time',
    showBoth: async page => {
      await expect(sheet(page, 'Event details')).toContainText(/, 4:00 PM.*North meadow.*Bring a kite/);
    },
  },
  "a get-together's invitees": {
    open: async page => {
      await openFeed(page);
      await openCard(page, 'Splash pad morning');
      await button(page, 'Invitees').click();
      await button(page, 'Edit').click();
    },
    happenElsewhere: async (family, backend) => {
      const [leaver, guest] = [await backend.family(lindholm), await backend.family(nguyenWalsh)];
      const { id } = await find(family, getTogethers, 'Splash pad morning');
      await leaver.call('POST', `${getTogethers}/${id}/exit_availability`);
      const { visibility_selections: invitees = [] } = await find(family, getTogethers, 'Splash pad morning');
      const fields = { visibility_selections: [...invitees, { user: guest.id }] };
      await family.call('PUT', `${getTogethers}/${id}`, fields);
    },
    change: page => page.getByRole('checkbox', { name: /^Arroyo/ }).click(),
    save: 'Save',
    showBoth: async page => {
      await expect(sheet(page, 'Invitees')).toContainText(/Arroyo.*Nguyen-Walsh/);
      await expect(sheet(page, 'Invitees')).not.toContainText('Lindholm');
    },
  },
};

for (const [what, saving] of Object.entries(savings)) {
  test(`who saves ${what} undoes nothing of which her phone has not heard`, async ({
    page,
    signedIn,
    backend,
  }) => {
    const family = await signedIn(page, marchetti);
    await saving.open(page);
    await page.route('**/v4/**', () => {});

    await saving.happenElsewhere(family, backend);
    await saving.change(page);
    await button(page, saving.save).click();
    // Lets those through that have waited, too.
    await page.unroute('**/v4/**');
    await saving.showBoth(page);
  });
}
