import type { Page } from '@playwright/test';

import { openChat } from './chatSteps';
import { lindholm, marchetti, nguyenWalsh, osei } from './families';
import { openCard, openFeed, row, sheet } from './feedSteps';
import { e164, expect, test, type Backend, type Family } from './fixtures';
import { tomorrow } from './hostingSteps';
import { button, field, heading, pressAgain, shown } from './locators';
import { selectMember, showProfile } from './profileSteps';

type Saving = {
  /** Its number; without one, that of the Marchettis. */
  family?: string;
  /** Opens the form, in which the phone hears of nothing any more. */
  open(page: Page): Promise<void>;
  /** On other phones meanwhile. `family` is that of the form. */
  happenElsewhere(family: Family, backend: Backend): Promise<unknown>;
  change(page: Page): Promise<void>;
  save: string;
  showBoth(page: Page): Promise<void>;
};

type Stored = {
  id: number;
  /** Of a family member. */
  name?: string;
  title?: string;
  description?: string;
  details?: string;
  visibility_selections?: { user: number }[];
};

/** By the text that tells it from the others. */
const find = async (family: Family, path: string, text: string) => {
  const { data } = await family.call<{ data: Stored[] }>('GET', path);

  return data.find(({ name, title, description, details }) =>
    [name, title, description, details].includes(text),
  )!;
};

const getTogethers = 'corvane/availabilitys';

const editPlantingDay = async (page: Page) => {
  await openFeed(page);
  await openCard(page, 'Planting day');
  await expect(sheet(page, 'Event details')).toContainText('To be confirmed: 3:00 PM');
  await button(page, 'Edit details').click();
};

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
    open: editPlantingDay,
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
  'the confirmation of a time': {
    open: editPlantingDay,
    happenElsewhere: async family => {
      const { id } = await find(family, getTogethers, 'Planting day');
      await family.call('PUT', `${getTogethers}/${id}`, { slot_start_time: '17:00' });
    },
    change: page => expect(button(page, 'Start time, 3:00 PM')).toBeVisible(),
    save: 'Confirm time',
    showBoth: async page => {
      await expect(page.getByRole('alert')).toContainText('This event was moved meanwhile');
      await expect(button(page, 'Start time, 5:00 PM')).toBeVisible();
      await expect(shown(page, 'To be confirmed')).toBeVisible();
      await pressAgain(button(page, 'Confirm time'), sheet(page, 'Event details').getByText(/, 5:00 PM/));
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
  "a child's name": {
    open: async page => {
      await showProfile(page);
      await selectMember(page, 'Sofia');
      await button(page, 'Edit').click();
    },
    happenElsewhere: async family => {
      const { id } = await find(family, 'corvane/family_members', 'Sofia');
      await family.call('PATCH', `corvane/family_members/${id}`, { food_allergies: 'Sesame' });
    },
    change: page => field(page, 'First name (required)').fill('Sofie'),
    save: 'Save',
    showBoth: async page => {
      await expect(heading(page, 'About Sofie')).toBeVisible();
      await expect(shown(page, 'Sesame')).toBeVisible();
    },
  },
  "a care ask's details": {
    family: osei,
    open: async page => {
      await openChat(page, 'Garden crew');
      await button(page, /^Care ask from .*You/).click();
      await button(page, 'Tap for care settings').click();
      await button(page, 'Edit').click();
      await button(page, 'Next').click();
    },
    happenElsewhere: async family => {
      const path = 'corvane/care_asks';
      const { id, details } = await find(family, path, 'Nia naps until three');
      const slots = [{ slot_date: tomorrow.format('YYYY-MM-DD'), slot_in_day: 1 }];
      await family.call('PUT', `${path}/${id}`, { details, slot_options: slots });
    },
    change: async page => {
      await field(page, 'Details').fill('Nia eats no nuts');
      await button(page, 'Next').last().click();
    },
    save: 'Share',
    showBoth: async page => {
      await expect(shown(page, 'Nia eats no nuts').last()).toBeVisible();
      await expect(shown(page, tomorrow.format('ddd, MMM D')).last()).toContainText('morning');
    },
  },
};

for (const [what, saving] of Object.entries(savings)) {
  test(`who saves ${what} undoes nothing of which her phone has not heard`, async ({
    page,
    signedIn,
    backend,
  }) => {
    const { family: number = marchetti } = saving;
    await backend.dev('flags', { phone: e164(number), directory_chat_onboarding_num_shown: 99 });
    const family = await signedIn(page, number);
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
