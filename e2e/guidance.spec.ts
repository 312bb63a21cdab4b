import type { Locator, Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { chooseCommunity, showDirectory } from './directory';
import { haddad, marchetti, osei } from './families';
import { expect, home, test, type Backend, type Family } from './fixtures';
import { button, field } from './locators';
import { card, selectMember, showProfile } from './profileSteps';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Both tabs are mounted, but only the one in front can be reached. */
const promo = (page: Page, label: string) =>
  button(page, 'Hide this tip').locator('..').getByRole('button', { name: label, exact: true });

const openedLinks = (page: Page) => page.evaluate(() => tandrelStandIns.openedLinks);

const reload = async (page: Page) => {
  await page.reload();
  await expect(home(page)).toBeVisible();
};

/** A reload must not come before the device has stored the dismissal. */
const openGuideAndReload = async (page: Page) => {
  await promo(page, 'Open').click();
  await expect.poll(() => openedLinks(page)).toEqual([expect.stringContaining('/help/user-guide')]);
  await expect.poll(() => storedRows(page)).toContain('user-guide');
  await reload(page);
};

const storedRows = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>(resolve => {
        const opening = indexedDB.open('keyval-store');
        opening.onsuccess = () => {
          const rows = opening.result.transaction('keyval').objectStore('keyval').getAll();
          rows.onsuccess = () => resolve(rows.result.join());
          opening.result.close();
        };
      }),
  );

const leftOf = async (target: Locator) => (await target.boundingBox())!.x;

const swipe = async (page: Page, from: Locator, distance: number) => {
  await from.hover();
  const { x, y, width, height } = (await from.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 12 });
  await page.mouse.up();
};

type Own = { user: { directories: { id: number; name: string }[]; flags: Record<string, unknown> } };

const ownRecord = async (family: Family) => (await family.call<Own>('GET', 'corvane/refresh')).user;

const expectGridPictured = (backend: Backend) =>
  expect
    .poll(() => backend.dev('requests?path=/corvane/directories/*/update_directory_snapshot'))
    .toHaveLength(1);

test('whoever set up a class starts where its smart calendar is set up, and does so', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 500/);
  const family = await signedIn(page, haddad);
  const directory = (await ownRecord(family)).directories.find(({ name }) => name === 'Room 12')?.id;
  const report = (progress: object) => backend.dev('calendar_setup', { directory, ...progress });
  const dot = page.getByTestId('calendar-dot');

  await expect(tab(page, 'Feed')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Community Switcher')).toBeInViewport();
  await expect(page.getByText('Dates, events and activities will show here')).toHaveCount(0);
  await expect(page.getByText('Check out our user guide')).toHaveCount(0);
  await expect(dot).toBeVisible();

  await page.getByRole('button', { name: /Alder Creek/, expanded: false }).click();
  await page.getByRole('radio', { name: 'Room 12' }).click();
  await expect(button(page, 'Play video')).toBeVisible();

  await backend.dev('faults', { path: '/corvane/family_members/*/add_directory_role', status: 500 });
  await button(page, "Let's go!").click();
  await expect(page.getByText('Oops! We bumbled that one.')).toBeInViewport();
  await backend.dev('flags', { phone: family.phone, directory_chat_onboarding_num_shown: 1 });
  await button(page, "Let's go!").click();
  await expect(page.getByText('Thank you for looking after the calendar of Room 12').last()).toBeInViewport();
  await button(page, 'Close').click();

  await expect(page.getByText('Step 1 of 3')).toBeInViewport();
  await button(page, 'Skip for now').click();
  await expect(page.getByText('Step 2 of 3')).toBeVisible();
  await expect(page.getByText('Calendar setup skipped')).toBeVisible();

  await report({ first_newsletter_email: {} });
  await expect(page.getByText('Pulling dates from email...')).toBeVisible();
  await report({ first_newsletter_email: { is_processed: true } });
  await expect(button(page, 'Review extracted dates...')).toBeVisible();
  await report({ first_newsletter_email: { is_processed: true, is_fully_reviewed: true } });
  await expect(page.getByText('Waiting on email auto-forwarding...')).toBeVisible();
  await report({ has_someone_setup_auto_forwarding: true });
  await expect(page.getByText('Setup completed!')).toBeVisible();

  await button(page, 'Got it!').click();
  await expect(page.getByText('Step 3 of 3')).toHaveCount(0);
  await expect(dot).toHaveCount(0);
});

test('a swipe puts a promo away for this run, its button for good', async ({ page, signedIn }) => {
  await signedIn(page, marchetti);
  await chooseCommunity(page, 'Maplewood Elementary', 'Sunflowers');
  const open = promo(page, 'Open');
  const place = await leftOf(open);

  await swipe(page, open, -80);
  await expect.poll(() => leftOf(open)).toBe(place);
  await swipe(page, open, -200);
  await expect(page.getByText('Check out our user guide')).toHaveCount(0);
  await expect(page.getByText('Invite missing families now.')).toHaveCount(0);
  expect(await openedLinks(page)).toEqual([]);

  await reload(page);
  await openGuideAndReload(page);
  await expect(page.getByText('Invite missing families now.')).toBeVisible();
  await tab(page, 'Feed').click();
  await expect(page.getByText('Picture day').first()).toBeInViewport();
  await expect(button(page, 'Hide this tip')).toHaveCount(0);

  await showDirectory(page);
  await promo(page, 'Invite').click();
  await expect(page.getByText('Invite by email')).toBeVisible();
});

test('a family says who is in its new class, and is asked to verify its address', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await signedIn(page, '(200) 300-0051');
  await expectGridPictured(backend);
  await promo(page, 'Choose').click();
  await page.getByRole('checkbox', { name: 'Caio' }).click();
  await button(page, 'Done').click();

  await showProfile(page);
  await selectMember(page, 'Caio');
  await expect(card(page, 'Communities')).toContainText('Room 4');

  await reload(page);
  await showDirectory(page);
  await promo(page, 'Update').click();
  await expect(field(page, 'Email address')).toHaveValue('bia.ferreira@example.com');
  await expect
    .poll(async () => (await ownRecord(family)).flags.dismissed_verify_email_banner_num_shown)
    .toBe(1);
});

test('a family of a complete class is asked to bring the app to its club', async ({
  page,
  backend,
  signedIn,
}) => {
  await signedIn(page, '(200) 300-0052');
  await expectGridPictured(backend);
  await openGuideAndReload(page);
  await chooseCommunity(page, 'Maplewood Elementary', 'Room 4');

  await promo(page, 'Learn how').click();
  await expect(page.getByText('Bring Tandrel to your club')).toBeVisible();
  await button(page, "Let's do this").click();
  await expect(page.getByRole('heading', { name: 'Create a new community' })).toBeVisible();
  await expect(page.getByText('Bring Tandrel to your club')).toHaveCount(0);
  await expect(button(page, 'Close')).toBeVisible();
});

test('a family that is only among alumni is asked to create a community', async ({ page, signedIn }) => {
  await signedIn(page, '(200) 300-0053');
  await openGuideAndReload(page);

  await promo(page, 'Create').click();
  await expect(page.getByRole('heading', { name: 'Create a new community' })).toBeVisible();
  await button(page, 'Close').click();
  await expect(tab(page, 'Directory')).toBeInViewport();
});

test('refused notifications come before all else, until they are allowed', async ({ page, signedIn }) => {
  await page.addInitScript(() =>
    Object.assign(globalThis, { tandrelStandIns: { pushAuthorization: 'denied' } }),
  );
  await signedIn(page, '(200) 300-0053');
  const enable = button(page, 'Enable');

  await swipe(page, enable, -200);
  await enable.click();
  await expect.poll(() => openedLinks(page)).toEqual(['app-settings:']);
  await expect(enable).toBeInViewport();

  await page.evaluate(() => tandrelStandIns.changeAppState('background'));
  await page.evaluate(() => {
    tandrelStandIns.pushAuthorization = 'authorized';
    tandrelStandIns.changeAppState('active');
  });
  await expect(promo(page, 'Open')).toBeVisible();

  // As a screen reader or the keyboard does it.
  await button(page, 'Hide this tip').press('Enter');
  await expect(page.getByText('Check out our user guide')).toHaveCount(0);
});

test('each tab leads to the questions and to the team', async ({ page, signedIn }) => {
  await signedIn(page, osei);
  const title = page.getByText('We love hearing from you!');

  for (const [name, answer] of [
    ['Directory', 'Close'],
    ['Feed', 'See FAQs'],
    ['Chats', 'DM Tandrel'],
  ] as const) {
    await tab(page, name).click();
    await button(page, 'Feedback').click();
    await expect(title).toBeVisible();
    await button(page, answer).click();
    await expect(title).toHaveCount(0);
  }
  expect(await openedLinks(page)).toHaveLength(1);
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeFocused();
  await expect(page.getByRole('heading', { name: 'Pindle' })).toBeInViewport();
});

test('the hint of the FYI filter shows once', async ({ page, backend, signedIn }) => {
  const family = await signedIn(page, osei);
  const hint = page.getByText('Anyone can edit.');
  const chooseFyis = async () => {
    await tab(page, 'Feed').click();
    await page.getByRole('button', { name: /Upcoming/, expanded: false }).click();
    await page.getByRole('radio', { name: 'Community FYIs' }).click();
  };

  await chooseFyis();
  await expect(hint).toBeVisible();
  await button(page, 'Got it').click();
  await expect(hint).toHaveCount(0);
  await expect.poll(async () => (await ownRecord(family)).flags.community_fyi_faq_num_shown).toBe(1);
  expect(JSON.stringify(await backend.dev('requests')).match(/community_fyi_faq_num_shown/g)).toHaveLength(1);

  await reload(page);
  await chooseFyis();
  // Nothing lies over the feed.
  await page.getByRole('button', { name: 'Picture day' }).click();
  await expect(page.getByRole('dialog', { name: 'FYI details' })).toBeVisible();
  await expect(hint).toHaveCount(0);
});
