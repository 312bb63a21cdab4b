import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';

import type {} from '../src/platform/standIns';
import { lindholm, marchetti, osei } from './families';
import { closeSheet, openCard, openFeed, row, sheet } from './feedSteps';
import { expect, test, type Family } from './fixtures';
import { button, heading } from './locators';

type Fyi = { id: number; title: string; start_date: string; directory: number };

const fyisOf = async (family: Family) =>
  (await family.call<{ data: Fyi[] }>('GET', 'corvane/community_fyis')).data;

/**
 * The pill is found only while collapsed and only if its name holds one of these words. The wait
 * at the end keeps the next step from meeting a menu that is still closing.
 */
const choose = async (page: Page, entry: string) => {
  await page.getByRole('button', { name: /Upcoming|Events|FYIs|Past|Active/, expanded: false }).click();
  await page.getByRole('radio', { name: entry, exact: true }).click();
  await expect(page.getByRole('radio', { name: entry, exact: true })).toBeHidden();
};

/**
 * Call this only where the hint is due: without a hint, the click waits for the button until it
 * times out.
 */
const closeHint = async (page: Page) => {
  await page.getByRole('button', { name: 'Got it' }).click();
  await expect(page.getByText('Anyone can edit.')).toBeHidden();
};

/**
 * An element that is not visible has no box, so this throws instead of returning a number.
 */
const topOf = async (target: Locator) => (await target.boundingBox())!.y;

/**
 * Positions grow downwards, so the upper element has the smaller one. Both are read once, with no
 * retry, so the feed must already be at rest.
 */
const expectAbove = async (upper: Locator, lower: Locator) =>
  expect(await topOf(upper)).toBeLessThan(await topOf(lower));

test('a parent reads the feed and narrows it with the pill', async ({ page, signedIn }) => {
  const family = await signedIn(page, marchetti);
  // The trip borrows the community and first day of Picture day and ends a day later, which gives
  // the feed an FYI that spans two days. It is posted before the feed opens.
  const { directory, start_date } = (await fyisOf(family)).find(({ title }) => title === 'Picture day')!;
  await family.call('POST', 'corvane/community_fyis', {
    directory,
    title: 'Camping trip',
    start_date,
    start_time: '10:30:00',
    end_date: dayjs(start_date).add(1, 'day').format('YYYY-MM-DD'),
    end_time: '12:30:00',
  });
  await openFeed(page);

  await expectAbove(row(page, 'Painting at our place'), row(page, 'Picture day'));
  await expect(row(page, 'Pajama day')).toBeVisible();
  // One row must stand for the fair although two chats belong to it, as the list of chats further
  // down shows.
  await expect(row(page, 'Book fair')).toHaveCount(1);
  await expect(row(page, 'Book fair')).toContainText(/Maplewood Elementary.*2 active chats.*Room 9/);
  await expect(row(page, 'Splash pad morning')).toContainText(/1 comment.*Osei, Castillo are joining!/);

  // The jump to an item relies on these heights.
  const heights = {
    'Picture day': 101.8,
    'Camping trip': 121.8,
    'Early release': 155,
    'Nature week': 111.8,
    'Painting at our place': 201.5,
    'Splash pad morning': 241.1,
  };
  // With zero digits, a height may differ by less than half a pixel: 101.8 accepts 102.2 but not
  // 102.4. A row without a box yields undefined and fails, and the title in the message tells
  // which row it was.
  for (const [title, height] of Object.entries(heights)) {
    expect((await row(page, title).boundingBox())?.height, title).toBeCloseTo(height, 0);
  }

  await choose(page, 'Events');
  // A list of patterns demands exactly these rows in this order, so an FYI left in by the filter
  // would fail here.
  await expect(page.getByTestId('feed-row')).toHaveText([
    /Painting at our place/,
    /Splash pad morning/,
    /Planting day/,
  ]);

  await choose(page, 'Community FYIs');
  await closeHint(page);
  await expect(row(page, 'Picture day')).toBeVisible();
  await expect(row(page, 'Painting at our place')).toBeHidden();

  await choose(page, 'Past activity');
  await expect(page.getByTestId('feed-row')).toHaveText([
    /Pizza in the park.*This event is in the past!/,
    /Garden party/,
  ]);

  // She runs the school, and so sees a class that she has not joined, but not its chat.
  await choose(page, 'Ladybugs');
  await expect(page.getByText('Dates, events and activities will show here')).toBeVisible();
  await choose(page, 'Upcoming & recent activity');
  await openCard(page, 'Book fair');
  await sheet(page, 'FYI details').getByRole('button', { name: 'Chat (2 active)' }).click();
  // The pattern includes Ladybugs so that its chat would be caught if it were offered. Name and
  // count are joined in the text: "Room 91" is Room 9 with 1 comment.
  await expect(page.getByRole('button', { name: /^(Sunflowers|Room|Ladybugs).*comments?$/ })).toHaveText([
    'Sunflowers2',
    'Room 91',
  ]);
  // A click goes to the middle of an element by default, where the open sheet may cover this
  // button, so the press is placed near its left edge. The list of communities lies on top and has
  // to close before the details.
  await button(page, 'Hide communities').click({ position: { x: 20, y: 150 } });
  await closeSheet(sheet(page, 'FYI details'));

  // The administrators have a chat but no FYIs of their own, so their feed is the school's.
  await page.getByRole('tab', { name: 'Chats' }).click();
  // The choice made under Chats carries over to the feed, which is why no pill is pressed after
  // the feed opens.
  await choose(page, 'Administrators');
  await openFeed(page);
  await expect(row(page, 'Picture day')).toBeVisible();
});

test('a parent adds FYIs to her own calendar', async ({ page, signedIn }) => {
  const fyis = await fyisOf(await signedIn(page, marchetti));
  // A title that is not found gives today, since dayjs reads undefined as the present moment. A
  // misspelt title therefore shows up as a wrong date, not as an error.
  const dayOf = (wanted: string) => dayjs(fyis.find(({ title }) => title === wanted)?.start_date);
  const details = sheet(page, 'FYI details');
  // Returns the query parameters of the link that this very press opened. The recorded links are
  // emptied first, so the first entry cannot be left over from an earlier calendar.
  const addTo = async (calendar: string) => {
    await page.evaluate(() => (tandrelStandIns.openedLinks.length = 0));
    const entry = page.getByRole('button', { name: calendar });
    // A second press within a second counts as the same one.
    await page.waitForTimeout(1000);
    await details.getByRole('button', { name: 'Add to calendar' }).click();
    await entry.click();
    await expect(entry).toBeHidden();
    // Waits until a link is recorded, as an empty list yields undefined and keeps the wait going.
    const link = await page.waitForFunction(() => tandrelStandIns.openedLinks[0]);

    return Object.fromEntries(new URL(String(await link.jsonValue())).searchParams);
  };
  await openFeed(page);

  await openCard(page, 'Early release');
  await expect(details.getByRole('button', { name: 'Chat (3 comments)' })).toContainText('Castillo');
  const release = dayOf('Early release').format('YYYYMMDD');
  // A timed FYI carries its hours, here from 12:30 to 13:30 on the same day. Other parameters of
  // the link are not compared.
  expect(await addTo('Google Calendar')).toMatchObject({
    text: 'Early release',
    dates: `${release}T123000/${release}T133000`,
  });
  await closeSheet(details);

  // The keyboard follows into the sheet.
  await row(page, 'Picture day').getByRole('button').press('Enter');
  await expect(details.locator(':focus')).toHaveCount(1);
  await expect(details.getByRole('button', { name: 'Start Chat' })).toBeVisible();
  const day = dayOf('Picture day');
  // Without a time the entry lasts all day, and Google's end day is exclusive: an FYI on the 5th
  // is written as the 5th to the 6th. The Outlook link below names the same day twice.
  expect(await addTo('Google Calendar')).toMatchObject({
    dates: `${day.format('YYYYMMDD')}/${day.add(1, 'day').format('YYYYMMDD')}`,
  });
  expect(await addTo('Outlook Calendar')).toMatchObject({
    allday: 'true',
    startdt: day.format('YYYY-MM-DD'),
    enddt: day.format('YYYY-MM-DD'),
  });
});

test('an invited family leaves a get-together at the second try, and the host sees it go', async ({
  page,
  backend,
  newPhone,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 400.*exit_availability/);
  const host = await newPhone();
  // The sheet is returned as a locator, which looks the element up anew at each use. The host's
  // copy can therefore stay open and be checked again after the other family has left.
  const openInvitees = async (phone: Page) => {
    await openCard(phone, 'Splash pad morning');
    await sheet(phone, 'Event details').getByRole('button', { name: 'Invitees' }).click();

    return sheet(phone, 'Invitees');
  };
  // Starts from the card each time, because a refused exit closes both sheets.
  const exit = async () => (await openInvitees(page)).getByRole('button', { name: 'Exit event' }).click();

  await signedIn(host, marchetti);
  await signedIn(page, lindholm);
  await Promise.all([openFeed(host), openFeed(page)]);
  const invitees = await openInvitees(host);
  await expect(invitees.getByText('Lindholm')).toBeVisible();
  await expect(invitees.getByRole('button', { name: 'Exit event' })).toBeDisabled();

  // The star stands for the id of the get-together. The refusal has to be used up by the first
  // exit, since the second is expected to succeed with nothing reset in between.
  await backend.dev('faults', {
    path: '/corvane/availabilitys/*/exit_availability',
    status: 400,
    body: { user_error: 'That did not work.' },
  });
  await exit();
  await expect(page.getByText('That did not work.')).toBeInViewport();
  // Neither sheet may remain, so that the message can be read and the card pressed again.
  await expect(page.getByRole('dialog', { name: /Event details|Invitees/ })).toHaveCount(0);
  await expect(row(page, 'Splash pad morning')).toBeVisible();

  await exit();
  await expect(row(page, 'Splash pad morning')).toBeHidden();
  // The host has pressed nothing since opening the sheet, so the name must vanish through an
  // update from the backend.
  await expect(invitees.getByText('Lindholm')).toBeHidden();
  await expect(invitees.getByText('Brennan')).toBeVisible();

  // Another family's profile opens above the sheet.
  await invitees.getByRole('button', { name: 'Brennan' }).click();
  await expect(heading(host, 'About Brennan')).toBeVisible();
  await button(host, 'Close').click();

  // Her own row leads to the Profile tab, with no sheet left over it.
  await invitees.getByRole('button', { name: 'Marchetti' }).click();
  await expect(host.getByRole('tab', { name: 'Profile' })).toHaveAttribute('aria-selected', 'true');
  await expect(host.getByRole('dialog')).toHaveCount(0);
  await openFeed(host);
  await expect(row(host, 'Splash pad morning')).toContainText('1 comment');
});

test('notifications lead to two FYIs of one day, months ahead', async ({ page, signedIn }) => {
  const fyis = await fyisOf(await signedIn(page, osei));
  const titles = ['Crazy hair day', 'Library books due'] as const;
  // Notification data holds strings, so the id is converted. Each title also gets a notification
  // id of its own, which keeps the two apart.
  const notify = (wanted: string) =>
    page.evaluate(data => tandrelStandIns.openNotification({ data }), {
      'action-type': 'fyi-created',
      'action-notification-id': `push-${wanted}`,
      'action-fyi-id': String(fyis.find(({ title }) => title === wanted)?.id),
    });
  const details = sheet(page, 'FYI details');

  await notify(titles[0]);
  // The first-use hint lies over the FYI's own sheet.
  await expect(page.getByText(titles[0])).toHaveCount(2);
  await closeHint(page);
  await expect(details.getByRole('heading', { name: titles[0] })).toBeInViewport();
  // Just below the pinned name of its month.
  const month = page.getByRole('heading', { name: dayjs().add(6, 'month').format('MMMM') }).first();
  await expect(row(page, titles[0])).toBeInViewport({ ratio: 1 });
  // Polled because the list may still be moving. The distance is rounded first, so 46.4 passes as
  // 46, while 46.5 becomes 47 and fails.
  await expect
    .poll(async () => Math.round((await topOf(row(page, titles[0]))) - (await topOf(month))))
    .toBeLessThan(47);

  // The first FYI's sheet is still open here, so the second notification has to replace what it
  // shows.
  await notify(titles[1]);
  await expect(details.getByRole('heading', { name: titles[1] })).toBeInViewport();
  await closeSheet(details);

  // The pill's choice holds against the filter that the notification brought.
  await choose(page, 'Events');
  await expect(row(page, 'Splash pad morning')).toBeInViewport();
});
