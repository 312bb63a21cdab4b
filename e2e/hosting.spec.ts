import type { Page } from '@playwright/test';

import { dismissHint, gardenOf, openChat } from './chatSteps';
import { boateng, lindholm, marchetti, nguyenWalsh, osei } from './families';
import { closeSheet, openCard, openFeed, row, sheet } from './feedSteps';
import { expect, test, type Family } from './fixtures';
import { fillInGetTogether, startHosting, tomorrow } from './hostingSteps';
import { button, field } from './locators';
import { closeSheet as closePicker, pickDay, pickTime } from './pickers';

const path = '/corvane/availabilitys';
const couldNotSave = "Couldn't save change.  Please try again.";

type GetTogether = { id: number; description: string; visibility_selections: { user: number }[] };

const stored = async (family: Family, title: string) =>
  (await family.call<{ data: GetTogether[] }>('GET', 'corvane/availabilitys')).data.find(
    ({ description }) => description === title,
  );

const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

/** In a group chat; the toast that tells of it has the same title and comes later. */
const card = (page: Page, title: string) => button(page, new RegExp(`^${title}`)).first();

/** Until it is gone: it covers the header, and a button takes no second press within a second. */
const readToast = async (page: Page, text: string) => {
  await expect(page.getByText(text)).toBeInViewport();
  await expect(page.getByText(text)).not.toBeInViewport();
};

/** The list draws its rows as it is scrolled. */
const tick = async (page: Page, name: string) => {
  const boxes = page.getByRole('checkbox');
  const box = page.getByRole('checkbox', { name: new RegExp(`^${name}`) });
  await boxes.nth(1).hover();
  await page.mouse.wheel(0, -5000);
  await expect(async () => {
    if (!(await box.isVisible())) await page.mouse.wheel(0, 400);
    await expect(box).toBeVisible({ timeout: 500 });
  }).toPass();
  await box.click();
};

/** What the next press sends. */
const bodySentBy = async (page: Page, method: string, label: string) => {
  const request = page.waitForRequest(sent => sent.method() === method && sent.url().includes(path));
  await button(page, label).click();

  return (await request).postDataJSON() as Record<string, unknown>;
};

test('a parent proposes a get-together, and loses nothing when it is refused', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const guest = await newPhone();
  const { id: hostId } = await signedIn(page, marchetti);
  const { id: guestId } = await signedIn(guest, osei);
  await openFeed(guest);
  await startHosting(page, 'Create');
  await fillInGetTogether(page);
  await field(page, 'Description').fill('Bring a kite');
  await page.getByRole('switch', { name: 'Timing to be confirmed' }).click();

  const review = async () => {
    await expect(shown(page, '2 selected (1 staff member)')).toBeVisible();
    await button(page, 'Next').click();
    await expect(page.getByRole('article')).toContainText(/Kite afternoon.*3:00 PM.*North meadow/);
  };

  await button(page, 'Select invitees').click();
  await expect(shown(page, 'None selected')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await tick(page, 'Osei');
  await tick(page, 'Arroyo');
  await tick(page, 'Boateng');
  await expect(shown(page, '3 selected (1 staff member)')).toBeVisible();
  await (await backend.family(boateng)).call('DELETE', 'corvane_auth/user/me');
  await review();
  await backend.dev('faults', { method: 'POST', path, status: 400 });
  await button(page, 'Share').click();
  await readToast(page, couldNotSave);
  await button(page, 'Back').click();
  await expect(shown(page, '2 selected (1 staff member)')).toBeVisible();
  await button(page, 'Back').click();
  await expect(field(page, 'Title')).toHaveValue('Kite afternoon');
  await expect(field(page, 'Location')).toHaveValue('North meadow');
  await expect(field(page, 'Description')).toHaveValue('Bring a kite');
  await expect(button(page, `Date, ${tomorrow.format('ddd, MMM DD')}`)).toBeVisible();
  await expect(button(page, 'Start time, 3:00 PM')).toBeVisible();

  await button(page, 'Select invitees').click();
  await review();
  expect(await bodySentBy(page, 'POST', 'Share')).toEqual({
    type: 'R',
    where_irl: 'F',
    irl_subtype: 'F',
    description: 'Kite afternoon',
    details: 'Bring a kite',
    location: 'North meadow',
    slot_date: tomorrow.format('YYYY-MM-DD'),
    slot_start_time: '15:00',
    time_to_be_confirmed: true,
    user: hostId,
    visibility_selections: [{ user: guestId }, { user: expect.any(Number) }],
  });
  await expect(page.getByRole('heading', { name: 'Kite afternoon' })).toBeVisible();
  await expect(field(page, 'Message')).toBeVisible();
  await expect(row(guest, 'Kite afternoon')).toHaveCount(1);
});

test('a get-together whose start passes while a parent looks at it gets another one', async ({
  page,
  signedIn,
}) => {
  await page.clock.install();
  await signedIn(page, marchetti);
  await startHosting(page, 'Create');
  await fillInGetTogether(page);
  await button(page, 'Select invitees').click();
  await tick(page, 'Osei');
  await button(page, 'Next').click();
  await expect(page.getByRole('article')).toContainText('Kite afternoon');

  await page.clock.fastForward('48:00:00');
  await button(page, 'Share').click();
  await expect(shown(page, 'Event start must be 30 min out')).toBeInViewport();
  await expect(button(page, 'Select invitees')).toBeDisabled();
  await button(page, /^Date/).click();
  await pickDay(page, tomorrow.add(4, 'day'), { closesItself: true });
  await button(page, 'Select invitees').click();
  await button(page, 'Next').click();
  await button(page, 'Share').click();
  await expect(page.getByRole('heading', { name: 'Kite afternoon' })).toBeVisible();
  await expect(field(page, 'Message')).toBeVisible();

  // Nor can it be moved to a day on which its start has passed.
  const evening = tomorrow.add(2, 'day').hour(20);
  await page.clock.setSystemTime(evening.toDate());
  await button(page, 'Close').click();
  await openFeed(page);
  await openCard(page, 'Kite afternoon');
  await button(page, 'Edit details').click();
  await button(page, /^Date/).click();
  await pickDay(page, evening, { closesItself: true });
  await expect(shown(page, 'Event start must be 30 min out')).toBeInViewport();
  await expect(button(page, 'Update')).toBeDisabled();
});

test('a parent proposes one in a chat and makes another family its host', async ({
  page,
  newPhone,
  signedIn,
  backend,
}) => {
  const host = await newPhone();
  const { id: selfId } = await signedIn(page, marchetti);
  const { id: hostId } = await signedIn(host, osei);
  for (const phone of [page, host]) {
    await openChat(phone, 'Garden crew');
    await dismissHint(phone);
  }
  await startHosting(page, 'Add to chat');
  await fillInGetTogether(page);
  await button(page, 'Select invitees').click();
  await expect(shown(page, '3 selected')).toBeVisible();

  // A family that she leaves out stays out when it leaves the chat.
  await tick(page, 'Nguyen');
  await expect(shown(page, '2 selected')).toBeVisible();
  const leaver = await backend.family(nguyenWalsh);
  const news = page.waitForResponse(/group_chats/);
  await leaver.call('POST', `corvane/group_chats/${await gardenOf(leaver)}/exit_chat`);
  await news;
  await tick(page, 'Nguyen');
  await expect(shown(page, '3 selected')).toBeVisible();
  await button(page, 'Next').click();

  // The role can be taken back, and handed over again.
  for (const [query, name] of [
    ['walsh ng ', 'Nguyen-Walsh'],
    ['march', 'Marchetti'],
    ['OSE', 'Osei'],
  ] as const) {
    await button(page, 'Change').click();
    await field(page, 'Search by family name').fill(query);
    await expect(button(page, /^Okonkwo/)).toBeHidden();
    await button(page, new RegExp(`^${name}`)).click();
  }
  await button(page, 'Back').click();
  await expect(shown(page, '3 selected')).toBeVisible();
  await button(page, 'Next').click();
  expect(await bodySentBy(page, 'POST', 'Share')).toMatchObject({
    user: hostId,
    visibility_selections: expect.arrayContaining([{ user: selfId }]),
  });
  await expect(page.getByRole('heading', { name: 'Garden crew', exact: true })).toBeVisible();

  for (const phone of [page, host]) {
    await card(phone, 'Kite afternoon').click();
    await expect(sheet(phone, 'Event details')).toContainText('North meadow');
  }
  await expect(button(host, 'Edit details')).toBeVisible();
  await expect(button(page, 'Edit details')).toBeHidden();
});

test('the host changes who is invited', async ({ page, newPhone, signedIn, backend }) => {
  const guest = await newPhone();
  const family = await signedIn(page, marchetti);
  await signedIn(guest, osei);
  await openFeed(guest);
  await expect(row(guest, 'Splash pad morning')).toBeVisible();
  await guest.getByRole('tab', { name: 'Chats' }).click();
  await expect(button(guest, 'Splash pad morning')).toBeVisible();

  await openFeed(page);
  await openCard(page, 'Splash pad morning');
  await button(page, 'Invitees').click();
  await button(page, 'Edit').click();
  await expect(shown(page, '5 selected')).toBeVisible();
  const leaver = await backend.family(lindholm);
  const event = await stored(family, 'Splash pad morning');
  await leaver.call('POST', `corvane/availabilitys/${event?.id}/exit_availability`);
  await expect(shown(page, '4 selected')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();

  // The box speaks for the community that is listed, and leaves the others' families alone.
  const all = page.getByRole('checkbox', { name: 'Select all' });
  const show = async (from: string, to: string) => {
    await button(page, from).click();
    await page.getByRole('radio', { name: to }).click();
  };
  await show('All communities', 'Room 9');
  await expect(all).not.toBeChecked();
  await all.click();
  await expect(shown(page, '9 selected')).toBeVisible();
  await all.click();
  await expect(shown(page, '4 selected')).toBeVisible();
  await show('Room 9', 'All communities');
  await tick(page, 'Osei');
  await tick(page, 'Mehta');
  await button(page, 'Save').click();

  await expect(sheet(page, 'Invitees')).toContainText('Mehta');
  await expect(sheet(page, 'Invitees')).not.toContainText('Osei');
  await closeSheet(sheet(page, 'Invitees'));
  expect(await stored(family, 'Splash pad morning')).toMatchObject({
    location: 'Riverside Park',
    slot_end_time: '14:00:00',
  });
  await expect(button(guest, 'Splash pad morning')).toBeHidden();
  await openFeed(guest);
  await expect(row(guest, 'Painting at our place')).toBeVisible();
  await expect(row(guest, 'Splash pad morning')).toBeHidden();
});

test('the host changes a get-together, confirms its time and then deletes it', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const guest = await newPhone();
  const family = await signedIn(page, marchetti);
  await signedIn(guest, osei);
  await openChat(guest, 'Planting day');
  await openFeed(page);
  await openCard(page, 'Planting day');
  await button(page, 'Edit details').click();

  // A wheel that was only looked at has changed nothing.
  await button(page, 'Start time, 3:00 PM').click();
  await closePicker(page);
  await expect(button(page, 'Confirm time')).toBeEnabled();
  await expect(button(page, 'Update without confirming time')).toBeDisabled();
  await field(page, 'Title').fill('a b');
  await page.keyboard.press('Tab');
  await expect(field(page, 'Location')).toBeFocused();
  await expect(page.getByText('At least 3 characters required')).toBeVisible();
  await expect(button(page, 'Confirm time')).toBeDisabled();

  await button(page, 'Remove photo').click();
  await button(page, 'Confirm').click();
  await field(page, 'Title').fill('Planting and picnic');
  await button(page, 'Start time, 3:00 PM').click();
  await pickTime(page, '4:00 PM');
  // By the family's other adult.
  const { id } = (await stored(family, 'Planting day'))!;
  const day = tomorrow.format('YYYY-MM-DD');
  await family.call('PUT', `corvane/availabilitys/${id}`, { details: 'Bring gloves', slot_date: day });
  await expect(field(page, 'Description')).toHaveValue('Bring gloves');
  await backend.dev('faults', { method: 'PUT', path: `${path}/*`, status: 400 });
  await button(page, 'Update and confirm time').click();
  await readToast(page, couldNotSave);
  await expect(field(page, 'Title')).toHaveValue('Planting and picnic');
  await expect(button(page, 'Remove photo')).toBeHidden();
  await button(page, 'Update and confirm time').click();

  await expect(guest.getByRole('heading', { name: 'Planting and picnic' })).toBeVisible();
  await expect(shown(guest, /Marchetti.* (updated|changed) .*/)).toBeVisible();
  expect(await stored(family, 'Planting and picnic')).toMatchObject({
    photo_url: null,
    details: 'Bring gloves',
    slot_date: day,
    slot_start_time: '16:00:00',
    time_to_be_confirmed: false,
  });

  await button(guest, 'Close').click();
  await openChat(guest, 'Garden crew');
  await dismissHint(guest);
  await card(guest, 'Planting and picnic').click();
  await expect(sheet(guest, 'Event details')).toBeVisible();
  await button(page, 'Edit details').click();
  await button(page, 'Delete this Event').click();
  await button(page, 'Confirm').click();

  await expect(sheet(guest, 'Event details')).toBeHidden();
  await expect(shown(guest, 'Marchetti deleted their event')).toBeVisible();
  await expect(row(page, 'Splash pad morning')).toBeVisible();
  await expect(row(page, 'Planting and picnic')).toBeHidden();
});

test('one with only a part of the day says what it lacks before it can be saved', async ({
  page,
  signedIn,
}) => {
  const family = await signedIn(page, osei);
  await openFeed(page);
  await openCard(page, 'Painting at our place');
  await button(page, 'Edit details').click();
  await expect(field(page, 'Location')).toHaveValue('');
  await expect(button(page, 'Start time')).toHaveText('Time');

  await field(page, 'Description').fill('Aprons are here');
  await expect(page.getByText('Location is a required field')).toBeVisible();
  await expect(page.getByText('Start time is a required field')).toBeVisible();
  await field(page, 'Location').fill('x'.repeat(51));
  await button(page, 'Start time').click();
  await pickTime(page, '2:00 PM');
  await button(page, 'End time').click();
  await pickTime(page, '2:00 PM');
  await expect(page.getByText('End time must be later than start time')).toBeVisible();
  await expect(button(page, 'Update')).toBeDisabled();
  await button(page, /^End time/).click();
  await pickTime(page, '4:00 PM');
  await button(page, 'Update').click();
  await readToast(page, 'Location has max length of 50 characters');

  await field(page, 'Location').fill('Our kitchen');
  await button(page, 'Update').click();
  await expect(sheet(page, 'Event details')).toContainText('2:00 - 4:00 PM');
  expect(await stored(family, 'Painting at our place')).toMatchObject({
    slot_in_day: null,
    visibility_selections: [{ family_member: expect.any(Number) }],
  });
});

test('a time that is still missing is asked for when it is confirmed', async ({ page, signedIn }) => {
  const family = await signedIn(page, osei);
  const { id } = (await stored(family, 'Painting at our place'))!;
  await family.call('PUT', `corvane/availabilitys/${id}`, {
    location: 'Our kitchen',
    time_to_be_confirmed: true,
  });
  await openFeed(page);
  await openCard(page, 'Painting at our place');
  await button(page, 'Edit details').click();

  await button(page, 'Confirm time').click();
  await pickTime(page, '2:00 PM');
  await button(page, 'Confirm time').click();
  await expect(sheet(page, 'Event details')).toContainText('2:00 PM');
});
