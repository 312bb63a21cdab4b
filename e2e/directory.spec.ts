import type { Locator, Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { chooseCommunity, scrollGridToEnd, searchField, showDirectory } from './directory';
import { boateng, marchetti, nguyenWalsh, osei } from './families';
import { e164, expect, home, test } from './fixtures';
import { button } from './locators';

const topOf = async (page: Page, name: string) => (await button(page, name).boundingBox())!.y;

test('a parent browses and searches the families of a class', async ({ page, signedIn }) => {
  await signedIn(page, marchetti);
  await showDirectory(page);
  // The class is chosen with the school's grid at its end, so Mehta being in view afterwards shows
  // that the new grid does not open at that depth.
  await scrollGridToEnd(page);
  await chooseCommunity(page, 'Maplewood Elementary', 'Sunflowers');

  // By the children's names: Anaya Mehta comes before Ayan Abdi.
  await expect(button(page, 'Mehta')).toBeInViewport();
  expect(await topOf(page, 'Marchetti')).toBeLessThan(await topOf(page, 'Mehta'));
  // Surnames alone would put Abdi before Mehta, so this comparison tells the two orders apart.
  expect(await topOf(page, 'Mehta')).toBeLessThan(await topOf(page, 'Abdi'));
  await expect(page.getByRole('button', { name: /School Profile$/ })).toBeVisible();

  await expect(button(page, 'Dimitrova')).toContainText('Invited by you');
  await expect(button(page, 'Dimitrova')).toBeDisabled();
  await button(page, 'Text Dimitrova').click();
  await expect
    .poll(() => page.evaluate(() => tandrelStandIns.messages.map(({ recipient }) => recipient)))
    .toEqual(['+12003000010']);

  await searchField(page).fill('a');
  await expect(button(page, 'Invite a family')).toHaveCount(0);
  await searchField(page).blur();
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 400);
  await expect(button(page, 'DM Mehta')).not.toBeInViewport();
  await expect(searchField(page)).toBeInViewport();

  // The surname Osei does not contain these letters, so the match must come from something else
  // about the family.
  await searchField(page).fill('nia');
  await expect(page.getByRole('button', { name: /^DM / })).toHaveCount(1);
  await expect(button(page, 'Marchetti')).toHaveCount(0);
  await expect(button(page, 'Invite a family')).toHaveCount(0);

  // The first tap, even on a button, only ends the typing.
  const { x, y } = (await button(page, 'DM Osei').boundingBox())!;
  await page.touchscreen.tap(x + 20, y + 10);
  await expect(searchField(page)).not.toBeFocused();
  await button(page, 'DM Osei').click();
  await expect(page.getByRole('heading', { name: 'Osei', exact: true })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Message' })).not.toBeFocused();
});

test('a family whose photo does not come still has its tile, and its place in the profile', async ({
  page,
  signedIn,
}) => {
  // Set before the sign-in, as photos requested earlier would get through.
  await page.route('**/media/**', route => route.abort());
  await signedIn(page, marchetti);
  await showDirectory(page);

  const expectHexagon = async (photo: Locator) => {
    // Two patches of 4 by 4 pixels are compared, one in the middle and one 2 pixels in from the
    // upper left corner, which is outside the hexagon. For a tile 100 wide and 90 high at 10, 200
    // they begin at 60, 245 and 12, 202. If nothing were drawn, both would show the same
    // background.
    const { x, y, width, height } = (await photo.boundingBox())!;
    const look = (left: number, top: number) =>
      page.screenshot({ clip: { x: left, y: top, width: 4, height: 4 } });

    expect(await look(x + width / 2, y + height / 2)).not.toEqual(await look(x + 2, y + 2));
  };
  await expectHexagon(button(page, 'Marchetti'));
  await expectHexagon(button(page, 'Mehta'));

  await button(page, 'Marchetti').click();
  const photo = button(page, 'View photo').filter({ visible: true }).first();
  // Sliding moves x but not the width, so the middle is 195 only once the photo rests at the
  // centre of a screen 390 wide.
  const middle = async () => {
    const { x, width } = (await photo.boundingBox())!;
    return x + width / 2;
  };
  // The profile slides in from the side.
  await expect.poll(middle).toBe(390 / 2);
  await expectHexagon(photo);
});

test('a long surname stays on the own tile while no child is entered', async ({
  page,
  signedIn,
  backend,
}) => {
  const family = await backend.family(osei);
  await family.call('PATCH', 'corvane_auth/user/me', { family_name: 'Papadopoulos-Schwarzenberg' });
  type Members = { data: { id: number; type: string }[] };
  const { data: members } = await family.call<Members>('GET', 'corvane/family_members');
  const [child] = members.filter(({ type }) => type === 'C');
  await family.call('DELETE', `corvane/family_members/${child!.id}`);

  await signedIn(page, osei);
  await showDirectory(page);
  const own = button(page, 'Papadopoulos-Schwarzenberg');
  const tile = (await own.boundingBox())!;
  const name = (await own.getByText('Papadopoulos-Schwarzenberg').boundingBox())!;

  // The hexagon widens from its upper corners, which lie a quarter in, to the middle of its sides.
  const depth = name.y + name.height / 2 - tile.y;
  // The side slopes at 60 degrees, so the edge moves outwards by the depth divided by the root of
  // 3. In a tile 120 wide, with the name's middle 26 down, it lies at about 30 - 15 = 15, and the
  // name must begin further in than that.
  expect(name.x - tile.x).toBeGreaterThan(tile.width / 4 - depth / Math.sqrt(3));
});

test('a draft account can be mailed, and a family that only followed a link is left out', async ({
  page,
  signedIn,
}) => {
  await signedIn(page, marchetti);
  await chooseCommunity(page, 'Maplewood Elementary', 'Room 9');

  await expect(button(page, 'jo.varga')).toContainText('Invited via email');
  await expect(button(page, 'Quintero')).toHaveCount(0);
  await button(page, 'Email jo.varga').click();
  await button(page, 'Gmail').click();
  await expect
    .poll(() => page.evaluate(() => tandrelStandIns.mails[0]?.mail))
    .toEqual({
      to: 'jo.varga@example.com',
      body: expect.stringMatching(/pending invite for Maplewood Elementary\. Join here: https:.*\/room-9-/),
    });
});

test('a small phone shows the way to a new community at the end of the pill’s list', async ({
  page,
  signedIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signedIn(page, marchetti);
  await showDirectory(page);
  await button(page, 'Maplewood Elementary').click();

  // By default any visible part would do; a ratio of 1 asks for the whole button.
  await expect(button(page, 'Create a new community')).toBeInViewport({ ratio: 1 });
});

test('the invite tile of a team without a link takes no press', async ({ page, signedIn }) => {
  await signedIn(page, nguyenWalsh);
  await chooseCommunity(page, 'All communities', 'Dolphins');
  await scrollGridToEnd(page);

  await expect(button(page, 'Invite a family')).toBeDisabled();
});

test('the first member to start the app pictures the class, once', async ({ page, signedIn, backend }) => {
  const uploads = () =>
    backend.dev<unknown[]>('requests?path=/corvane/directories/*/update_directory_snapshot');
  const family = await signedIn(page, boateng);
  // Asks the backend and not the page, since the picture counts only once it is uploaded.
  const pictureOfRoom4 = async () => {
    type Me = { directories: { name: string; directory_tab_snapshot_url: string | null }[] };
    const { user } = await family.call<{ user: Me }>('GET', 'corvane/refresh');

    return user.directories.find(({ name }) => name === 'Room 4')?.directory_tab_snapshot_url;
  };

  await expect.poll(pictureOfRoom4, { timeout: 20_000 }).toMatch(/directory_snapshots\/\d+\/.*\.png$/);
  const picture = await page.request.get((await pictureOfRoom4())!);
  // A plain, empty picture compresses to little, so the size is a sign that tiles were drawn.
  expect((await picture.body()).length).toBeGreaterThan(10_000);

  // The view that is out of sight repeats the tiles for as long as a picture is due.
  const ownTiles = page.locator('[aria-label="Boateng"]');
  await expect(ownTiles).toHaveCount(1);
  // The reload is a second start of the app, so the single upload counted at the end shows that
  // the picture is not taken again.
  await page.reload();
  await expect(home(page)).toBeVisible();
  await expect(ownTiles).toHaveCount(1);
  expect(await uploads()).toHaveLength(1);
});

test('a touch of the tab brings the question about a review, whose answer can lead to the team', async ({
  page,
  signedIn,
  backend,
}) => {
  await backend.dev('flags', { phone: e164(osei), enable_review_nags: true });
  await signedIn(page, osei);
  await page.evaluate(() => (tandrelStandIns.alertAnswer = 'DM Pindle with feedback'));

  await page.getByRole('tab', { name: 'Directory' }).locator('svg').click();

  await expect(page.getByRole('heading', { name: 'Pindle' })).toBeVisible();
  // toMatchObject also compares the length of an array, so the question came exactly once.
  expect(await page.evaluate(() => tandrelStandIns.alerts)).toMatchObject([
    { title: 'Enjoying Tandrel?', choices: ['Rate Tandrel', 'Remind me later', 'DM Pindle with feedback'] },
  ]);
});
