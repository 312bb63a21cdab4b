import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { marchetti, osei } from './families';
import { enterNumber, expect, home, openPhoneScreen, test, type Backend, type Family } from './fixtures';
import { button, field, pressAgain, shown } from './locators';
import { photo } from './media';
import {
  addRow,
  beginSetUp,
  childMonth,
  childName,
  choosePhoto,
  createAccount,
  feedbackOf,
  giveEmail,
  inviteLink,
  inviteLinkTo,
  markAsOnboarded,
  next,
  option,
  passNameAndPhoto,
} from './setUpSteps';

type Member = {
  name: string;
  type: string;
  photo_url?: string;
  date_of_birth?: string;
  directories: number[];
};
type Community = { id: number; name: string };
type Household = { family_name: string; family_members: Member[]; directories: Community[] };

const recordOf = (family: Family) => family.call<Household>('GET', 'corvane_auth/user/me');

const attributionEvents = (page: Page) => page.evaluate(() => tandrelStandIns.attributionEvents);

/** Keeps a request from the backend until the function that it gives is called. */
const hold = async (page: Page, path: string) => {
  let answer = () => {};
  const answered = new Promise<void>(resolve => (answer = resolve));
  await page.route(path, route => answered.then(() => route.continue()));

  return answer;
};

/** The spinner does not stop a keyboard, and a button ignores presses for one second only. */
const pressAgainByKeyboard = async (page: Page, name: string) => {
  await page.clock.fastForward(1100);
  await button(page, name).press('Enter');
};

const reachChildStep = async (page: Page) => {
  await beginSetUp(page, '(200) 300-0010');
  await button(page, "Let's go").click();
  await giveEmail(page, 'mila@example.com');
  await passNameAndPhoto(page);
  await expect(shown(page, 'Add your child who is a member of Sunflowers.')).toBeVisible();
};

const addFamilyPhoto = async (page: Page, backend: Backend, { token, call }: Family) => {
  const { name, mimeType, buffer } = await photo(page);
  const answer = await fetch(`${backend.url}/v4/corvane/file_upload?upload_to=profile`, {
    method: 'POST',
    headers: {
      Authorization: `Token ${token}`,
      'Content-Disposition': `attachment; filename=${name}`,
      'Content-Type': mimeType,
    },
    body: new Uint8Array(buffer),
  });
  await call('PATCH', 'corvane_auth/user/me', { profile_photo_filename: await answer.json() });
};

const describeChild = async (page: Page) => {
  await choosePhoto(page, /Add child's/);
  await childName(page).fill(' Radka ');
  await childMonth(page).fill('032020');
  await expect(page.getByRole('button', { name: /Add child's/ })).toBeHidden();
};

test('an invited parent sets up the household, and its other adult signs in to it', async ({
  page,
  backend,
  newPhone,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 400 \(patch .*family_members/);
  const neighbour = await newPhone();
  await signedIn(neighbour, osei);

  await reachChildStep(page);
  await expect(button(page, 'Next')).toBeDisabled();
  await describeChild(page);
  await next(page);

  await expect(field(page, 'First name of child 1')).toHaveValue('Radka');
  await addRow(page, 'child', 'Ilian');
  await choosePhoto(page, 'Add photo of Ilian');
  await expect(button(page, 'Change photo of Ilian')).toBeVisible();
  await addRow(page, 'adult', 'Stefan');
  await next(page);

  await expect(option(page, 'Mila')).toBeChecked();
  await expect(option(page, 'Mila')).toBeDisabled();
  await option(page, 'Stefan').click();
  await next(page);

  await field(page, "Stefan's number").fill('2003000002');
  await next(page);
  const conflict = page.getByText('This number is already associated with a family account.');
  await expect(conflict).toBeInViewport();
  await field(page, "Stefan's number").fill('2003990049');
  for (const key of [...Array<string>(5).fill('ArrowLeft'), 'Backspace', 'Backspace', '0', '0']) {
    await page.keyboard.press(key);
  }
  await next(page);

  await expect(button(page, 'Finish')).toBeDisabled();
  await expect(conflict).not.toBeInViewport();
  await option(page, 'something else').click();
  await option(page, 'Researcher').click();
  await button(page, 'Finish').click();
  await expect(neighbour.getByRole('alert')).toContainText('just joined Tandrel');
  await expect(home(page)).toBeVisible();
  expect(await attributionEvents(page)).toContainEqual({
    event: 'registration-completed',
    data: { is_staff: 'false' },
  });
  await page.reload();
  await expect(home(page)).toBeVisible();

  expect(await feedbackOf(backend)).toMatchObject([
    { type: 8, feedback: expect.stringMatching(/^I’m something else!;Researcher: I figure out/) },
  ]);
  const record = await recordOf(await signedIn(await newPhone(), '(200) 300-0049'));
  const sunflowers = record.directories.find(({ name }) => name === 'Sunflowers');
  expect(record).toMatchObject({
    family_name: 'Dimitrova',
    profile_photo_url: expect.any(String),
    family_members: [
      { name: 'Mila', profile_email: { email: 'mila@example.com', is_visible_on_profile: false } },
      { name: 'Radka', date_of_birth: '2020-03-01', directories: [sunflowers?.id] },
      { name: 'Ilian', type: 'C', photo_url: expect.any(String), directories: [] },
      { name: 'Stefan', matches_access_token: true, phone_is_visible_on_profile: false },
    ],
  });
  expect(await backend.dev('requests?path=/corvane/file_upload')).toHaveLength(3);
});

test.describe('an imported family', () => {
  const reachAdditionalNumber = async (page: Page) => {
    await beginSetUp(page, '(200) 300-0041');
    await button(page, "Let's go").click();
    await expect(field(page, 'Email')).toHaveValue('judit.varga@example.com');
    await next(page);
    await expect(shown(page, 'Your PTA provided an additional phone number')).toBeVisible();
  };

  const expectFeedback = async (backend: Backend, type: number) =>
    expect
      .poll(() => feedbackOf(backend))
      .toMatchObject([{ type, feedback: 'data: Peter, +1 200 300 0042' }]);

  test('separates into two households', async ({ page, backend, newPhone }) => {
    await reachAdditionalNumber(page);
    await button(page, 'The additional phone number is wrong').click();
    await button(page, 'Set up separate accounts').click();
    const answer = await hold(page, '**/separate_households');
    const confirm = button(page, 'Confirm (separate accounts)');
    await confirm.click();
    // The dialog holds the focus until it has faded away.
    await expect(confirm).toHaveCount(0);
    await pressAgainByKeyboard(page, 'Set up separate accounts');
    await pressAgainByKeyboard(page, 'Confirm (separate accounts)');
    await expect(confirm).toHaveCount(0);
    await pressAgainByKeyboard(page, 'Set up separate accounts');
    answer();
    await expect(shown(page, 'less than 2 minutes')).toBeVisible();
    await expect(confirm).toHaveCount(0);
    await expect(page.getByRole('switch')).toHaveCount(0);
    await button(page, 'Back').click();
    await expect(field(page, 'Email')).toBeVisible();
    await expectFeedback(backend, 5);

    await beginSetUp(await newPhone(), '(200) 300-0042');
    expect((await recordOf(await backend.family('(200) 300-0042'))).family_members).toMatchObject([
      { name: 'Peter' },
    ]);

    await next(page);
    await passNameAndPhoto(page);
    await expect(childName(page)).toHaveValue('Bence');
  });

  test('disconnects a wrong number', async ({ page, backend, newPhone, expectReports }) => {
    expectReports(/verify_phone/);
    await reachAdditionalNumber(page);
    await button(page, 'The additional phone number is wrong').click();
    const answer = await hold(page, '**/family_members/*');
    await button(page, 'Disconnect number').click();
    await pressAgainByKeyboard(page, 'Disconnect number');
    answer();
    await expect(shown(page, '+1 200 300 0042 has been removed')).toBeVisible();
    await button(page, 'Got it').click();
    await expect(page.getByText('has been removed')).toHaveCount(0);
    await expect(shown(page, 'less than 2 minutes')).toBeVisible();

    // The system's back leads to choices that have nobody left to act on.
    await page.keyboard.press('Escape');
    await button(page, 'Set up separate accounts').click();
    await expect(shown(page, 'less than 2 minutes')).toBeVisible();
    await expectFeedback(backend, 4);

    const stranger = await newPhone();
    await openPhoneScreen(stranger);
    await enterNumber(stranger, '(200) 300-0042');
    await expect(stranger.getByText('to get an invite')).toBeVisible();
  });

  test('separates by the toggle, once', async ({ page, backend }) => {
    await reachAdditionalNumber(page);
    await button(page, 'Looks good!').click();
    await page.getByRole('switch').click();
    await next(page);
    await button(page, 'Confirm (separate accounts)').click();
    await expect(field(page, 'Family profile name')).toHaveValue('Varga');

    await button(page, 'Back').click();
    await expect(shown(page, 'less than 2 minutes')).toBeVisible();
    await next(page);
    await expect(field(page, 'Family profile name')).toBeVisible();
    await expectFeedback(backend, 5);
  });
});

test.describe('an unknown number', () => {
  const inviteToSunflowers = async (backend: Backend) =>
    inviteLinkTo(await backend.family(marchetti), 'Sunflowers');

  test('is told where to look for its invite', async ({ page, backend }) => {
    await createAccount(page, '(200) 300-0077');
    const answer = await hold(page, '**/corvane/feedback');
    await button(page, 'Join existing community').click();
    // Past the second in which a button ignores presses anyway.
    await page.clock.fastForward(1100);
    await button(page, 'Join existing community').click();
    answer();

    await expect(shown(page, 'Check your email or text for an invite')).toBeVisible();
    expect(await feedbackOf(backend)).toMatchObject([{ type: 9, feedback: 'Unable to join community' }]);
  });

  test('is refused with a dead link, and joins with a good one', async ({ page, backend, expectReports }) => {
    expectReports(/status code 403/, /status code 429/);
    await createAccount(page, '(200) 300-0077', inviteLink('<b>Tulips</b>', 'gone'));
    await expect(shown(page, 'invited to join <b>Tulips</b> (Maplewood Elementary)')).toBeVisible();
    await button(page, 'Accept community invite').click();
    await expect(page.getByRole('alert')).toContainText('This invite link no longer works.');

    await button(page, 'Create a new community').click();
    await giveEmail(page, 'new@example.com');
    await expect(shown(page, 'What kind of community is it?')).toBeVisible();
    await button(page, 'Back').last().click();
    await expect(field(page, 'Email')).toBeVisible();
    await page.evaluate(link => tandrelStandIns.openReferral(link), await inviteToSunflowers(backend));
    await expect(shown(page, 'invited to join Sunflowers')).toBeVisible();
    await backend.dev('faults', { path: '/corvane/refresh', status: 429 });
    await button(page, 'Accept community invite').click();
    await expect(shown(page, 'This is your first community')).toBeVisible();
    await expect(shown(page, 'Sunflowers (Maplewood Elementary)')).toBeVisible();
  });

  test('goes on when it returns after a friend has added it', async ({ page, backend }) => {
    await createAccount(page, '(200) 300-0077');
    const { id, phone } = await backend.family('(200) 300-0077');
    const friend = await backend.family(marchetti);
    await friend.call('POST', 'corvane_auth/user/registered_users', { phones: [phone] });
    const { directory_id: directory } = await inviteLinkTo(friend, 'Sunflowers');
    await friend.call('POST', 'corvane_auth/user/add_existing_user_to_directory', { user: id, directory });
    await page.evaluate(() => tandrelStandIns.changeAppState('background'));
    await page.evaluate(() => tandrelStandIns.changeAppState('active'));

    await expect(shown(page, 'Sunflowers (Maplewood Elementary)')).toBeVisible();
  });

  test('that has onboarded goes from its invite straight to the tabs', async ({ page, backend }) => {
    await createAccount(page, '(200) 300-0077', await inviteToSunflowers(backend));
    await markAsOnboarded(page, backend, '(200) 300-0077');
    await button(page, 'Accept community invite').click();

    await expect(home(page)).toBeVisible();
  });
});

test('failures lose nothing that was typed, picked or ticked', async ({ page, backend, expectReports }) => {
  expectReports(/status code 429/);
  const fail = (path: string) => backend.dev('faults', { path, status: 429, times: 99 });
  const recover = async () => {
    await page.getByRole('alert').getByText('We bumbled that one').waitFor();
    await backend.dev('faults', undefined, 'DELETE');
  };
  await reachChildStep(page);

  await fail('/corvane/file_upload');
  await describeChild(page);
  await button(page, 'Back').click();
  await expect(childName(page)).toHaveCount(0);
  await next(page);
  await expect(childName(page)).toHaveValue(' Radka ');
  await next(page);
  await recover();
  await expect(button(page, 'Change profile photo')).toBeVisible();
  await expect(childMonth(page)).toHaveValue('03/2020');
  await next(page);
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await page.keyboard.press('Escape');

  await expect(field(page, 'First name of child 1')).toHaveValue('Radka');
  await button(page, 'Back').click();
  await childName(page).fill('Rada');
  await next(page);
  await expect(field(page, 'First name of child 1')).toHaveValue('Rada');
  await next(page);

  await option(page, 'Planner').click();
  await fail('/corvane/refresh');
  await button(page, 'Finish').click();
  await recover();
  await expect(option(page, 'Planner')).toBeChecked();
  await button(page, 'Finish').click();
  await expect(home(page)).toBeVisible();

  expect(await backend.dev('requests?method=PATCH&path=/corvane_auth/user_flags/*')).toHaveLength(1);
  expect((await recordOf(await backend.family('(200) 300-0010'))).family_members).toMatchObject([
    { name: 'Mila' },
    { name: 'Rada', photo_url: expect.any(String) },
  ]);
});

test('two parents who set up their household at the same time have one photo, and each child once', async ({
  page,
  backend,
}) => {
  await beginSetUp(page, '(200) 300-0010');
  const partner = await backend.family('(200) 300-0010');
  await button(page, "Let's go").click();
  await giveEmail(page, 'mila@example.com');
  await expect(shown(page, 'less than 2 minutes')).toBeVisible();
  await partner.call('PATCH', 'corvane_auth/user/me', { family_name: 'Dimitrova & Kids' });
  await next(page);
  await expect(field(page, 'Family profile name')).toHaveValue('Dimitrova & Kids');
  await addFamilyPhoto(page, backend, partner);
  await next(page);
  await expect(page.getByRole('button', { name: /Add a family/ })).toBeHidden();
  await next(page);
  await describeChild(page);
  const add = (name: string) => partner.call('POST', 'corvane/family_members', { type: 'C', name });

  await add('Ilian');
  await button(page, 'Back').click();
  await expect(childName(page)).toHaveCount(0);
  const isKnown = page.waitForResponse(/user\/me/);
  await next(page);
  await isKnown;
  await expect(childName(page)).toHaveValue(' Radka ');
  await next(page);

  await expect(field(page, 'First name of child 2')).toHaveValue('Radka');
  await addRow(page, 'child', 'Stela');
  await choosePhoto(page, 'Add photo of Stela');
  await add('Stela');
  await next(page);
  await expect(button(page, 'Finish')).toBeVisible();

  expect((await recordOf(partner)).family_members).toMatchObject([
    { name: 'Mila' },
    { name: 'Ilian' },
    { name: 'Radka' },
    { name: 'Stela', photo_url: expect.any(String) },
  ]);
});

test('a parent who corrects an address or a name is not moved on when the first one is saved', async ({
  page,
  backend,
  expectReports,
}) => {
  expectReports(/Network Error/);
  await beginSetUp(page, '(200) 300-0010');
  await button(page, "Let's go").click();
  let save = () => {};
  const isDue = new Promise<void>(resolve => (save = resolve));
  await page.route('**/family_members/*', route => isDue.then(() => route.continue()), { times: 1 });
  const saved = page.waitForResponse(/family_members/);
  await giveEmail(page, 'mlia@example.com');
  await button(page, 'Back').click();
  await pressAgain(button(page, "Let's go"), field(page, 'Email'));
  await expect(field(page, 'Email')).toHaveValue('mlia@example.com');
  save();
  await saved;

  await giveEmail(page, 'mila@example.com');
  await expect(shown(page, 'less than 2 minutes')).toBeVisible();

  // Another one is saved without an answer, and she changes it back.
  await button(page, 'Back').click();
  await page.route('**/family_members/*', async route => {
    await route.fetch();
    await route.abort();
  });
  await giveEmail(page, 'work@example.com');
  await expect(page.getByRole('alert')).toBeVisible();
  await page.unroute('**/family_members/*');
  await giveEmail(page, 'mila@example.com');
  await expect(shown(page, 'less than 2 minutes')).toBeVisible();

  // The name is being saved when she sees what is wrong with it.
  await next(page);
  const name = field(page, 'Family profile name');
  await expect(name).toHaveValue('Dimitrova');
  const answer = await hold(page, '**/user/me');
  await name.fill('Dimitrva');
  await next(page);
  await name.fill('Dimitrov ');
  answer();
  await expect(button(page, 'Next')).toBeEnabled();
  await next(page);
  await expect(page.getByRole('button', { name: /Add a family/ })).toBeVisible();
  const partner = await backend.family('(200) 300-0010');
  expect(await recordOf(partner)).toMatchObject({
    family_name: 'Dimitrov',
    family_members: [{ profile_email: { email: 'mila@example.com' } }],
  });

  await partner.call('PATCH', 'corvane_auth/user/me', { family_name: 'Dimitrovi' });
  await button(page, 'Back').click();
  await expect(name).toHaveValue('Dimitrovi');
});

test('a staff member is asked for no child, and welcomed as a Quillet buddy', async ({ page }) => {
  await beginSetUp(page, '(200) 300-0043');
  await expect(page.getByText('Maplewood Elementary', { exact: true })).toBeVisible();
  await expect(page.getByText('Staff')).toHaveCount(0);
  await button(page, "Let's go").click();
  await field(page, 'Email').fill('june@example');
  await expect(shown(page, 'Not a valid email address')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await giveEmail(page, 'june@example.com');
  await passNameAndPhoto(page);

  await option(page, 'Pindle').click();
  await next(page);
  await expect(shown(page, 'turn your Maplewood Elementary emails into')).toBeVisible();
  await button(page, 'Finish').click();

  await expect(home(page)).toBeVisible();
  expect(await attributionEvents(page)).toContainEqual({
    event: 'registration-completed',
    data: { is_staff: 'true' },
  });
});
