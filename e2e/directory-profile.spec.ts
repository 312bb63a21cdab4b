/*
 * Drives the school profile that opens from a tile of the Directory tab: its details, its Links
 * and Files, and the settings gear. The helpers at the top lead there by way of a community, the
 * tile and a tab, and expectListed reads the rows back by their Edit buttons. Failures come from
 * the backend's faults, set ahead of the press that is to meet them. Where a second family
 * matters, it gets a phone of its own on the same backend.
 */
import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { chooseCommunity, showDirectory } from './directory';
import { haddad, marchetti, osei } from './families';
import { expect, test } from './fixtures';
import { button, field } from './locators';

const school = 'Maplewood Elementary';
const profiles = '/corvane/directory_profiles/*';

const tile = (page: Page) => page.getByRole('button', { name: /School Profile$/ });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The same words can also stand in a view that is out of sight. Playwright's assertions refuse
 * several matches, so the hidden ones are dropped.
 */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true });

/**
 * Compares the whole list in order, so a missing, extra or misplaced row fails. evaluateAll takes
 * the rows as they are without waiting, hence the poll around it.
 */
const expectListed = (page: Page, descriptions: string[]) =>
  expect
    .poll(() =>
      page.getByRole('button', { name: /^Edit / }).evaluateAll(all => all.map(pencil => pencil.ariaLabel)),
    )
    .toEqual(descriptions.map(description => `Edit ${description}`));

/**
 * The pill is found by the name it shows now, so the caller must know the current choice. Waiting
 * for the radios to go keeps the next press from landing on the closing list.
 */
const choose = async (page: Page, shown: string, wanted: string) => {
  await button(page, shown).click();
  await page.getByRole('radio', { name: wanted }).click();
  await expect(page.getByRole('radio')).toHaveCount(0);
};

/**
 * The tile is looked for under Sunflowers, yet the profile itself opens at the school: callers go
 * on from there with choose(page, school, ...).
 */
const openProfileAt = async (page: Page, name: string, shown = 'All communities') => {
  await chooseCommunity(page, shown, 'Sunflowers');
  await tile(page).click();
  await tab(page, name).click();
};

test('a parent looks up the school and its links', async ({ page, signedIn }) => {
  await signedIn(page, osei);
  await chooseCommunity(page, 'All communities', 'Sunflowers');
  await expect(tile(page)).toContainText('View School Profile');
  await tile(page).click();

  await expect(page.getByText('Portland, OR 97214')).toBeVisible();
  await expect(page.getByText(/^\d+ families$/).filter({ visible: true })).toBeVisible();
  // A count of zero also holds on a page that is still empty, so this comes after the address has
  // shown.
  await expect(button(page, 'Community settings')).toHaveCount(0);
  await button(page, 'Call').click();
  await expect.poll(() => page.evaluate(() => tandrelStandIns.openedLinks)).toEqual(['tel:+15035550142']);
  await expect(page.getByRole('link', { name: 'attendance@example.com' })).toBeVisible();

  await tab(page, 'Links').click();
  await expectListed(page, ['Lunch menu', 'Report an absence']);
  await choose(page, school, 'Sunflowers');
  await expectListed(page, [
    'Lunch menu',
    'Garden volunteers',
    'Swim lessons after school',
    'Report an absence',
  ]);
  await tab(page, 'Files').click();
  await expectListed(page, ['Who waters when', 'Field trip permission slip', 'What we plant this year']);
});

test('the gear is in the profile where there is one, else in the tab', async ({
  page,
  newPhone,
  signedIn,
}) => {
  await signedIn(page, marchetti);
  await chooseCommunity(page, school, 'Sunflowers');
  await expect(tile(page)).toContainText('View/Edit');
  await expect(button(page, 'Community settings')).toHaveCount(0);
  await tile(page).click();
  await expect(page.getByText(/^\d+ families · 4 staff · 1 admin$/)).toBeVisible();
  await button(page, 'Community settings').click();
  await expect(page.getByText('Manage school structure')).toBeVisible();

  const other = await newPhone();
  await signedIn(other, haddad);
  await showDirectory(other);
  await expect(button(other, 'Community settings')).toBeVisible();
  await expect(tile(other)).toHaveCount(0);
});

test('a link is added at the second try, and arrives at another family', async ({
  page,
  newPhone,
  backend,
  signedIn,
  expectReports,
}) => {
  test.slow();
  expectReports(/status code 500/);
  const other = await newPhone();
  await signedIn(other, marchetti);
  await openProfileAt(other, 'Links', school);
  // The second phone stands at the target before the link exists, and nothing is pressed there
  // afterwards. What it lists later has arrived by itself.
  await choose(other, school, 'Kindergarten');
  await signedIn(page, osei);
  await openProfileAt(page, 'Links');

  const guide = `${backend.url.replace('localhost', '127.0.0.1')}/help/user-guide`;
  await button(page, 'Add a link').click();
  await field(page, 'Link').fill(guide);
  await field(page, 'Description').click();
  await expect(text(page, 'Four places to know.')).toBeVisible();
  await expect(text(page, 'Add a short description below')).toBeVisible();
  await expect(button(page, 'Add')).toBeDisabled();
  // The spaces at both ends are gone from the labels that the lists are compared with below, so
  // the description is trimmed on the way.
  await field(page, 'Description').fill(' How the app works ');
  await choose(page, school, 'Kindergarten');
  await expect(text(page, 'Note: The link will be visible to all communities in Kindergarten')).toBeVisible();

  // The fault is spent by the first request it meets: the second press of Add succeeds without its
  // being taken back. The field keeps its address in between, so the retry needs no typing.
  await backend.dev('faults', { path: `${profiles}/add_link`, status: 500 });
  await button(page, 'Add').click();
  await expect(page.getByText('Failed to save link')).toBeVisible();
  await expect(field(page, 'Link')).toHaveValue(guide);
  await button(page, 'Add').click();

  const listed = ['Lunch menu', 'How the app works', 'Swim lessons after school', 'Report an absence'];
  await expectListed(page, listed);
  await expect(button(page, 'Kindergarten')).toBeVisible();
  await expectListed(other, listed);
  await expect(text(other, 'Four places to know.')).toBeVisible();

  // The same target as at the last save is selected again.
  await choose(page, 'Kindergarten', 'Sunflowers');
  // The link belongs to Kindergarten but is edited from the list of Sunflowers. Had the pill been
  // left at Kindergarten, the check after the save would pass without any change.
  await button(page, 'Edit How the app works').click();
  await field(page, 'Description').fill('The user guide');
  await button(page, 'Save').click();
  await expect(button(page, 'Kindergarten')).toBeVisible();
  await button(page, 'Close').click();
  await expect(tile(page)).toBeVisible();
});

test('a link is not saved with the preview of another address', async ({ page, backend, signedIn }) => {
  await signedIn(page, osei);
  await openProfileAt(page, 'Links');
  await button(page, 'Add a link').click();
  await field(page, 'Link').fill(`${backend.url.replace('localhost', '127.0.0.1')}/help/user-guide`);
  await field(page, 'Description').fill('Bus times');
  await expect(text(page, 'Four places to know.')).toBeVisible();

  // A handler that neither answers nor aborts leaves the browser's request for this address
  // hanging, so nothing from it can arrive in time for the save.
  await page.route('https://example.com/bus', () => {});
  await field(page, 'Link').fill('example.com/bus');
  await expect(text(page, 'Link preview')).toBeVisible();
  await field(page, 'Link').blur();
  await button(page, 'Add').click();
  await expectListed(page, ['Lunch menu', 'Bus times', 'Report an absence']);
  // The button is named by the address, not by anything from the earlier preview. The scheme was
  // not typed; the app put https in front.
  await expect(button(page, 'Open https://example.com/bus')).toBeVisible();
});

test('an own link is pinned and deleted; that of another family is refused', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  // 400 is the deletion that is made to fail; 403 is for the edit of another family's link.
  expectReports(/status code 40[03]/);
  const own = 'Swim lessons after school';
  await signedIn(page, osei);
  await openProfileAt(page, 'Links');
  await choose(page, school, 'Kindergarten');

  await button(page, `Edit ${own}`).click();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByRole('switch', { name: 'Pin to the top' }).click();
  await button(page, 'Save').click();
  await expectListed(page, [own, 'Lunch menu', 'Report an absence']);

  await backend.dev('faults', { path: `${profiles}/delete_link`, status: 400 });
  await button(page, `Edit ${own}`).click();
  // The editor stays open after the failure, so the second round starts at the delete button
  // again, without Edit. The first round uses up the fault.
  for (const outcome of ['Failed to delete link', 'Link deleted!']) {
    await button(page, 'Delete link...').click();
    await button(page, 'Delete').click();
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await expectListed(page, ['Lunch menu', 'Report an absence']);

  await button(page, 'Edit Lunch menu').click();
  await field(page, 'Description').fill('Dinner menu');
  await button(page, 'Save').click();
  await expect(
    page.getByText('Only the family that added this link or an admin can change it.'),
  ).toBeVisible();
  await expect(field(page, 'Description')).toHaveValue('Dinner menu');
});

test('a PDF is uploaded at the second try, and a Word document is downloaded once', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  test.slow();
  expectReports(/status( code)? 500/);
  await signedIn(page, osei);
  await openProfileAt(page, 'Files');
  // A press that follows another at once is taken for a double press.
  const pickPdf = () =>
    expect(async () => {
      // The wait for the chooser starts before the click, or a chooser that opens at once would be
      // missed. Three seconds bound each attempt, so that toPass can press again when a press was
      // swallowed.
      const [chooser] = await Promise.all([
        page.waitForEvent('filechooser', { timeout: 3000 }),
        page.getByRole('button', { name: /^Upload a file/ }).click(),
      ]);
      await chooser.setFiles('backend/src/world/sample/files/planting-plan.pdf');
    }).toPass();

  await button(page, 'Add a file').click();
  await field(page, 'Description').fill('The beds');
  await backend.dev('faults', { path: '/corvane/file_upload', status: 500 });
  await pickPdf();
  await expect(page.getByText('Failed to upload file')).toBeVisible();
  await expect(field(page, 'Description')).toHaveValue('The beds');
  // The delay holds the upload open long enough to see Add disabled, which is checked before the
  // wait for the finished file.
  await backend.dev('faults', { path: '/corvane/file_upload', delay_ms: 3000 });
  await pickPdf();
  await expect(button(page, 'Add')).toBeDisabled();
  await expect(button(page, 'Open planting-plan.pdf')).toBeVisible();
  await expect(page.getByTitle('PDF document')).toBeVisible();
  await button(page, 'Add').click();
  await expectListed(page, ['The beds', 'Field trip permission slip']);

  await button(page, 'Open planting-plan.pdf').click();
  await expect(page.getByRole('dialog').getByTitle('PDF document')).toBeVisible();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Close/ })
    .click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const statuses: number[] = [];
  page.on('response', answer => answer.url().endsWith('.docx') && statuses.push(answer.status()));
  await backend.dev('faults', { path: '/media/*/directory_profile/*/permission-slip.docx', status: 500 });
  const opened = () => page.evaluate(() => tandrelStandIns.openedFiles.length);
  await button(page, 'Open permission-slip.docx').click();
  await expect(page.getByText('The file could not be opened.')).toBeVisible();
  expect(statuses).toEqual([500]);
  // After the failure the document is opened twice more. A press may be ignored and repeated, and
  // a slow one may still count, so each round asks for at least its number of opened files.
  for (const count of [1, 2]) {
    await expect(async () => {
      await button(page, 'Open permission-slip.docx').click();
      await expect.poll(opened, { timeout: 3000 }).toBeGreaterThanOrEqual(count);
    }).toPass();
  }
  // One 500 and one 200 for two openings: the second opening used the file that was already there.
  expect(statuses).toEqual([500, 200]);
});
