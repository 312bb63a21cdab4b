import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { chooseCommunity, scrollGridToEnd, showDirectory } from './directory';
import { haddad, lindholm, osei } from './families';
import { expect, home, test } from './fixtures';
import { button, heading } from './locators';

// Each step that saves pictures or asks the backend stands behind the spinner for two seconds.
test.slow();

const messages = (page: Page) => page.evaluate(() => tandrelStandIns.messages);
const album = (page: Page) => page.evaluate(() => tandrelStandIns.savedMedia.map(each => each.album));
const numberField = (page: Page) => page.getByRole('textbox', { name: /^Add by/ });
const saveImages = (page: Page) => page.getByRole('switch', { name: 'Save app images to camera roll' });

const pressInviteTile = async (page: Page) => {
  await showDirectory(page);
  await scrollGridToEnd(page);
  await button(page, 'Invite a family').click();
};

test('a parent invites a number, and the class sees the new tile at once', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 500.*add_new_user_to_directory/);
  const other = await newPhone();
  await signedIn(other, osei);
  await chooseCommunity(other, 'All communities', 'Sunflowers');
  await scrollGridToEnd(other);

  await signedIn(page, lindholm);
  await pressInviteTile(page);
  await button(page, 'Invite by phone number').click();
  await button(page, 'Enable contacts').click();
  await expect(page.getByText('Invited', { exact: true })).toBeVisible();
  await expect(button(page, 'Add to group: Nguyen-Walsh')).toBeVisible();
  await expect(button(page, 'Invite Inés Duarte')).toBeVisible();
  await expect(page.getByText('<BLANK NAME>')).toBeVisible();

  await numberField(page).fill('(200) 300-002');
  await expect(page.getByText('Not a valid phone number')).toBeVisible();
  await numberField(page).fill('(200) 300-0020');
  await button(page, 'Invite +1 200-300-0020').click();
  const firstName = page.getByRole('textbox', { name: 'First name' });
  const lastName = page.getByRole('textbox', { name: 'Last name' });
  await firstName.fill('J');
  await lastName.fill('Li');
  await expect(page.getByText('At least 2 characters required')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await firstName.fill('Jo');

  await backend.dev('faults', { path: '/corvane_auth/user/add_new_user_to_directory', status: 500 });
  await button(page, 'Next').click();
  // The way back is closed while the form is being saved.
  await page.keyboard.press('Escape');
  await expect(page.getByText('Oops! We bumbled that one.')).toBeInViewport();
  await expect(firstName).toHaveValue('Jo');
  expect(await messages(page)).toEqual([]);

  await button(page, 'Next').click();
  await expect(page.getByText('Li have been added to the group Sunflowers')).toBeVisible();
  await expect(home(page)).toBeVisible();
  expect(await messages(page)).toEqual([
    { recipient: '+12003000020', text: expect.stringMatching(/🎉\nhttps:\S+\/sunflowers-\d+\n/) },
  ]);
  await expect(button(other, 'Li')).toContainText('Invited by Lindholm');
});

test('a contact stays invited when the text message is cancelled', async ({ page, signedIn }) => {
  await signedIn(page, lindholm);
  await page.evaluate(() => (tandrelStandIns.cancelsMessages = true));
  await pressInviteTile(page);
  await saveImages(page).click();
  await button(page, 'Invite by phone number').click();
  await button(page, 'Enable contacts').click();
  await numberField(page).fill('ines');
  await expect(page.getByText('Dimitrova |')).toHaveCount(0);
  await button(page, 'Invite Inés Duarte').click();
  await expect(page.getByRole('textbox', { name: 'Family name' })).toHaveValue('Inés Duarte');
  await button(page, 'Next').click();

  await expect(page.getByText('Inés Duarte have been added to the group Sunflowers')).toBeVisible();
  await expect(home(page)).toBeVisible();
  expect((await messages(page))[0]?.text).not.toContain('screenshots');
  expect(await album(page)).toEqual([]);
});

test('a parent copies the invite link, and another family joins by it', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 403.*add_existing_user_to_directory/);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signedIn(page, osei);
  await button(page, 'Create').click();
  await page.getByRole('button', { name: 'Invite families' }).click();
  await expect(page.getByRole('button', { name: 'Ladybugs' })).toContainText('Invites disabled');
  await button(page, 'Sunflowers').click();
  await expect(page.getByRole('img', { name: /^Picture of the/ })).toHaveCount(2, { timeout: 20_000 });
  await button(page, 'Invite via link').click();
  await expect(button(page, 'Share link')).toBeInViewport();
  // A screen reader and the keyboard are led into the sheet, and stay there.
  await expect(page.getByRole('dialog', { name: 'Invite via link' }).locator(':focus')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(button(page, 'Share link')).toHaveCount(0);
  await expect(heading(page, 'Invite families')).toBeVisible();
  // A button takes no second press within a second.
  await expect(async () => {
    await button(page, 'Invite via link').click({ timeout: 1000 });
    await expect(button(page, 'Share link')).toBeVisible({ timeout: 3000 });
  }).toPass();

  await page.evaluate(() => (tandrelStandIns.dismissesShares = true));
  await button(page, 'Share link').click();
  await expect.poll(() => page.evaluate(() => tandrelStandIns.shared[0]?.message)).toMatch(/^Hi! Parents in/);
  await page.getByRole('switch', { name: 'Include invite text with link' }).click();
  await button(page, 'Copy link only').click();
  await expect(home(page)).toBeVisible({ timeout: 20_000 });
  await expect.poll(() => page.evaluate(() => tandrelStandIns.copiedTexts)).toHaveLength(1);
  const link = (await page.evaluate(() => tandrelStandIns.copiedTexts[0]))!;
  expect(link).toMatch(/^https:\S+\/sunflowers-\d+$/);
  expect(await album(page)).toEqual(['Tandrel', 'Tandrel']);

  const guest = await newPhone();
  const joins = () =>
    backend.dev<unknown[]>('requests?path=/corvane_auth/user/add_existing_user_to_directory');
  const open = (code: string, name: string) =>
    guest.evaluate(params => tandrelStandIns.openReferral(params), {
      '~referring_link': link,
      directory_code: code,
      directory_id: link.split('-').at(-1),
      directory_name: name,
    });
  const code = link.split('/').at(-1)!;
  await signedIn(guest, haddad);

  await open('wrong', '<b>Sunflowers</b>');
  await expect(guest.getByRole('heading', { name: 'Joining <b>Sunflowers</b>' })).toBeVisible();
  await button(guest, 'Yes').click();
  await expect(guest.getByText('This invite link no longer works.')).toBeInViewport();

  // An iPhone shows no question beside an open sheet.
  await button(guest, 'Create').click();
  await open(code, 'Sunflowers');
  await expect(button(guest, 'No')).toBeVisible();
  await expect(guest.getByRole('dialog', { name: 'Create' })).toHaveCount(0);
  await button(guest, 'No').click();
  await expect(button(guest, 'No')).toHaveCount(0);
  expect(await joins()).toHaveLength(1);

  await open(code, '');
  await expect(guest.getByRole('heading', { name: 'Joining this community' })).toBeVisible();
  await button(guest, 'Yes').click();
  await expect(guest.getByText('You were added to Sunflowers')).toBeInViewport();
  await showDirectory(guest);
  await expect(button(guest, 'Sunflowers')).toBeVisible();
  await expect(button(guest, 'Osei')).toBeVisible();

  await open(code, 'Sunflowers');
  await expect(guest.getByText('You are already a member of Sunflowers')).toBeInViewport({ timeout: 10_000 });
});

test('an invitation by e-mail goes on when the pictures cannot be saved', async ({
  page,
  signedIn,
  expectReports,
}) => {
  expectReports(/No access to the photo album/);
  await signedIn(page, lindholm);
  await page.evaluate(() => (tandrelStandIns.permissions.photoLibrary = 'blocked'));
  await pressInviteTile(page);
  await button(page, 'Invite by email').click();
  await expect(page.getByText('Failed to save screenshots.')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Gmail').click();

  await expect(home(page)).toBeVisible();
  await expect.poll(() => page.evaluate(() => tandrelStandIns.mails[0]?.mail.cc)).toMatch(/^invites\+\d+@/);
  expect(await page.evaluate(() => tandrelStandIns.mails[0]?.mail.body)).not.toContain('screenshots');
});

for (const [number, community] of [
  [lindholm, undefined],
  [osei, 'Sunflowers'],
] as const) {
  test(`a family added from "New Chat" joins those ticked, ${community ? 'after' : 'without'} the picker`, async ({
    page,
    signedIn,
  }) => {
    const ticked = page.getByRole('checkbox', { checked: true });
    const toNumberField = async () => {
      await button(page, 'Invite a family to Tandrel').click();
      if (community) await button(page, community).click();
      await saveImages(page).click();
      await button(page, 'Invite by phone number').click();
      await button(page, 'Not now').click();
      await expect(page.getByText('Invite to Sunflowers and add to group chat')).toBeVisible();
    };

    await signedIn(page, number);
    await page.getByRole('tab', { name: 'Chats' }).click();
    await button(page, 'New Chat').click();
    await page.getByRole('checkbox', { name: 'Abdi' }).click();

    await toNumberField();
    await expect(button(page, 'Not now')).toHaveCount(0);
    await button(page, 'Close').click();
    await expect(ticked).toHaveCount(1);

    await toNumberField();
    await numberField(page).fill('2003000005');
    await button(page, 'Add to group: Haddad').click();
    await expect(page.getByText('Sunflowers and selected as a chat participant')).toBeVisible();
    await expect(page.getByRole('checkbox', { name: 'Abdi' })).toBeChecked();
    await expect(page.getByRole('checkbox', { name: 'Haddad' })).toBeChecked();
  });
}
