/*
 * Signs families in under good and bad conditions and reads the outcome from the screen, from the
 * crash reports and from the browser's storage. expectFamily tells whose data the app shows,
 * countReports how often a failure was reported, and readStorage turns what is kept into one text
 * to search. Tests that have to get past the app's waits install the clock before the page loads
 * and then go on with hurryTo; those that provoke a failed request name it to expectReports first.
 */
import type { Page, Route } from '@playwright/test';

import { settings } from '../src/config/settings';
import type {} from '../src/platform/standIns';
import {
  code,
  enterCode,
  enterNumber,
  expect,
  home,
  hurryTo,
  openBlankPage,
  openPhoneScreen,
  prepareStorage,
  signIn,
  test,
} from './fixtures';

const wrongCode = '111111';

const expectFamily = async (page: Page, name: string) => {
  await home(page).click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
};

const leaveAndReturn = async (page: Page) => {
  await page.evaluate(() => tandrelStandIns.changeAppState('background'));
  await page.evaluate(() => tandrelStandIns.changeAppState('active'));
};

const countReports = (page: Page, text: string) =>
  page.evaluate(
    wanted => tandrelStandIns.crashReports.filter(report => JSON.stringify(report).includes(wanted)).length,
    text,
  );

/** All that the browser keeps for the app, as one text. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    // Has to stand inside the callback, which runs in the page and sees nothing of this module.
    // The handlers are set in the same task as the request, so its event cannot come too early.
    const settled = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const found: unknown[] = [{ ...localStorage }, { ...sessionStorage }];

    for (const { name = '' } of await indexedDB.databases()) {
      const database = await settled(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const records = database.transaction(store).objectStore(store);
        // The second request follows directly on the first one's success, while the transaction is
        // still active. Any other wait between them would let the transaction finish, and getAll
        // would throw.
        found.push(await settled(records.getAllKeys()), await settled(records.getAll()));
      }
      // An open connection would block the app from upgrading or deleting the database.
      database.close();
    }

    return JSON.stringify(found);
  });

/** The app writes at leisure, and at once when it is left. The mark comes with the refresh. */
const storeEverything = async (page: Page) => {
  await leaveAndReturn(page);
  await expect.poll(() => readStorage(page)).toContain('isUserDataLoaded');
};

test('a parent corrects a digit, signs in at the second try and stays signed in', async ({
  page,
  expectReports,
}) => {
  expectReports(/status code 401/);
  await openPhoneScreen(page);
  const number = page.getByRole('textbox', { name: 'Mobile number' });
  await number.pressSequentially('2003990001');
  // The field shows (200) 399-0001 at this point. Five steps to the left pass 1, 0, 0, 0 and the
  // hyphen, so the two Backspaces take both nines and the zeros make it 300.
  for (const key of [...Array<string>(5).fill('ArrowLeft'), 'Backspace', 'Backspace', '0', '0']) {
    await page.keyboard.press(key);
  }
  await expect(number).toHaveValue('(200) 300-0001');
  await page.getByRole('button', { name: 'Next' }).click();
  await enterCode(page, wrongCode);
  await expect(page.getByRole('alert')).toContainText('Verification failed');
  await expect(page.getByRole('textbox', { name: 'SMS code' })).toHaveValue(wrongCode);

  // As some copy it from the message.
  await enterCode(page, '123 456');
  await expectFamily(page, 'Marchetti');

  await page.reload();
  await expectFamily(page, 'Marchetti');
});

test('a parent signs in with a number of another country, and presses the invite link again meanwhile', async ({
  page,
  backend,
}) => {
  const family = await backend.family('(200) 300-0001');
  const adult = { type: 'A', name: 'Li', approved_phone: '+447712345678', phone_has_account_access: true };
  // Lets the foreign number into an existing family, so the sign-in has to end at that family's
  // name.
  await family.call('POST', 'corvane/family_members', adult);

  await openPhoneScreen(page);
  const number = page.getByRole('textbox', { name: 'Mobile number' });
  await number.fill('+447712345678');
  await expect(number).toHaveValue('+44 7712 345678');
  // The code was that number's alone.
  await number.fill('07712345678');
  await expect(page.getByText('Begin with "+"')).toBeVisible();
  await enterNumber(page, '+447712345678');
  await expect(page.getByText('+44 7712 345678')).toBeVisible();

  await page.evaluate(
    link => tandrelStandIns.openReferral({ '~referring_link': link }),
    settings.partnerLinks[0],
  );
  // Typed key by key with pauses, so that whatever the link sets off can fall between the digits.
  await page.getByRole('textbox', { name: 'SMS code' }).pressSequentially(code, { delay: 100 });
  await page.getByRole('button', { name: 'Next' }).click();
  await expectFamily(page, 'Marchetti');
});

test('a revoked sign-in leads back to the welcome, and its late answers leave the next one alone', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 403/);
  const signInButton = page.getByRole('button', { name: 'Sign in' });
  let release = () => {};
  // The executor runs at once, so release already is the resolver when the test calls it. Until
  // then hold keeps its request waiting.
  const isReleased = new Promise<void>(resolve => (release = resolve));
  const hold = (route: Route) => isReleased.then(() => route.continue());
  // Every start and every return sends one. The first stays under way until somebody else has signed in.
  await page.route('**/set_metadata', hold, { times: 1 });
  await page.clock.install();
  const family = await signedIn(page, '(200) 300-0001');

  await backend.dev('revoke', { phone: family.phone });
  // Coming back makes the app ask the backend again, which now refuses the old token.
  await leaveAndReturn(page);
  await hurryTo(page, signInButton);
  await signInButton.click();
  await enterNumber(page, '(200) 300-0002');
  await enterCode(page);
  await expectFamily(page, 'Osei');

  // Counted before the release: the held request still belongs to the first family's sign-in, so
  // it adds exactly one refusal. Waiting for that report makes sure that the late answer has
  // arrived before the next lines look for harm.
  const refusals = await countReports(page, 'status code 403');
  release();
  await expect.poll(() => countReports(page, 'status code 403')).toBe(refusals + 1);
  await expectFamily(page, 'Osei');
  expect(await readStorage(page)).toContain('secure-entry');

  await backend.dev('revoke', { phone: '+12003000002' });
  await page.reload();
  await hurryTo(page, signInButton);
});

test('the next family finds nothing of one that closed the page while it signed out', async ({
  page,
  signedIn,
  context,
}) => {
  const { phone, token } = await signedIn(page, '(200) 300-0001');
  await storeEverything(page);
  const traces = [phone, token, 'Marchetti', 'Sunflowers'];
  await home(page).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  // The token is gone; the data go with the spinner, after two seconds.
  await page.waitForFunction(() => localStorage.length === 0);
  await page.close();

  const nextPage = await context.newPage();
  await openBlankPage(nextPage);
  // Without this proof of leftovers, the empty list at the end would show nothing.
  expect(await readStorage(nextPage)).toContain('Marchetti');
  await signIn(nextPage, '(200) 300-0005');

  await expectFamily(nextPage, 'Haddad');
  await storeEverything(nextPage);
  const stored = await readStorage(nextPage);
  expect(stored).toContain('Haddad');
  // Filtering, instead of a plain yes or no, makes a failure name the traces that were left.
  expect(traces.filter(trace => stored.includes(trace))).toEqual([]);
});

test('a start without network goes on when the network comes', async ({ page, context, expectReports }) => {
  expectReports(/Network Error/);
  // The app itself lies on a phone, so its files are there all the same.
  await page.route(/^(?!.*\/v4\/)/, async route => route.fulfill({ response: await route.fetch() }));
  // Cuts off the browser alone. route.fetch asks from outside it, so the app's files still arrive,
  // while addresses with /v4/ do not match that route and fail.
  await context.setOffline(true);
  await page.clock.install();
  await page.goto('/');
  await expect.poll(() => countReports(page, 'Network Error')).toBeGreaterThan(0);
  await expect(page.getByText('No network available.')).toBeVisible();

  await context.setOffline(false);
  await hurryTo(page, page.getByRole('button', { name: 'Sign in' }));
  await expect(page.getByText('No network available.')).toBeHidden();
});

test('a first refresh that fails is made again', async ({ page, backend, expectReports }) => {
  expectReports(/status code 429/);
  await backend.dev('faults', { path: '/corvane/refresh', status: 429 });
  await page.clock.install();
  await openPhoneScreen(page);
  await enterNumber(page, '(200) 300-0001');
  // Waited for from before the code is entered, since the answer could otherwise come unseen.
  const refusal = page.waitForResponse(answer => answer.status() === 429);
  await enterCode(page);
  await refusal;

  await hurryTo(page, home(page));
  await expectFamily(page, 'Marchetti');
});

test('the record of an old version is taken over', async ({ page, backend, signedIn }) => {
  // A moment that the test puts into the old record alone, so finding it at the end shows that the
  // record was read and not just replaced by a refresh.
  const openedFirst = '2024-05-01T07:30:00.000Z';
  const { id } = await backend.family('(200) 300-0001');
  const slices = {
    appState: { perm: { appOpenTsForUserGuidePromo: openedFirst, isUserDataLoaded: true }, temp: {} },
    user: { id, familyName: 'Marchetti', familyMembers: [], directories: [], flags: {} },
    friends: [],
    _persist: { version: 7, rehydrated: true },
  };
  // Each slice is a JSON text of its own within the record, the way redux-persist stores it.
  const record = Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)]);
  await prepareStorage(page, { 'persist:root': Object.fromEntries(record) });

  await signedIn(page, '(200) 300-0001');

  // The old record holds no directories, so the chat must come from the refresh.
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(page.getByRole('button', { name: 'Garden crew', exact: true })).toBeVisible();
  await expectFamily(page, 'Marchetti');
  await expect.poll(() => readStorage(page)).toContain('persist:root/appState');
  expect(await readStorage(page)).toContain(openedFirst);
});
