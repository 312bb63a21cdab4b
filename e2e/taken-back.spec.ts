/*
 * Saves an edit whose answer gets lost, undoes it in the form, saves again and asks the backend
 * whether it holds the old value. An app that compared the form only with the last state it heard
 * of would see no change, send nothing and leave the first edit standing. The table of edits gives
 * each case its form, its request and its reading of the backend, and one loop makes a test of
 * each. A series of dates has a test of its own, because its two saves differ in reach.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import type {} from '../src/platform/standIns';
import { chooseCommunity, showDirectory } from './directory';
import { haddad, marchetti } from './families';
import { openCard, openFeed, row } from './feedSteps';
import { e164, expect, test, type Family } from './fixtures';
import { button, field } from './locators';
import { pickTime } from './pickers';
import { card, selectMember, setting, showProfile } from './profileSteps';

// A save reaches the server and its answer is lost. The parent thinks better of it, changes it back and saves again.

type Edit = {
  family: string;
  /** The request whose answer is lost. */
  path: RegExp;
  open(page: Page): Promise<void>;
  change(page: Page): Promise<void>;
  /**
   * Has to restore exactly what the backend held at the start, since the test compares the two.
   */
  changeBack(page: Page): Promise<void>;
  save: string;
  /** What the backend holds of it. */
  held(family: Family): Promise<unknown>;
  /** Her phone hears of the save before she presses again: before or after she changes it back. */
  news?: 'before' | 'after';
};

type Member = { name: string; food_preferences: string; phone_is_visible_on_profile: boolean };
type Fyi = { id: number; title: string; location: string; is_draft: boolean; recurrence_info: unknown };
type Entry = { description: string };
type Community = { id: number; name: string; profile?: { links: Entry[]; files: Entry[] } };
/**
 * The end may be absent or null; its reader turns both into null, because toEqual tells undefined
 * and null apart.
 */
type Tool = { description: string; slot_end_time?: string | null };
type Me = { pets: string; family_members: Member[]; directories: Community[] };

/**
 * Asks the backend without the page, so it also works while the page's requests are cut off.
 */
const householdOf = (family: Family) => family.call<Me>('GET', 'corvane_auth/user/me');
const memberOf = async (family: Family, name: string) =>
  (await householdOf(family)).family_members.find(member => member.name === name);

const editMember = async (page: Page, name: string) => {
  await showProfile(page);
  await selectMember(page, name);
  await button(page, 'Edit').click();
};

const phoneVisible = (page: Page) => card(page, 'Phone').getByRole('switch', { name: 'Visible on profile' });
const weeklyEmail = (page: Page) => page.getByRole('switch', { name: 'Weekly email' });
const preferences = 'Food preferences and restrictions';

/**
 * Gives everything that an Edit needs but its path, which differs between links and files.
 */
const descriptionIn = (kind: 'links' | 'files', description: string, other: string) => ({
  family: marchetti,
  open: async (page: Page) => {
    await chooseCommunity(page, 'Maplewood Elementary', 'Sunflowers');
    await page.getByRole('button', { name: /School Profile$/ }).click();
    await page.getByRole('tab', { name: kind === 'links' ? 'Links' : 'Files', exact: true }).click();
    await button(page, `Edit ${description}`).click();
  },
  change: (page: Page) => field(page, 'Description').fill(other),
  changeBack: (page: Page) => field(page, 'Description').fill(description),
  save: 'Save',
  // Lists the descriptions of all her communities in order, so a change to a wrong entry shows
  // too. A community without a profile adds nothing.
  held: async (family: Family) =>
    (await householdOf(family)).directories.flatMap(({ profile }) =>
      (profile?.[kind] ?? []).map(entry => entry.description),
    ),
});

/**
 * Reads one detail of every get-together in the answer and not just of the one edited, so a save
 * that hits another one is noticed.
 */
const detailIn = (getTogether: string, read: (tool: Tool) => unknown) => ({
  family: marchetti,
  path: /availabilitys\/\d+$/,
  open: async (page: Page) => {
    await openFeed(page);
    await openCard(page, getTogether);
    await button(page, 'Edit details').click();
  },
  held: async (family: Family) => {
    const { data } = await family.call<{ data: Tool[] }>('GET', 'corvane/availabilitys');
    return data.map(read);
  },
});

const edits: Record<string, Edit> = {
  'who sees a number': {
    family: marchetti,
    path: /family_members\/\d+$/,
    open: page => editMember(page, 'Davide'),
    change: page => phoneVisible(page).click(),
    // A switch has no value to fill in: a second click takes the first one back.
    changeBack: page => phoneVisible(page).click(),
    save: 'Save',
    held: async family => (await memberOf(family, 'Davide'))?.phone_is_visible_on_profile,
    news: 'after',
  },
  "a child's food preferences": {
    family: marchetti,
    path: /family_members\/\d+$/,
    open: page => editMember(page, 'Sofia'),
    change: page => field(page, preferences).fill('Only pasta'),
    changeBack: page => field(page, preferences).fill('Plain pasta, any fruit'),
    save: 'Save',
    held: async family => (await memberOf(family, 'Sofia'))?.food_preferences,
  },
  "a family's pets": {
    family: marchetti,
    path: /user\/me$/,
    open: async page => {
      await showProfile(page);
      await button(page, 'Edit').click();
    },
    change: page => field(page, 'Pets').fill('A tortoise'),
    changeBack: page => field(page, 'Pets').fill('Two rabbits, Basil and Pepe'),
    save: 'Save',
    held: async family => (await householdOf(family)).pets,
  },
  "an FYI's place": {
    family: marchetti,
    path: /community_fyis\/\d+$/,
    open: async page => {
      await openFeed(page);
      await row(page, 'Picture day').getByRole('button').first().click();
      await button(page, 'Edit FYI').click();
    },
    change: page => field(page, 'Location (optional)').fill('Gym hall'),
    changeBack: page => field(page, 'Location (optional)').fill(''),
    save: 'Save',
    held: async family => {
      const { data } = await family.call<{ data: Fyi[] }>('GET', 'corvane/community_fyis');
      // A draft of the same title must not be mistaken for the FYI itself.
      return data.find(({ title, is_draft: isDraft }) => title === 'Picture day' && !isDraft)?.location;
    },
  },
  "a get-together's title": {
    ...detailIn('Splash pad morning', ({ description }) => description),
    change: page => field(page, 'Title').fill('Splash pad evening'),
    changeBack: page => field(page, 'Title').fill('Splash pad morning'),
    save: 'Update',
  },
  "a get-together's first end": {
    ...detailIn('Planting day', ({ slot_end_time: end }) => end ?? null),
    change: async page => {
      await button(page, 'End time').click();
      await pickTime(page, '5:00 PM');
    },
    // The get-together has no end at first, so clearing the field is the way back.
    changeBack: page => button(page, 'Clear end time').click(),
    save: 'Update without confirming time',
    news: 'before',
  },
  'the name of a class': {
    family: haddad,
    path: /directories\/\d+$/,
    open: async page => {
      await showDirectory(page);
      await button(page, 'Community settings').click();
      await button(page, 'Settings of Room 12').click();
    },
    change: page => field(page, 'Name').fill('Room 99'),
    changeBack: page => field(page, 'Name').fill('Room 12'),
    save: 'Update',
    held: async family => (await householdOf(family)).directories.map(({ name }) => name),
  },
  "a link of a school's profile": {
    ...descriptionIn('links', 'Lunch menu', 'Lunch dinner'),
    path: /edit_link$/,
  },
  "a file of a school's profile": {
    ...descriptionIn('files', 'Field trip permission slip', 'Field trip slip'),
    path: /edit_file$/,
  },
  'a notification preference': {
    family: marchetti,
    path: /user_flags\/\d+$/,
    open: async page => {
      await showProfile(page);
      await setting(page, 'Notification preferences');
    },
    change: page => weeklyEmail(page).click(),
    changeBack: page => weeklyEmail(page).click(),
    save: 'Save',
    held: async family => {
      const { notifications_control_weekly_email_enabled: isOn } = await family.call<Record<string, unknown>>(
        'GET',
        `corvane_auth/user_flags/${family.id}`,
      );
      return isOn;
    },
  },
};

for (const [what, edit] of Object.entries(edits)) {
  test(`${what}, changed back after a lost answer, is as it was`, async ({
    page,
    signedIn,
    backend,
    expectReports,
  }) => {
    expectReports(/Network Error/);
    await backend.dev('flags', {
      phone: e164(edit.family),
      directory_chat_onboarding_num_shown: 99,
      community_fyi_faq_num_shown: 99,
    });
    const family = await signedIn(page, edit.family);
    const before = await edit.held(family);
    await edit.open(page);
    await edit.change(page);
    let isSent = false;
    let isChangedBack = false;
    await page.route('**/v4/**', async route => {
      const request = route.request();
      // Only the first save is cut off: once isChangedBack is true this branch no longer applies,
      // and a GET to the same path, such as that of user/me, is not taken for a save.
      if (!isChangedBack && request.method() !== 'GET' && edit.path.test(new URL(request.url()).pathname)) {
        // Set before the fetch, so that a refresh sent while the save is under way already has to
        // wait.
        isSent = true;
        await route.fetch();
        await route.abort();
      }
      // From then on her phone hears of nothing.
      else if (!isSent) await route.fallback();
    });
    const save = button(page, edit.save).filter({ visible: true }).last();
    await save.click();
    await expect(page.getByRole('alert')).toBeVisible();
    // Proves that the first save did arrive; otherwise the comparison at the end would hold
    // without any second save.
    expect(await edit.held(family)).not.toEqual(before);

    const hearNews = async () => {
      // Listening starts before anything is let go, so the answer cannot be missed. The route has
      // to be gone before the app returns, or its refresh would get no answer.
      const refreshed = page.waitForResponse(/refresh|user\/me/);
      await page.unroute('**/v4/**');
      await page.evaluate(() => tandrelStandIns.changeAppState('background'));
      await page.evaluate(() => tandrelStandIns.changeAppState('active'));
      await refreshed;
    };
    if (edit.news === 'before') await hearNews();
    await edit.changeBack(page);
    // Without this, the route would abort the second save as well, where no news has removed it.
    isChangedBack = true;
    // Here the form already shows the old value when the refresh brings the changed one, which
    // must not undo what she has entered.
    if (edit.news === 'after') await hearNews();
    await save.click();
    // Lets those through that have waited, too.
    await page.unroute('**/v4/**');
    // The button goes with the form, so the second save is over before the backend is asked.
    await expect(save).toHaveCount(0);
    expect(await edit.held(family)).toEqual(before);
  });
}

test('a series, changed at all its dates without an answer and then at none, is as it was', async ({
  page,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/Network Error/);
  await backend.dev('flags', { phone: e164(marchetti), community_fyi_faq_num_shown: 99 });
  const family = await signedIn(page, marchetti);
  const { directories } = await householdOf(family);
  const day = (daysAhead: number, format: string) => dayjs().add(daysAhead, 'day').format(format);
  // A daily rule includes its UNTIL date, so this makes three dates: three, four and five days
  // from today.
  await family.call('POST', 'corvane/community_fyis', {
    title: 'Soccer practice',
    directory: directories.find(({ name }) => name === 'Sunflowers')?.id,
    start_date: day(3, 'YYYY-MM-DD'),
    recurrence_str: `DTSTART:${day(3, 'YYYYMMDD')}T000000Z\nRRULE:FREQ=DAILY;INTERVAL=1;UNTIL=${day(5, 'YYYYMMDD')}T000000Z`,
  });
  const heldDates = async () => {
    const { data } = await family.call<{ data: Fyi[] }>('GET', 'corvane/community_fyis');
    return data.filter(fyi => fyi.recurrence_info).map(({ id, title }) => ({ id, title }));
  };
  const last = (await heldDates()).at(-1);
  // Gives one date a title of its own. The list read next thus holds Soccer practice twice and NO
  // soccer today once.
  await family.call('PATCH', `corvane/community_fyis/${last?.id}`, { title: 'NO soccer today' });
  const before = await heldDates();

  await openFeed(page);
  await row(page, 'Soccer practice').first().getByRole('button').first().click();
  await button(page, 'Edit FYI').click();
  await field(page, 'Title').fill('Football');
  // Only PATCH requests reach the backend, and no request gets an answer. The others fail at once
  // instead of waiting, so the app cannot learn of the new titles from a refresh.
  await page.route('**/v4/**', async route => {
    if (route.request().method() === 'PATCH') await route.fetch();
    await route.abort();
  });
  await button(page, 'Save').click();
  await button(page, 'Yes').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The answer Yes has renamed all three dates, the one with its own title included.
  expect(await heldDates()).toEqual(before.map(({ id }) => ({ id, title: 'Football' })));

  await page.unroute('**/v4/**');
  await field(page, 'Title').fill('Soccer practice');
  await button(page, 'Save').click();
  // She now answers for one date only, but the lost save changed three. The backend must end with
  // Soccer practice twice and NO soccer today once, so the dates that this answer does not name
  // have to be restored too.
  await button(page, 'No, just this instance').click();
  await expect(button(page, 'Save')).toHaveCount(0);
  expect(await heldDates()).toEqual(before);
});
