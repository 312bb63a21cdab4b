import {
  dismissHint,
  gardenOf,
  hold,
  openChat,
  openChatWithMaren,
  openGarden,
  post,
  postsOf,
  send,
} from './chatSteps';
import { marchetti, osei } from './families';
import { chatsOf, expect, test } from './fixtures';
import { startHosting } from './hostingSteps';

test('a parent reads a chat back to its first post, and again on the next visit', async ({
  page,
  signedIn,
}) => {
  const family = await signedIn(page, marchetti);
  const { id } = (await chatsOf(family)).find(chat => chat.default_chat_subtype === 'C')!;
  const posts = await postsOf(family, id, '&update_cursor_ts=0&query_mode=all_new_activity');
  const { text = '', created_ts: writtenAt } = posts.at(-1)!;
  const day = new Date(writtenAt).toLocaleDateString('en-US', {
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
  });
  // Stands above the first post, and only there.
  const introduction = page.getByText('Description');
  const readBack = async () => {
    await page.mouse.move(200, 400);
    await expect(async () => {
      await page.mouse.wheel(0, -3000);
      await expect(introduction).toBeInViewport({ timeout: 50 });
    }).toPass({ intervals: [50] });
    await expect(page.getByText(day)).toBeInViewport();
    await expect(post(page, text)).toBeInViewport();
  };

  await openChat(page, 'Community Chat');
  await dismissHint(page);
  await readBack();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(introduction).toBeHidden();
  await openChat(page, 'Community Chat');
  await readBack();
});

test('two families write, react, edit and delete, and see it at once', async ({
  page,
  newPhone,
  backend,
  signedIn,
  expectReports,
}) => {
  // The message to translate stands in the query.
  expectReports(/status code 400 \(get corvane\/translate\)/);
  const other = await newPhone();
  await Promise.all([signedIn(page, marchetti), signedIn(other, osei)]);
  const family = await backend.family(osei);
  const id = await gardenOf(family);
  const reactions = async () => {
    const posts = await postsOf(family, id);
    return posts.find(({ text }) => text === 'I can, at ten')?.emoji_reactions?.map(({ text }) => text);
  };
  await Promise.all([page, other].map(openGarden));

  await send(page, 'Who waters on Monday?');
  await expect(post(other, 'Who waters on Monday?')).toBeVisible();
  await hold(post(other, 'Who waters on Monday?'));
  await other.getByRole('button', { name: '👍' }).click();
  await expect(page.getByText('👍 Osei')).toBeVisible();
  await send(other, 'I can, at ten');

  const answer = post(page, 'I can, at ten');
  const heart = page.getByRole('button', { name: '❤️', exact: true });
  await hold(answer);
  await heart.click();
  await expect.poll(reactions).toEqual(['❤️']);
  await expect(heart).toBeHidden();
  await hold(answer);
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await heart.click();
  await expect.poll(reactions).toEqual([]);

  await backend.dev('faults', { path: '/corvane/translate', status: 400 });
  await hold(answer);
  await page.getByRole('menuitem', { name: 'Ver en español' }).click();
  await expect(page.getByText('The message could not be translated.')).toBeVisible();

  await hold(post(page, 'Who waters on Monday?'));
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByRole('textbox', { name: 'Edit message' }).fill('Who waters on Tuesday?');
  await page.getByRole('button', { name: 'Send' }).last().click();
  await expect(post(other, 'Who waters on Tuesday?')).toBeVisible();

  await hold(post(other, 'I can, at ten'));
  await other.getByRole('menuitem', { name: 'Delete' }).click();
  await other.getByRole('button', { name: 'Delete' }).click();
  await expect(post(page, 'Osei deleted this message')).toBeVisible();
});

test('a text that was not sent comes back until it arrives', async ({
  page,
  backend,
  signedIn,
  expectReports,
}) => {
  expectReports(/status code 500/);
  const family = await signedIn(page, marchetti);
  const id = await gardenOf(family);
  const field = page.getByRole('textbox', { name: 'Message' });
  const notSent = page.getByRole('alert').filter({ hasText: 'could not be sent' });
  const path = `corvane/group_chats/${id}/create_post`;
  const failSlowly = (delay: number) =>
    backend.dev('faults', { method: 'POST', path: `/${path}`, status: 500, delay_ms: delay });
  await openGarden(page);

  await failSlowly(0);
  await send(page, 'The beans are ripe');
  await expect(field).toHaveValue('');
  await notSent.hover();
  await page.mouse.down();
  await page.mouse.move(195, 0, { steps: 8 });
  await page.mouse.up();
  await expect(field).toHaveValue('The beans are ripe');

  // The second time she has begun something else meanwhile, which lies beneath the chat then.
  await failSlowly(3000);
  await page.getByRole('button', { name: 'Send' }).click();
  await startHosting(page, 'Add to chat');
  const title = page.getByRole('textbox', { name: 'Title' });
  await title.fill('Harvest day');
  await notSent.click();
  await expect(field).toHaveValue('The beans are ripe');
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(title).toHaveValue('Harvest day');
  await page.getByRole('button', { name: 'Close' }).last().click();
  await openChat(page, 'Garden crew');
  await page.getByRole('button', { name: 'Send' }).click();

  await expect(post(page, 'The beans are ripe')).toBeVisible();
  await expect
    .poll(async () => (await postsOf(family, id)).filter(({ text }) => text === 'The beans are ripe'))
    .toHaveLength(1);

  await failSlowly(3000);
  await send(page, 'So is the kale');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(notSent).toBeVisible();
  await family.call('POST', path, { text: 'So is the kale' });
  await expect(notSent).toBeHidden();
});

test('a parent writes twice to somebody of the staff before their chat exists', async ({
  page,
  backend,
  signedIn,
}) => {
  const family = await signedIn(page, marchetti);
  const directChats = async () => (await chatsOf(family)).filter(({ type }) => type === 'GCDM');
  const before = (await directChats()).map(({ id }) => id);
  await openChatWithMaren(page);
  await backend.dev('faults', { method: 'POST', path: '/corvane/group_chats', delay_ms: 3000 });

  await send(page, 'Hello Maren');
  await send(page, 'When does it start?');
  await expect(post(page, 'When does it start?')).toBeVisible();

  const written = async () => {
    const created = (await directChats()).filter(({ id }) => !before.includes(id));
    const posts = await Promise.all(created.map(({ id }) => postsOf(family, id)));
    return posts.map(ofChat => ofChat.flatMap(({ text }) => text ?? []).reverse());
  };
  await expect.poll(written).toEqual([['Hello Maren', 'When does it start?']]);
  // Nor does a message on its way stay beside the one that arrived.
  await expect(page.getByText('Hello Maren', { exact: true })).toHaveCount(1);
});
