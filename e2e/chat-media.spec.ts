import type { Locator, Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { gardenOf, hold, openChat, openChatWithMaren, openGarden, postsOf } from './chatSteps';
import { marchetti, osei } from './families';
import { chatsOf, expect, test } from './fixtures';
import { button } from './locators';
import { photos, pick } from './media';

const viewer = (page: Page) => page.getByRole('dialog', { name: 'Photo viewer' });
const viewerPage = (page: Page, number: number) =>
  viewer(page).getByRole('img', { name: `Photo ${number} of` });

const notSent = (page: Page) => page.getByRole('alert').filter({ hasText: 'could not be sent' });

const expectPicture = (box: Locator) =>
  expect
    .poll(() =>
      box
        .locator('img')
        .evaluateAll(found => found.some(each => (each as HTMLImageElement).naturalWidth > 0)),
    )
    .toBe(true);

/** Drags with the mouse, over most of the screen so that the speed does not matter. */
const turnTo = async (page: Page, number: number) => {
  await page.mouse.move(370, 420);
  await page.mouse.down();
  await page.mouse.move(20, 420, { steps: 8 });
  await page.mouse.up();
  await expect(viewerPage(page, number)).toBeInViewport({ ratio: 0.99 });
};

const openRunAt = async (page: Page, number: number) => {
  await button(page, `View photo ${number} of 7`).click();
  await expect.poll(async () => (await viewerPage(page, number).boundingBox())?.width).toBe(390);
};

test('five photos arrive as one grid, though one has to be sent again', async ({
  page,
  newPhone,
  backend,
  signedIn,
  expectReports,
}) => {
  test.slow();
  expectReports(/file_upload/);
  const other = await newPhone();
  await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  await Promise.all([page, other].map(openGarden));

  await backend.dev('faults', { path: '/corvane/file_upload', status: 400 });
  await button(page, 'Add to chat').click();
  await button(page, 'Add a photo or video').click();
  await pick(page, 'Choose photo from library', await photos(page, 5));
  await expect(button(other, 'View photo 4 of 4')).toBeVisible();
  await expect(notSent(page)).toBeVisible();
  await button(page, 'Send again').click();
  await expect(notSent(page)).toBeHidden();

  await expect(button(other, 'View photo 4 of 5')).toHaveText('+1');
  await expect(button(page, 'View photo 4 of 5')).toHaveText('+1');
  await expect(button(page, 'Send again')).toBeHidden();

  // The device's copies do not outlive the page.
  await page.reload();
  await openChat(page, 'Garden crew');
  await expect(button(page, 'View photo 4 of 5')).toHaveText('+1');
  await button(page, 'View photo 1 of 5').click();
  await expectPicture(viewerPage(page, 1));
});

test('a file that was not sent says so wherever the parent is by then, and is sent again', async ({
  page,
  newPhone,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/file_upload/);
  const other = await newPhone();
  await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  await Promise.all([page, other].map(openGarden));
  const row = button(page, 'Garden crew').first();

  await backend.dev('faults', { path: '/corvane/file_upload', status: 400 });
  await button(page, 'Add to chat').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add a file').click();
  await (await chooser).setFiles('backend/src/world/sample/files/planting-plan.pdf');
  await expect(notSent(page)).toBeVisible();
  await page.evaluate(() => tandrelStandIns.openNotification({ data: { 'action-type': 'daily-summary' } }));
  await notSent(page).click();
  await expect(button(page, 'Send again')).toBeVisible();
  await button(page, 'Close').click();
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(row).toContainText('You: could not send a file');
  await row.click();
  await button(page, 'Send again').click();

  await expect(button(other, 'planting-plan.pdf')).toBeVisible();
  await expect(button(page, 'Send again')).toBeHidden();
  await button(page, 'Close').click();
  await expect(row).toContainText('You: sent a file');
});

test('the viewer pages through a run, saves and deletes the photo that shows', async ({
  page,
  newPhone,
  signedIn,
}) => {
  test.slow();
  const other = await newPhone();
  const [family] = await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  await Promise.all([page, other].map(openGarden));

  await openRunAt(other, 3);
  for (const number of [4, 5, 6, 7]) await turnTo(other, number);
  await hold(viewerPage(other, 7));
  await expect(other.getByRole('menuitem')).toHaveText(['Save', 'Report...']);
  await other.getByRole('menuitem', { name: 'Save' }).click();
  await expect(other.getByText('Photo saved to camera roll.')).toBeVisible();
  const [saved, original] = await other.evaluate(
    addresses => {
      const sizeOf = async (uri: string) => (await (await fetch(uri)).blob()).size;
      return Promise.all([...tandrelStandIns.savedMedia.map(({ uri }) => uri), ...addresses].map(sizeOf));
    },
    [(await viewerPage(other, 7).locator('img').getAttribute('src'))!],
  );
  expect(saved).toBe(original);
  await expect(other.getByRole('menuitem')).toHaveCount(0);
  await other.keyboard.press('Escape');
  await expect(viewer(other)).toBeHidden();
  await expect(other.getByRole('heading', { name: 'Garden crew' })).toBeVisible();

  await openRunAt(page, 1);
  await turnTo(page, 2);
  await hold(viewerPage(page, 2));
  await expect(page.getByRole('menuitem')).toHaveText(['Save', 'Delete']);
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await button(page, 'Delete').click();
  await expect(viewer(page)).toBeHidden();

  for (const phone of [page, other]) {
    await expect(phone.locator('img[src$="beans-6.jpg"]')).toBeVisible();
    await expect(phone.locator('img[src$="beans-2.jpg"]')).toHaveCount(0);
  }
  const id = await gardenOf(family);
  const left = JSON.stringify(await postsOf(family, id)).match(/(?<=beans-)\d/g);
  expect(left?.sort()).toEqual(['1', '3', '4', '5', '6', '7']);
});

test('a video plays, a missing photo says so, and files open', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/download failed with status 503/, /No app can open/);
  await backend.dev('faults', { path: '/media/*/posts/*/sunflower.jpg', status: 503, times: 100 });
  await signedIn(page, marchetti);
  await openGarden(page);

  const video = page.locator('video');
  const playback = () =>
    video.evaluate(({ currentTime, paused }: HTMLVideoElement) => ({ currentTime, paused }));
  await button(page, 'Play video').click();
  await expect.poll(async () => (await playback()).currentTime).toBeGreaterThan(0.2);
  await page.evaluate(() => document.exitFullscreen());
  await expect.poll(playback).toEqual({ currentTime: 0, paused: true });

  await expect(page.getByText('This photo has been deleted')).toHaveCount(1);
  await button(page, 'Load again').waitFor();
  await backend.dev('faults', undefined, 'DELETE');
  await button(page, 'Load again').click();
  await expectPicture(button(page, 'View photo'));

  await button(page, 'Planting plan.pdf').click();
  const fullScreen = page.getByRole('dialog', { name: 'Planting plan.pdf' });
  await expect
    .poll(() => fullScreen.getByTitle('PDF document').boundingBox())
    .toMatchObject(page.viewportSize()!);
  await fullScreen.getByRole('button', { name: 'Close' }).click();

  const rota = button(page, 'Watering rota.xlsx');
  const opened = () => page.evaluate(() => tandrelStandIns.openedFiles.map(({ displayName }) => displayName));
  let downloads = 0;
  page.on('request', request => (downloads += Number(request.url().endsWith('.xlsx'))));
  await backend.dev('faults', { path: '/media/*/posts/*/*.xlsx', status: 503, delay_ms: 2000 });
  await rota.dblclick();
  await expect(rota).toContainText('0.0%');
  await expect(page.getByText('The file could not be opened.')).toBeVisible();
  await expect(rota).not.toContainText('%');
  expect(await opened()).toEqual([]);

  await rota.click();
  await expect.poll(opened).toEqual(['Watering rota.xlsx']);
  await rota.click();
  await expect.poll(opened).toHaveLength(2);
  expect(downloads).toBe(2);

  await page.evaluate(() => (tandrelStandIns.hasFileViewer = false));
  await rota.click();
  await expect(page.getByText("Can't open this file type")).toBeVisible();
});

test('of two open chats, a file goes to the one on top, which it creates', async ({ page, signedIn }) => {
  const family = await signedIn(page, marchetti);
  await openChatWithMaren(page);
  await expect(page.getByText('Oh nice, we’ll go! Anyone else?')).toBeHidden();

  await button(page, 'Add to chat').click();
  await expect(page.getByRole('heading', { name: 'Share photos, videos & files' })).toHaveCount(1);
  await expect(page.getByRole('dialog').getByRole('button', { name: /^(Add|Host)/ })).toHaveText([
    'Add a photo or video',
    'Add a file',
  ]);
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add a file').click();
  await (await chooser).setFiles('backend/src/world/sample/files/planting-plan.pdf');

  const chatsWithFile = async () =>
    (await chatsOf(family)).filter(chat => /\w-file\.pdf/.test(JSON.stringify(chat))).map(({ type }) => type);
  await expect.poll(chatsWithFile).toEqual(['GCDM']);
  await expect(button(page, 'planting-plan.pdf').getByTitle('PDF document')).toBeVisible();
});
