import type { Page } from '@playwright/test';

import { post, send } from './chatSteps';
import { searchField, showDirectory } from './directory';
import { lindholm, marchetti, osei } from './families';
import { e164, expect, home, hurryTo, test } from './fixtures';
import { button, field, heading } from './locators';
import { card, choosePhoto, selectMember, setting, showProfile, spinnerGone } from './profileSteps';

const tile = (page: Page, family: string) => page.getByRole('button', { name: new RegExp(`^${family}\\b`) });

const openFamily = async (page: Page, family: string) => {
  await showDirectory(page);
  await searchField(page).fill(family);
  await searchField(page).blur();
  await tile(page, family).click();
  await expect(heading(page, `About ${family}`)).toBeVisible();
};

/** The finger's way to a tile. */
const stripTile = (page: Page, name: string) => page.getByTestId('family-strip').getByLabel(name);

/** One tile to the left. The events carry their own times, or a busy machine would make a slow drag of them. */
const swipeStrip = async (page: Page) => {
  // Waits until the tab has slid in.
  await stripTile(page, 'Marchetti').hover();
  const { y } = (await page.getByTestId('family-strip').boundingBox())!;
  const browser = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  const types = ['mousePressed', ...Array<'mouseMoved'>(6).fill('mouseMoved'), 'mouseReleased'] as const;
  for (const [step, type] of types.entries()) {
    await browser.send('Input.dispatchMouseEvent', {
      type,
      x: 220 - Math.min(step, 6) * 10,
      y: y + 40,
      button: 'left',
      buttons: type === 'mouseReleased' ? 0 : 1,
      clickCount: 1,
      timestamp: start + Math.min(step, 6) * 0.01,
    });
  }
};

const expectWelcome = async (page: Page) => {
  await expect(home(page)).toHaveCount(0);
  await hurryTo(page, page.getByRole('button', { name: /sign in/i }));
};

const failure = /We bumbled that one/;

test('a family edits its profile, loses nothing to a failed save, and another sees the change', async ({
  page,
  backend,
  signedIn,
  newPhone,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const other = await newPhone();
  await signedIn(other, osei);
  await openFamily(other, 'Marchetti');
  await expect(card(other, 'Contact info')).toContainText('elena.marchetti@example.com');
  await expect(card(other, 'Contact info')).not.toContainText('davide.marchetti');
  await expect(button(other, 'Edit')).toHaveCount(0);

  await signedIn(page, marchetti);
  await showProfile(page);
  await button(page, 'Edit').click();
  const turnLocation = async (from: string, to: string) => {
    await button(page, `Kind of location, ${from}`).click();
    await page.getByRole('menuitem', { name: to }).click();
  };
  const option = (name: string) => page.getByRole('checkbox', { name });
  await option('No symptoms, please').click();
  await option('Ok with...').click();
  await expect(option('Runny nose')).toBeChecked();
  const noPets = page.getByRole('switch', { name: 'No pets' });
  await noPets.click();
  await expect(field(page, 'Pets')).toHaveCount(0);
  await noPets.click();
  await expect(field(page, 'Pets')).toHaveValue('Two rabbits, Basil and Pepe');
  await expect(button(page, 'Save')).toBeDisabled();
  await turnLocation('Approximate', 'Exact');
  await field(page, 'Pets').fill('A tortoise called Turbo');
  await field(page, 'Street Address').fill(' 7 Elm Row ');
  await field(page, 'City').fill('Portland');
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Zip').fill('97201');
  await turnLocation('Exact', 'Exact');
  await turnLocation('Exact', 'Approximate');
  await expect(field(page, 'Approximate location')).toHaveValue('Near the library on Maple Street');
  await turnLocation('Approximate', 'Exact');

  await backend.dev('faults', { method: 'PATCH', path: '/corvane_auth/user/me', status: 400 });
  await button(page, 'Save').click();
  await expect(page.getByText(failure)).toBeVisible();
  await expect(field(page, 'Pets')).toHaveValue('A tortoise called Turbo');
  await expect(field(page, 'City')).toHaveValue('Portland');
  await button(page, 'Save').click();

  await expect(heading(page, 'About our family')).toBeVisible();
  expect((await backend.bodiesSent('PATCH', '/corvane_auth/user/me'))[0]).toEqual({
    pets: 'A tortoise called Turbo',
    no_pets: false,
    home_address: { street_address: '7 Elm Row', city: 'Portland', zip: '97201' },
  });
  await expect(other.getByText('A tortoise called Turbo')).toBeVisible();
  await expect(other.getByText('7 Elm Row Portland, OR 97201')).toBeVisible();
});

test('a child is added with its communities, and deleted again', async ({ page, signedIn }) => {
  await signedIn(page, marchetti);
  await showProfile(page);
  await swipeStrip(page);
  await expect(heading(page, 'About Luca')).toBeVisible();
  await stripTile(page, 'Sofia').click();
  await expect(heading(page, 'About Sofia')).toBeVisible();
  await expect(heading(page, 'Contact info')).toHaveCount(0);

  await stripTile(page, 'Add a family member').click();
  await button(page, 'Add a child').click();
  await field(page, 'First name (required)').fill('Bruno ');
  await field(page, 'Month & year of birth (required)').pressSequentially('032021');
  await page.getByRole('checkbox', { name: 'Sunflowers' }).click();
  await page.getByRole('checkbox', { name: 'Room 9' }).click();
  await field(page, 'Food allergies and intolerances').fill('Sesame (severe)');
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByRole('button', { name: /profile photo/ }).click();
  await choosePhoto(page);
  await button(page, 'Save').click();

  await selectMember(page, 'Bruno');
  await expect(card(page, 'Communities')).toContainText(
    'Bruno belongs to:Room 9 (Maplewood Elementary)Sunflowers (Maplewood Elementary)',
  );
  await expect(page.getByText('Sesame (severe)')).toBeVisible();

  await button(page, 'Edit').click();
  await expect(field(page, 'Month & year of birth (required)')).toHaveValue('03/2021');
  await button(page, 'Delete child member').click();
  await button(page, 'Yes').click();
  await expect(heading(page, 'About our family')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Bruno' })).toHaveCount(0);
});

test('an adult is added once despite a refused role, verifies the address, and has access until it ends', async ({
  page,
  backend,
  signedIn,
  newPhone,
  expectReports,
}) => {
  expectReports(/status code 400/, /status code 403/);
  const number = '(200) 300-0048';
  await signedIn(page, marchetti);
  await showProfile(page);
  await button(page, 'Add a family member').press('Enter');
  await button(page, 'Add a parent or caregiver').click();
  await page.getByRole('button', { name: /profile photo/ }).click();
  await choosePhoto(page);
  await field(page, 'First name (required)').fill('Rosa');
  await field(page, 'Phone').fill(number);
  await field(page, 'Email address').fill('rosa@example.com');
  await card(page, 'Parent Leader').getByRole('checkbox', { name: 'Sunflowers' }).click();

  await backend.dev('faults', { path: '/corvane/family_members/*/add_directory_role', status: 400 });
  await button(page, 'Save').click();
  await expect(page.getByText("Couldn't save change.")).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('A verification email has been sent.')).toBeVisible();
  await expect(page.getByText('You just gave Rosa access')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Rosa, Adult' })).toHaveCount(1);
  await selectMember(page, 'Rosa');
  await expect(card(page, 'Parent Leader')).toContainText(/Rosa is a parent leader.*Sunflowers/);
  expect(await backend.dev(`texts?phone=${encodeURIComponent(e164(number))}`)).toMatchObject([
    { text: expect.stringContaining('https://') },
  ]);

  await button(page, 'Edit').click();
  await expect(button(page, 'Send verification email again')).toBeVisible();
  const [mail] = await backend.dev<{ link_url: string }[]>('mails?to=rosa@example.com');
  await page.evaluate(link => tandrelStandIns.openLink(link), `${backend.url}${mail!.link_url}`);
  await expect(page.getByText('Your email has been verified.')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Verified', exact: true })).toBeVisible();

  const rosa = await newPhone();
  await signedIn(rosa, number);
  await showProfile(rosa);
  await expect(heading(rosa, 'Marchetti')).toBeVisible();

  await page.getByRole('switch', { name: 'Enable family account access' }).click();
  await button(page, 'Save').click();
  await expect(heading(page, 'About Rosa')).toBeVisible();
  await rosa.clock.install();
  await rosa.reload();
  await expectWelcome(rosa);
});

test('a family is pinned, blocked and unblocked', async ({
  page,
  backend,
  signedIn,
  newPhone,
  expectReports,
}) => {
  expectReports(/status code 403/, /status code 400/);
  const sender = await newPhone();
  await signedIn(sender, marchetti);
  await openFamily(sender, 'Osei');
  await button(sender, 'Send DM').click();
  await signedIn(page, osei);
  await openFamily(page, 'Marchetti');

  await setting(page, 'Pin to the top');
  await expect(page.getByText('Successfully pinned this user')).toBeVisible();
  await button(page, 'Settings').click();
  await expect(button(page, 'Unpin from the top')).toBeVisible();
  await button(page, 'Block Marchetti').click();
  await backend.dev('faults', { method: 'GET', path: '/corvane/group_chats', status: 400 });
  await button(page, 'Yes').click();
  await expect(page.getByText('Successfully blocked this user')).toBeVisible();
  await expect(button(page, 'Send DM')).toHaveCount(0);

  await send(sender, 'Are you there?');
  await expect(sender.getByText('You can’t send messages to this family.')).toBeVisible();

  await setting(page, 'Unblock Marchetti');
  await button(page, 'Send DM').click();
  await send(sender, 'And now?');
  await expect(post(page, 'And now?')).toBeVisible();
  await expect(page.getByText('Are you there?')).toHaveCount(0);
});

test('a missing photo is added, a preference is kept, and the account is deleted', async ({
  page,
  backend,
  signedIn,
  newPhone,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const other = await newPhone();
  await signedIn(other, osei);
  await showDirectory(other);
  await searchField(other).fill('Lindholm');
  await expect(tile(other, 'Lindholm')).toBeVisible();

  await page.clock.install();
  await signedIn(page, lindholm);
  await showProfile(page);
  await stripTile(page, 'Mattias').click();
  await backend.dev('faults', { path: '/corvane/file_upload', status: 400 });
  await choosePhoto(page);
  await expect(page.getByText(failure)).toBeVisible();
  await page.getByRole('button', { name: /Add adult's/ }).click();
  await choosePhoto(page, 500);
  await expect
    .poll(() => backend.bodiesSent('PATCH', '/corvane/family_members/*'))
    .toEqual([{ photo_filename: expect.any(String) }]);
  await spinnerGone(page);
  await expect(button(page, 'View photo')).toBeVisible();

  const weeklyEmail = page.getByRole('switch', { name: 'Weekly email' });
  const upcomingEvents = page.getByRole('switch', { name: 'Upcoming events' });
  await setting(page, 'Notification preferences');
  await expect(button(page, 'Save')).toBeDisabled();
  await weeklyEmail.click();
  await upcomingEvents.click();
  await button(page, 'Save').click();
  await expect(weeklyEmail).toHaveCount(0);
  await spinnerGone(page);
  expect(await backend.lastBody('PATCH', '/corvane_auth/user_flags/*')).toEqual({
    notifications_control_weekly_email_enabled: false,
    notifications_control_upcoming_one_day_enabled: false,
    notifications_control_upcoming_seven_day_enabled: false,
  });
  await page.reload();
  await showProfile(page);
  await setting(page, 'Notification preferences');
  await expect(weeklyEmail).not.toBeChecked();
  await expect(upcomingEvents).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'Daily activity' })).toBeChecked();
  await button(page, 'Close').click();

  await setting(page, 'Delete family account');
  await expect(page.getByText('Mattias will lose them, too')).toBeVisible();
  await button(page, 'Delete my data').click();
  await expectWelcome(page);
  await expect(tile(other, 'Lindholm')).toHaveCount(0);
});
