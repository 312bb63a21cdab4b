/*
 * Photos are picked, sent and counted here through the page, while the result is read from the
 * backend. The photos' widths serve as their names: each test picks known widths and then polls
 * the posts until the same numbers turn up in the expected order. The watcher has to be made
 * before anything is sent, because it only counts posts newer than those it finds at that moment.
 */
import type { Page } from '@playwright/test';

import { gardenOf, openChatWithMaren, openGarden, postsOf } from './chatSteps';
import { marchetti, osei } from './families';
import { chatsOf, expect, test, type Backend, type Family } from './fixtures';
import { photo, photos, pick } from './media';

/** The last one is that of the chat on top. */
const camera = (page: Page) => page.getByRole('button', { name: 'Camera', exact: true }).last();

/**
 * Taking the parameters from pick keeps both signatures in step.
 */
const pickByCamera = async (...[page, choice, files]: Parameters<typeof pick>) => {
  await camera(page).click();
  await pick(page, choice, files);
};

/** Gives a function that tells the widths of the photos posted since, the oldest first. */
const watchGardenCrew = async (family: Family) => {
  const id = await gardenOf(family);
  // The highest id so far is the mark. With no posts at all it is minus infinity, so every later
  // post counts.
  const earlier = Math.max(...(await postsOf(family, id)).map(post => post.id));

  // Each call asks the backend again, which lets expect.poll repeat it. The posts come newest
  // first, hence the reversal.
  return async () =>
    (await postsOf(family, id, '&update_cursor_ts=0&query_mode=all_new_activity'))
      .filter(post => post.id > earlier)
      .map(post => post.photo_width)
      .reverse();
};

const uploadsOf = (backend: Backend) => backend.dev<unknown[]>('requests?path=/corvane/file_upload');

test('photos from the library reach another family in the order picked, thirty at most', async ({
  page,
  newPhone,
  signedIn,
}) => {
  // Triples the time limit, as two phones sign in and over thirty photos are sent.
  test.slow();
  const other = await newPhone();
  const [family] = await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  await Promise.all([openGarden(page), openGarden(other)]);
  const posted = await watchGardenCrew(family);

  const field = page.getByRole('textbox', { name: 'Message' });
  // Even a single space counts as text and hides the camera, so the field is emptied again before
  // picking.
  await field.fill(' ');
  await expect(camera(page)).toBeHidden();
  await field.fill('');

  // Picked from the widest down, so the expected 402, 401, 400 can only come from the order of
  // picking.
  await pickByCamera(page, 'Choose photo from library', (await photos(page, 3)).reverse());
  await expect(other.getByRole('button', { name: 'View photo 1 of 3' })).toBeVisible();
  await expect.poll(posted).toEqual([402, 401, 400]);

  // One more than allowed: widths 400 to 429 are sent and the last, 430, is left out.
  await pickByCamera(page, 'Choose photo from library', await photos(page, 31));
  await expect(page.getByText("Can't send more than 30 photos/videos at one time")).toBeVisible();
  await expect
    .poll(posted, { timeout: 45_000 })
    .toEqual([402, 401, 400, ...Array.from({ length: 30 }, (_, index) => 400 + index)]);
});

test('a photo from the camera is kept and sent; a blocked camera leads to the settings', async ({
  page,
  backend,
  signedIn,
}) => {
  const posted = await watchGardenCrew(await signedIn(page, marchetti));
  await openGarden(page);

  // Backing out leaves no trace: a report would fail the journey.
  await camera(page).click();
  // The wait starts before the tap and is awaited after it, or the chooser's event could be
  // missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Take photo' }).click();
  await (await chooser).element().dispatchEvent('cancel');

  await pickByCamera(page, 'Take photo', await photo(page, 640, 480));
  await expect.poll(posted).toEqual([640]);
  expect(await page.evaluate(() => tandrelStandIns.savedMedia)).toMatchObject([{ type: 'photo' }]);

  await page.evaluate(() => (tandrelStandIns.permissions.camera = 'blocked'));
  await camera(page).click();
  await page.getByRole('button', { name: 'Take photo' }).click();
  await page.getByText('To pick a photo, you must enable access to your camera.').click();
  await expect.poll(() => page.evaluate(() => tandrelStandIns.openedLinks)).toEqual(['app-settings:']);
  // Just the one photo was uploaded; neither backing out nor the blocked camera sent anything.
  expect(await uploadsOf(backend)).toHaveLength(1);
});

test('a photo creates a direct chat, once, also after a failed attempt', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const family = await signedIn(page, marchetti);
  // Remembering the earlier chats lets a newly created one be told apart.
  const before = (await chatsOf(family)).map(({ id }) => id);
  await openChatWithMaren(page);
  await backend.dev('faults', { method: 'POST', path: '/corvane/group_chats', status: 400 });

  await pickByCamera(page, 'Choose photo from library', await photo(page, 400));
  await expect(page.getByRole('alert')).toBeVisible();
  // Creating the chat fails before the upload starts, so nothing is left behind.
  expect(await uploadsOf(backend)).toEqual([]);

  await pickByCamera(page, 'Choose photo from library', await photo(page, 500));
  // Gives one list of photo widths per new chat. A second chat would add another list, and a photo
  // kept from the failed attempt would add a 400.
  const created = async () => {
    const chats = (await chatsOf(family)).filter(({ id }) => !before.includes(id));
    const posts = await Promise.all(chats.map(({ id }) => postsOf(family, id)));
    return posts.map(ofChat => ofChat.flatMap(post => post.photo_width ?? []));
  };
  await expect.poll(created).toEqual([[500]]);
  await expect(page.getByRole('button', { name: 'View photo', exact: true })).toHaveCount(1);
});
