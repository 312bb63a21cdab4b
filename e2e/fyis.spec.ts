import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';

import { openChat, postsOf } from './chatSteps';
import { lindholm, marchetti, nguyenWalsh, osei } from './families';
import { openFeed, row } from './feedSteps';
import { chatsOf, e164, expect, test, type Backend, type Family } from './fixtures';
import { button, pressAgain } from './locators';
import { closeSheet, pickDay, pickTime } from './pickers';

const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const email = (page: Page, subject: string) => page.getByRole('group', { name: subject });
const details = (page: Page) => page.getByRole('dialog', { name: 'FYI details' });
const failure = (page: Page) => page.getByText('We bumbled that one');

const reviewChannelOf = async (family: Family) =>
  (await chatsOf(family)).find(chat => chat.default_chat_subtype === 'NF')!.id;

const chooseCommunity = async (page: Page, name: string) => {
  await button(page, 'Select a community').click();
  await page.getByRole('radio', { name, exact: true }).click();
};

const setDay = async (page: Page, name: string, day: dayjs.Dayjs) => {
  await button(page, new RegExp(`^${name}`)).click();
  await pickDay(page, day, { closesItself: true });
};

/** The timeline draws only the posts near those in view. */
const scrollBackTo = (page: Page, card: Locator) =>
  expect(async () => {
    await page.mouse.move(10, 300);
    if (!(await card.count())) await page.mouse.wheel(0, -500);
    await expect(card).toBeVisible({ timeout: 500 });
  }).toPass();

const skipHints = (backend: Backend, number: string) =>
  backend.dev('flags', {
    phone: e164(number),
    community_fyi_faq_num_shown: 99,
    directory_chat_onboarding_num_shown: 99,
  });

test.beforeEach(async ({ backend }) => {
  for (const number of [marchetti, osei, lindholm, nguyenWalsh]) await skipHints(backend, number);
});

test('an FYI for the whole school outlives a failure and reaches a family of two classes once', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  const other = await newPhone();
  await signedIn(other, nguyenWalsh);
  await signedIn(page, marchetti);
  await button(page, 'Create').click();
  await button(page, /^Add a Community FYI/).click();

  await chooseCommunity(page, 'Maplewood Elementary');
  await expect(page.getByText('will be added to all communities in Maplewood Elementary')).toBeVisible();
  await field(page, 'Title').fill('Hi');
  await expect(page.getByText('At least 3 characters required')).toBeVisible();
  await field(page, 'Title').fill('Lantern walk');
  const day = dayjs().add(3, 'day');
  await setDay(page, 'Start date', day);
  await button(page, 'Start time').click();
  await pickTime(page, '5:00 PM');
  await button(page, 'End time').click();
  await closeSheet(page);
  await expect(button(page, 'End time, 5:30 PM')).toBeVisible();
  await button(page, 'Clear start time').click();
  await expect(page.getByText("Can't set end time without a start time")).toBeVisible();
  await expect(button(page, 'Share')).toBeDisabled();
  await button(page, 'Start time').click();
  await pickTime(page, '3:00 PM');
  await button(page, 'Clear end time').click();
  await button(page, 'End time').click();
  await pickTime(page, '4:00 PM');
  // On the way there the wheels pass 10 PM, which moves no end.
  await pressAgain(button(page, 'Start time, 3:00 PM'), page.getByRole('combobox', { name: 'Hour' }));
  await pickTime(page, '10:00 AM');
  await field(page, 'Location').fill('Front steps');
  await field(page, 'Description').fill('Bring a lantern.');
  await page.getByRole('switch', { name: 'Send reminders' }).click();

  expectReports(/status code 500/);
  await backend.dev('faults', { method: 'POST', path: '/corvane/community_fyis', status: 500 });
  await button(page, 'Share').click();
  await expect(failure(page)).toBeVisible();
  await expect(field(page, 'Title')).toHaveValue('Lantern walk');
  await button(page, 'Share').click();

  await other.getByText('Marchetti added an FYI: Lantern walk').click();
  await expect(details(other)).toContainText(/Lantern walk.*10:00 AM - 4:00 PM.*Bring a lantern/);
  await expect(other.getByTestId('feed-row').filter({ hasText: 'Lantern walk' })).toHaveCount(1);
  await expect(page.getByText('FYI added to all communities in Maplewood Elementary')).toBeVisible();
  expect(await backend.lastBody('POST', '/corvane/community_fyis')).toEqual({
    directory: expect.any(Number),
    title: 'Lantern walk',
    description_v2: 'Bring a lantern.',
    location: 'Front steps',
    start_date: day.format('YYYY-MM-DD'),
    start_time: '10:00',
    end_date: day.format('YYYY-MM-DD'),
    end_time: '16:00',
    notifications_enabled: false,
  });
});

test.describe('east of Greenwich', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('a weekly FYI is changed and deleted at one date, and at all', async ({ page, signedIn }) => {
    await signedIn(page, marchetti);
    await page.getByRole('tab', { name: 'Chats' }).click();
    await button(page, 'Community Chat').filter({ hasText: 'Sunflowers' }).click();
    await button(page, 'Add to chat').click();
    await button(page, /^Add a Community FYI/).click();

    const first = dayjs().add(3, 'day');
    await expect(button(page, 'Sunflowers').last()).toBeDisabled();
    await field(page, 'Title').fill('Reading circle');
    await setDay(page, 'Start date', first);
    await page.getByRole('switch', { name: 'Make recurring' }).click();
    await expect(page.getByText('Recurrence end date is required')).toBeVisible();
    await button(page, 'Recurrence interval and frequency').click();
    await page.getByRole('combobox', { name: 'Interval' }).selectOption({ label: '10' });
    await page.getByRole('combobox', { name: 'Frequency' }).selectOption({ label: 'Weeks' });
    await closeSheet(page);
    await expect(button(page, 'Recurrence interval and frequency, 1 week')).toBeVisible();
    await setDay(page, 'Recurrence end date', first.add(2, 'week'));
    await button(page, 'Share').click();

    await button(page, /^Sunflowers Reading circle/).click();
    await button(page, 'Edit FYI').click();
    for (const last of [first.add(1, 'day'), first]) await setDay(page, 'End date', last);
    await expect(button(page, 'Save')).toBeDisabled();
    await field(page, 'Title').fill('Story circle');
    await button(page, 'Save').click();
    await button(page, 'Yes').click();
    await expect(details(page)).toContainText('Story circle');

    await button(page, 'Edit FYI').click();
    await field(page, 'Title').fill('Poem circle');
    await button(page, 'Save').click();
    await button(page, 'No, just this instance').click();
    await expect(details(page)).toContainText('Poem circle');

    await button(page, 'Edit FYI').click();
    await setDay(page, 'Start date', first.add(1, 'day'));
    await button(page, 'Save').click();
    await expect(button(page, 'Yes')).toBeHidden();
    await button(page, 'Update this instance').click();
    await expect(details(page)).toContainText(first.add(1, 'day').format('ddd MMM D'));

    await button(page, 'Edit FYI').click();
    await button(page, 'Delete FYI').click();
    await button(page, 'Just this instance').click();

    await openFeed(page);
    await expect(row(page, 'Story circle')).toContainText(
      [1, 2].map(weeks => first.add(weeks, 'week').format('ddd MMM D')),
    );
    await expect(row(page, 'Story circle')).toHaveCount(2);
    await expect(row(page, 'Poem circle')).toHaveCount(0);

    await row(page, 'Story circle').first().getByRole('button').first().click();
    await button(page, 'Edit FYI').click();
    await button(page, 'Delete FYI').click();
    await button(page, 'Delete all instances').click();
    await expect(row(page, 'Story circle')).toHaveCount(0);
  });
});

test('two families change an FYI at once, and it keeps what both wrote', async ({
  page,
  newPhone,
  signedIn,
}) => {
  const other = await newPhone();
  for (const [phone, number] of [
    [page, marchetti],
    [other, osei],
  ] as const) {
    await signedIn(phone, number);
    await openFeed(phone);
    await row(phone, 'Picture day').getByRole('button').first().click();
    await button(phone, 'Edit FYI').click();
  }

  const news = other.waitForResponse(/community_fyis/);
  const day = dayjs().add(2, 'day');
  await setDay(page, 'Start date', day.add(3, 'day'));
  await setDay(page, 'Start date', day);
  await field(page, 'Location').fill('Gym hall');
  await button(other, 'Start time').click();
  await pickTime(other, '9:00 AM');
  await button(page, 'Save').click();
  await news;
  await field(other, 'Description').fill('Bring a comb.');
  await button(other, 'Save').click();
  await expect(details(page)).toContainText(/, 9:00 AM.*Gym hall.*Bring a comb/);
  await expect(details(page)).toContainText(`${day.format('ddd MMM D')}, 9:00 AM`);
});

test('a buddy reviews the drafts of an e-mail, and the class gets both', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  const other = await newPhone();
  const parent = await signedIn(other, osei);
  const { data } = await parent.call<{ data: { id: number; title: string }[] }>(
    'GET',
    'corvane/community_fyis',
  );
  const { id } = data.find(({ title }) => title === 'Early release')!;
  const corrections = { location: 'Front steps', notifications_enabled: false };
  await parent.call('PATCH', `corvane/community_fyis/${id}`, corrections);
  const buddy = await signedIn(page, lindholm);
  await openChat(page, 'Newsletter fyis');
  const news = email(page, 'News from the Sunflowers');
  await expect(news).toContainText(/Pending.*4 attachments\+1.*2 FYIs extracted/);
  await expect(news.getByRole('button', { name: 'Publish email' })).toBeHidden();

  await button(page, 'Read News from the Sunflowers').click();
  const letter = page.getByRole('dialog', { name: 'News from the Sunflowers' });
  const body = letter.frameLocator('iframe[title="Web page"]');
  await expect(body.getByText('Warmly')).toBeVisible();
  await expect(body.getByRole('heading')).toHaveText('Dear Sunflower families,');
  await button(page, 'Next page').click();
  await expect(page.getByText('2 of 5')).toBeVisible();
  await letter.getByRole('button', { name: 'Close' }).click();

  await button(page, /Early release for conferences.*Needs review/).click();
  await expect(page.getByText('Original Title: Early release')).toBeVisible();
  await expect(page.getByText(/Original Timing: .*12:30 PM/)).toBeVisible();
  await expect(field(page, 'Location')).toHaveValue('Front steps');
  await expect(page.getByRole('switch', { name: 'Send reminders' })).not.toBeChecked();
  await field(page, 'Location').fill('Main gate');
  await button(page, /Tap here to view/).click();
  await expect(field(page, 'Original')).toHaveValue('After-care is open as usual.');
  await expect(field(page, 'Incoming')).toHaveValue('We close at 11:45 for the conferences.');
  await field(page, 'Merged').fill('We close at 11:45; after-care stays open.');
  await button(page, 'Done').click();
  await expect(field(page, 'Description')).toHaveValue('We close at 11:45; after-care stays open.');
  await expect(field(page, 'Location')).toHaveValue('Main gate');
  await button(page, 'Publish update').click();

  await button(page, /Seed swap.*Needs review/).click();
  await expect(button(page, 'Maplewood Elementary')).toBeVisible();
  await expect(button(page, 'Publish')).toBeEnabled();
  // The review is done even when the e-mail cannot be fetched again.
  const [, , newsPost] = await postsOf(buddy, await reviewChannelOf(buddy));
  expectReports(/status code 400/);
  await backend.dev('faults', { path: `/corvane/group_chat_posts/${newsPost?.id}`, status: 400 });
  await button(page, 'Discard').click();
  await expect(news).toContainText('Published');
  await page.getByText('Meanwhile, tap here to see your calendar.').click();
  await expect(row(page, 'Early release for conferences')).toBeVisible();

  await openFeed(other);
  await row(other, 'Early release for conferences').getByRole('button').first().click();
  await expect(details(other)).toContainText('We close at 11:45; after-care stays open.');
  await closeSheet(other);
  await openChat(other, 'Newsletter summaries');
  await expect(email(other, 'News from the Sunflowers')).toContainText('4 attachments');
  await expect(email(other, 'News from the Sunflowers')).not.toContainText(/Published|extracted/);
});

test('a review goes on from where another buddy has taken the draft', async ({ page, signedIn, backend }) => {
  const other = await backend.family(osei);
  type Fyi = { id: number; directory: number; title: string; is_draft: boolean; start_date: string };
  const fyis = async (title: string) =>
    (await other.call<{ data: Fyi[] }>('GET', 'corvane/community_fyis')).data.filter(
      fyi => fyi.title === title,
    );
  const [live] = await fyis('Early release');
  const members = await other.call<{ data: { id: number; type: string }[] }>('GET', 'corvane/family_members');
  const adult = members.data.find(({ type }) => type === 'A');
  const role = { directory: live!.directory, type: 'RP' };
  await other.call('POST', `corvane/family_members/${adult!.id}/add_directory_role`, role);
  await signedIn(page, lindholm);
  await openChat(page, 'Newsletter fyis');
  await button(page, /Early release for conferences.*Needs review/).click();
  await field(page, 'Location').fill('Main gate');

  await other.call('DELETE', `corvane/community_fyis/${live!.id}`);
  await expect(page.getByText('has been deleted. You can publish it as a new one.')).toBeVisible();
  await expect(button(page, 'Publish')).toBeEnabled();

  const [draft] = await fyis('Early release for conferences');
  const { id, directory, title, start_date } = draft!;
  await other.call('POST', 'corvane/community_fyis', { directory, title, start_date, draft_version: id });
  await expect(page.getByText('Another Quillet buddy has published this already.')).toBeVisible();
  await expect(button(page, 'Discard')).toBeHidden();
  await expect(field(page, 'Location')).toHaveValue('Main gate');
  await button(page, 'Save').click();
  await expect
    .poll(() => fyis(title))
    .toContainEqual(expect.objectContaining({ is_draft: false, location: 'Main gate' }));
});

test('a buddy deletes one e-mail and publishes another', async ({
  page,
  signedIn,
  backend,
  expectReports,
}) => {
  // With these, the e-mail to delete is the oldest of the recent posts, and all before it come as a page.
  const chat = await reviewChannelOf(await backend.family(lindholm));
  for (let count = 1; count <= 15; count++)
    await backend.dev('posts', { chat, from: 'assistant', text: `Note ${count}` });
  await signedIn(page, lindholm);
  await openChat(page, 'Newsletter fyis');

  const letter = email(page, 'A letter from the library');
  await scrollBackTo(page, letter);
  await letter.getByRole('button', { name: 'Discard email' }).click();
  await expect(page.getByRole('heading', { name: 'Discard email and FYIs' })).toBeVisible();
  await button(page, 'Delete').click();
  await expect(letter).toHaveCount(0);
  await scrollBackTo(page, email(page, 'The weeks ahead'));

  const thanks = email(page, 'Thank you, volunteers');
  const publish = async () => {
    await thanks.getByRole('button', { name: 'Publish email' }).click();
    await expect(page.getByText('Publish to Sunflowers’s “📥 Emails & dates 📆”')).toBeVisible();
    await button(page, 'Publish').click();
  };
  expectReports(/status code 500/);
  await backend.dev('faults', { path: '/corvane/community_fyis/publish_email', status: 500 });
  await publish();
  await expect(failure(page)).toBeVisible();
  await publish();
  await expect(thanks).toContainText('Published');
  await expect(thanks.getByRole('button', { name: 'Discard email' })).toBeHidden();
  await expect(letter).toHaveCount(0);
});

test('a deleted e-mail leaves the other phones of its reviewers', async ({ page, newPhone, signedIn }) => {
  const other = await newPhone();
  const letter = (phone: Page) => email(phone, 'A letter from the library');
  for (const phone of [other, page]) {
    await signedIn(phone, lindholm);
    await openChat(phone, 'Newsletter fyis');
    await scrollBackTo(phone, letter(phone));
  }

  await letter(page).getByRole('button', { name: 'Discard email' }).click();
  await button(page, 'Delete').click();
  await expect(letter(other)).toHaveCount(0);
  await scrollBackTo(other, email(other, 'The weeks ahead'));
});

test('an e-mail whose only draft is discarded may stay unpublished', async ({ page, signedIn }) => {
  await signedIn(page, lindholm);
  await openChat(page, 'Newsletter fyis');
  await button(page, /Storyteller visit.*Needs review/).click();
  await button(page, 'Discard').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Discard email' }).click();

  await expect(email(page, 'A letter from the library')).toContainText('Not published');
  await expect(page.getByText('you reviewed all dates')).toBeHidden();
});

test('a parent imports the school’s calendar and subscribes to that of her class', async ({
  page,
  signedIn,
  expectReports,
}) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signedIn(page, marchetti);
  await button(page, 'Create').click();
  await button(page, /^Import Google calendar/).click();
  const link = field(page, 'Google calendar link/id');
  const submit = button(page, 'Import Google calendar');

  expectReports(/status code 400/);
  await link.fill('nobody@calendar.test');
  await submit.click();
  await expect(page.getByText('We couldn’t find that calendar')).toBeVisible();
  await expect(link).toHaveValue('nobody@calendar.test');
  await link.fill('maplewood@calendar.test');
  await submit.click();
  await expect(link).toBeHidden();

  await openFeed(page);
  await row(page, 'Morning assembly').getByRole('button').click();
  await button(page, 'Google calendar').click();
  await expect(link).toHaveValue(/src=maplewood%40calendar.test/);
  await link.fill('maplewood-pta@calendar.test');
  await expect(button(page, 'Replace calendar to import from')).toBeEnabled();
  await link.fill('<maplewood@calendar.test>');
  await expect(submit).toBeDisabled();
  await expect(page.getByRole('switch', { name: 'Enable FYI reminders' })).toBeDisabled();
  await button(page, 'Close').click();
  await closeSheet(page);

  await button(page, 'Subscribe to calendar').click();
  await expect(button(page, /^Other calendar/)).toBeDisabled();
  await chooseCommunity(page, 'Sunflowers');
  await button(page, /^Other calendar/).click();
  await expect(page.getByText('Copied iCal link to clipboard')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^webcal:.*\.ics$/);
});
