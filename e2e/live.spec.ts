import type { Page } from '@playwright/test';

import type {} from '../src/platform/journeyHandle/index.web';
import type {} from '../src/platform/standIns';
import { backendClock } from '../src/services/backend/backendClock';
import type { RootState } from '../src/store/types';
import { pickSlot } from './careSteps';
import { openChat, openGarden, post, send } from './chatSteps';
import { haddad, nguyenWalsh } from './families';
import { chatsOf, expect, test, type Backend, type Family } from './fixtures';
import { button, field, shown } from './locators';

const writer = '(200) 300-0001';
const reader = '(200) 300-0002';

type Post = { id: number; text?: string };

/** The chats that the two families share with few others, or with nobody. */
const findChats = async (family: Family) => {
  const chats = await chatsOf(family);

  return {
    group: chats.find(({ topic }) => topic === 'Garden crew')!.id,
    direct: chats.find(({ type }) => type === 'GCDM')!.id,
  };
};

const write = async (family: Family, chatId: number, text: string) => {
  const { data } = await family.call<{ data: { group_chat: { posts: Post[] } } }>(
    'POST',
    `corvane/group_chats/${chatId}/create_post`,
    { text },
  );

  return data.group_chat.posts[0]!;
};

/** What the device of the page holds of a post. */
const readPost = (page: Page, postId: number) =>
  page.evaluate(id => {
    const { groupChats } = (tandrelStore as { getState(): RootState }).getState();
    const post = groupChats.flatMap(({ posts }) => posts).find(held => held.id === id);

    return (
      post && { type: post.type, text: post.text, reactions: post.emojiReactions?.map(({ text }) => text) }
    );
  }, postId);

const expectSoon = (page: Page, postId: number, post: Record<string, unknown>) =>
  expect.poll(() => readPost(page, postId), { timeout: 3000, intervals: [50] }).toMatchObject(post);

/** Written the moment the reader has arrived, when their phone may have no websocket yet. */
const greet = async (page: Page, family: Family, chatId: number) => {
  const { id } = await write(family, chatId, 'Is anybody there?');
  await expect.poll(() => readPost(page, id)).toBeDefined();
};

const changeAppState = (page: Page, state: 'active' | 'background') =>
  page.evaluate(next => tandrelStandIns.changeAppState(next), state);

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

test('what one family does in a chat reaches another at once', async ({ page, backend, signedIn }) => {
  const family = await backend.family(writer);
  const { group, direct } = await findChats(family);
  const alert = page.getByRole('alert');
  await signedIn(page, reader);
  await greet(page, family, group);
  await write(family, group, 'Who has seeds?');
  await alert.filter({ hasText: 'Who has seeds?' }).click();
  await expect(heading(page, 'Garden crew')).toBeVisible();
  await expect(alert).toHaveCount(0);

  const { id } = await write(family, group, 'Beans for everybody');
  await expectSoon(page, id, { text: 'Beans for everybody' });
  await family.call('PATCH', `corvane/group_chat_posts/${id}`, { id, text: 'Peas for everybody', type: 'M' });
  await expectSoon(page, id, { text: 'Peas for everybody' });
  await family.call('POST', `corvane/group_chat_posts/${id}/add_reaction`, { text: '🎉' });
  await expectSoon(page, id, { reactions: ['🎉'] });
  await family.call('DELETE', `corvane/group_chat_posts/${id}`);
  await expectSoon(page, id, { type: 'GA' });

  // Alerts follow one another, so this one would not be the first if the open chat had caused any.
  await write(family, direct, 'Are you coming?');
  expect(await alert.textContent()).toContain('Are you coming?');
});

test('an alert stands above an open sheet, and those about a chat go when it opens', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await backend.family(writer);
  const { direct } = await findChats(family);
  const alert = page.getByRole('alert');
  await signedIn(page, reader);
  await openGarden(page);
  await greet(page, family, direct);
  await button(page, 'Add to chat').click();
  await expect(button(page, 'Ask for care')).toBeVisible();
  for (let count = 1; count <= 5; count += 1) await write(family, direct, `Message ${count}`);

  await alert.filter({ hasText: 'Message' }).click();
  await expect(heading(page, 'Marchetti').last()).toBeInViewport();
  await expect(button(page, 'Ask for care')).toBeHidden();
  await expect(alert).toHaveCount(0, { timeout: 2000 });

  await button(page, 'Close').last().click();
  await expect(heading(page, 'Garden crew')).toBeInViewport();
  await expect(alert).toHaveCount(0);
});

test('messages are answered over a half-written form', async ({ page, backend, signedIn }) => {
  const family = await backend.family(writer);
  const { group, direct } = await findChats(family);
  await signedIn(page, reader);
  await openGarden(page);
  await button(page, 'Add to chat').click();
  await button(page, 'Ask for care').click();
  await button(page, 'Got it').click();
  await expect(heading(page, 'Get care, easy peasy!')).toBeHidden();
  await pickSlot(page, 1, 'Morning');
  await button(page, 'Next').click();
  await field(page, 'Details').fill('Nia needs');

  for (const [chat, name] of [
    [direct, 'Marchetti'],
    [group, 'Garden crew'],
  ] as const) {
    await write(family, chat, `Look into ${name}`);
    await page
      .getByRole('alert')
      .filter({ hasText: `Look into ${name}` })
      .click();
    await expect(heading(page, name).last()).toBeInViewport();
    await field(page, 'Message').last().fill(`Hello ${name}`);
    await button(page, 'Send').last().click();
    await expect(page.getByText(`Hello ${name}`).last()).toBeVisible();
  }

  await button(page, 'Close').last().click();
  await expect(heading(page, 'Marchetti').last()).toBeInViewport();
  await button(page, 'Close').last().click();
  await expect(field(page, 'Details')).toHaveValue('Nia needs');
  await button(page, 'Next').click();
  await expect(heading(page, 'Does this look right?')).toBeVisible();
});

const lookForNews = (page: Page) => page.waitForResponse('**/user/me?*');

const phoneOf = (family: Family) => ({ phone: family.phone });

const absences: [
  string,
  (page: Page, backend: Backend, family: Family) => Promise<() => Promise<unknown>>,
][] = [
  [
    'a lost connection',
    async (page, backend, family) => {
      await backend.dev('sockets/hold', phoneOf(family));
      await backend.dev('sockets/close', { ...phoneOf(family), code: 1006 });
      // Without a socket the app looks for news every ten seconds. Right after one look the next is far.
      await lookForNews(page);

      return () => backend.dev('sockets/release', phoneOf(family));
    },
  ],
  [
    'a while without a network',
    async (page, backend, family) => {
      await page.context().setOffline(true);
      await backend.dev('sockets/close', { ...phoneOf(family), code: 1006 });

      return () => page.context().setOffline(false);
    },
  ],
  [
    'a while in the background',
    async page => {
      await changeAppState(page, 'background');

      return async () => {
        // The events of the last seconds count as news, and would bring their posts themselves.
        await page.waitForTimeout(backendClock.toleranceMs);
        await changeAppState(page, 'active');
      };
    },
  ],
];

for (const [absence, leave] of absences) {
  test(`nothing is missing after ${absence}`, async ({ page, backend, signedIn, expectReports }) => {
    expectReports(/Network Error/);
    const family = await backend.family(writer);
    const { group, direct } = await findChats(family);
    const firstLook = lookForNews(page);
    const absent = await signedIn(page, reader);
    await greet(page, family, group);
    await firstLook;
    await openGarden(page);

    const comeBack = await leave(page, backend, absent);
    // What the app asks for as it leaves would bring the post along.
    await page.waitForTimeout(1500);
    const missed = [
      await write(family, direct, 'Written meanwhile'),
      await write(family, group, 'The first of many'),
    ];
    // With its refresh the app gets the latest 20 of each chat.
    for (let count = 1; count <= 20; count += 1) await write(family, group, `Message ${count}`);
    // A second later it would be there, had the phone been told of it.
    await page.waitForTimeout(1000);
    for (const { id } of missed) expect(await readPost(page, id)).toBeUndefined();
    await comeBack();
    for (const { id, text } of missed) await expect.poll(() => readPost(page, id)).toMatchObject({ text });

    const next = await write(family, group, 'And the next one');
    await expectSoon(page, next.id, { text: 'And the next one' });
  });
}

test('a family that joins while a refresh loads stays in the directory', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await backend.family(writer);
  await signedIn(page, reader);
  await greet(page, family, (await findChats(family)).group);
  let letGo = () => {};
  const isDue = new Promise<void>(resolve => (letGo = resolve));
  let isAnswered = false;
  // The backend answers at once, and the network delivers it late.
  await page.route('**/corvane/refresh*', async route => {
    const response = await route.fetch();
    isAnswered = true;
    await isDue;
    await route.fulfill({ response });
  });
  await changeAppState(page, 'background');
  await changeAppState(page, 'active');
  await expect.poll(() => isAnswered).toBe(true);

  const { user } = await family.call<{
    user: { directories: { name: string; directory_invite_link: string }[] };
  }>('GET', 'corvane/refresh');
  const link = user.directories.find(({ name }) => name === 'Sunflowers')!.directory_invite_link;
  const newcomer = await backend.family(haddad);
  await newcomer.call('POST', 'corvane_auth/user/add_existing_user_to_directory', {
    user: newcomer.id,
    directory_by_code: link.split('/').at(-1),
  });
  const read = () =>
    page.evaluate(id => {
      const { friends, tempAppState } = (tandrelStore as { getState(): RootState }).getState();
      return {
        isListed: friends.some(({ user }) => user.id === id),
        isRefreshed: !!tempAppState.lastTimeForegroundingRefreshHappened,
      };
    }, newcomer.id);
  await expect.poll(read).toEqual({ isListed: true, isRefreshed: false });
  letGo();
  await expect.poll(async () => (await read()).isRefreshed).toBe(true);
  expect(await read()).toMatchObject({ isListed: true });
});

test('what arrives in an open chat is read, and its writer finds that out', async ({
  page,
  newPhone,
  signedIn,
}) => {
  const other = await newPhone();
  await Promise.all([signedIn(page, writer), signedIn(other, reader)]);
  await Promise.all([openChat(page, 'Osei'), openChat(other, 'Marchetti')]);
  await send(page, 'Do you see this?');
  await expect(post(other, 'Do you see this?')).toBeVisible();

  await expect(async () => {
    await button(page, 'Close').last().click();
    await openChat(page, 'Osei');
    await expect(shown(page, 'Read')).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test('what comes in while a parent reads back is unread, and told once, until she comes down', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await backend.family(writer);
  const { group } = await findChats(family);
  const alert = page.getByRole('alert');
  await signedIn(page, reader);
  await openGarden(page);
  await greet(page, family, group);
  await expect(post(page, 'Is anybody there?')).toBeInViewport();
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -900);
  await expect(post(page, 'Is anybody there?')).not.toBeInViewport();
  // For half a second the list may be away from its end by itself, since it follows the last post.
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 600)));

  await write(family, group, 'Pick-up is at 2 today');
  await expect(alert).toContainText('Pick-up is at 2 today');
  const { id } = await write(family, group, 'Bring boots');
  await expectSoon(page, id, { text: 'Bring boots' });
  await button(page, 'Close').click();
  await expect(page.getByRole('tab', { name: 'Chats' })).toHaveAccessibleDescription('1');

  await openChat(page, 'Garden crew');
  await expect(post(page, 'Bring boots')).toBeInViewport();
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -900);
  await expect(post(page, 'Bring boots')).not.toBeInViewport();
  await write(family, group, 'And a hat');
  await alert.filter({ hasText: 'And a hat' }).click();
  await expect(post(page, 'And a hat')).toBeInViewport();
  await expect(alert).toHaveCount(0);
  await button(page, 'Close').click();
  await expect(page.getByRole('tab', { name: 'Chats' })).toHaveAccessibleDescription('');
});

test('a family that has not looked for days sees "9+" on its chats', async ({ page, signedIn }) => {
  await signedIn(page, nguyenWalsh);

  await expect(page.getByRole('tab', { name: 'Chats' })).toHaveAccessibleDescription('9+');
});

test('the later of two taps leads, however long the first one loads', async ({ page, backend, signedIn }) => {
  const family = await backend.family(writer);
  const { group, direct } = await findChats(family);
  const { id } = await write(family, group, 'Hello');
  await signedIn(page, reader);
  const getTogether = await page.evaluate(
    () => (tandrelStore as { getState(): RootState }).getState().availabilities[0]!.id,
  );
  const path = `/corvane/availabilitys/${getTogether}`;
  const tap = (data: Record<string, unknown>) =>
    page.evaluate(event => tandrelStandIns.openNotification({ data: event }), data);

  await backend.dev('faults', { path, delay_ms: 6000 });
  const answer = page.waitForResponse(`**${path}`);
  await tap({ 'action-type': 'availability-updated', 'action-availability-id': getTogether });
  await tap({
    'action-type': 'group-chat-posted-message',
    'action-group-chat-id': group,
    'action-group-chat-post-id': id,
  });
  await expect(heading(page, 'Garden crew')).toBeVisible();
  // Nothing covers the chat meanwhile.
  await button(page, 'Got it').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const link = `${backend.url}/v4/group-chat-messages?chat_id=${direct}`;
  await page.evaluate(url => tandrelStandIns.openLink(url), link);
  await expect(heading(page, 'Marchetti')).toBeVisible();
  await answer;
  // The spinner stays for two seconds at least.
  await page.waitForTimeout(3000);
  await expect(heading(page, 'Marchetti')).toBeVisible();
});

test('a notification and a link lead to their chats, at the start as in the running app', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await backend.family(writer);
  const { group, direct } = await findChats(family);
  const notify = async (chatId: number) => ({
    data: {
      'action-type': 'group-chat-posted-message',
      'action-notification-id': `push-${chatId}`,
      'action-group-chat-id': String(chatId),
      'action-group-chat-post-id': String((await write(family, chatId, 'Hello')).id),
    },
  });
  const linkTo = (chatId: number) => `${backend.url}/v4/group-chat-messages?chat_id=${chatId}`;
  const startAgain = async (answers: Partial<typeof tandrelStandIns>) => {
    await page.addInitScript(tandrelStandIns => Object.assign(globalThis, { tandrelStandIns }), answers);
    await page.reload();
  };
  await signedIn(page, reader);

  const notificationAtStart = await notify(group);
  await startAgain({ notificationAtStart });
  await expect(heading(page, 'Garden crew')).toBeVisible();
  await changeAppState(page, 'background');
  await page.evaluate(message => tandrelStandIns.openNotification(message), await notify(direct));
  await changeAppState(page, 'active');
  await expect(heading(page, 'Marchetti')).toBeVisible();

  // Android names the first one again when it has ended the app meanwhile.
  await startAgain({ notificationAtStart });
  await greet(page, family, group);
  await expect(heading(page, 'Garden crew')).toBeHidden();

  await startAgain({ linkAtStart: linkTo(group) });
  await expect(heading(page, 'Garden crew')).toBeVisible();
  await page.evaluate(link => tandrelStandIns.openLink(link), linkTo(direct));
  await expect(heading(page, 'Marchetti')).toBeVisible();
});
