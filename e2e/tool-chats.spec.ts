import type { Page } from '@playwright/test';

import { dismissHint, hold, openChat, post, send } from './chatSteps';
import { marchetti, osei } from './families';
import { closeSheet, openCard, openFeed, row, sheet } from './feedSteps';
import { expect, test, type Family } from './fixtures';
import { button, shown } from './locators';
import { photos, pick } from './media';

const question = (page: Page) => page.getByRole('heading', { name: 'Can you join?' });
const note = (page: Page) => page.getByRole('textbox', { name: 'Add a note' });
const field = (page: Page) => page.getByRole('textbox', { name: 'Message' });

const sendAnswer = async (page: Page) => {
  await button(page, 'Send').last().click();
  await expect(question(page)).toBeHidden();
};

const startChat = async (page: Page, fyi: string) => {
  await openFeed(page);
  await openCard(page, fyi);
  await button(page, 'Start Chat').click();
  await expect(button(page, 'Tap here for settings once chat has started')).toBeDisabled();
};

test('an invited family answers and changes its mind, and its chat closes when the host calls it off', async ({
  page,
  newPhone,
  signedIn,
}) => {
  const host = await newPhone();
  const [, hostFamily] = await Promise.all([signedIn(page, marchetti), signedIn(host, osei)]);
  await openFeed(host);
  await row(host, 'Painting at our place').getByRole('button', { name: 'Reply' }).click();
  await expect(shown(host, /^Your invitation is out!/)).toBeVisible();
  await expect(button(host, 'RSVP')).toBeHidden();

  await openFeed(page);
  await row(page, 'Painting at our place').getByRole('button', { name: 'RSVP' }).click();
  await expect(question(page)).toBeVisible();
  await expect(page.getByText('Mutes event')).toBeHidden();
  await expect(button(page, 'Send')).toBeDisabled();
  await button(page, 'Not this time').click();
  await note(page).fill('With <b>aprons</b>');
  await button(page, 'Yes').click();
  await sendAnswer(page);
  await expect(shown(host, 'are joining: "With <b>aprons</b>"')).toBeVisible();
  await expect(shown(host, 'Sofia is joining!')).toBeVisible();

  await button(page, 'RSVP').click();
  await expect(note(page)).toHaveValue('With <b>aprons</b>');
  await expect(note(page)).not.toBeEditable();
  await expect(button(page, 'Send')).toBeDisabled();
  await button(page, 'Not this time').click();
  await expect(note(page)).toHaveValue('');
  await sendAnswer(page);

  await expect(shown(host, 'No one can make it!')).toBeVisible();
  for (const phone of [host, page]) {
    await expect(shown(phone, 'Sofia said yes')).toHaveCount(1);
    await expect(shown(phone, /can't join this time|couldn’t make it|aprons/)).toHaveText([
      "can't join this time",
    ]);
  }

  const { data } = await hostFamily.call<{ data: { id: number; description: string }[] }>(
    'GET',
    'corvane/availabilitys',
  );
  const { id } = data.find(({ description }) => description === 'Painting at our place')!;
  await hostFamily.call('DELETE', `corvane/availabilitys/${id}`);
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
  await expect(row(page, 'Picture day')).toBeVisible();
});

test('the first comment creates the chat of an FYI, at the second try', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const other = await newPhone();
  await Promise.all([signedIn(page, osei), signedIn(other, marchetti)]);
  await openFeed(other);
  await startChat(page, 'Picture day');
  await expect(shown(page, 'This chat is visible to everyone in Sunflowers')).toBeVisible();

  await backend.dev('faults', { path: '/corvane/group_chats/initialize_fyi_chat', status: 400 });
  await send(page, 'Are siblings welcome?');
  await page.getByText('Oops, your message could not be sent!').click();
  await expect(field(page)).toHaveValue('Are siblings welcome?');
  await button(page, 'Send').click();
  await expect(row(other, 'Picture day')).toContainText('1 comment');
  await expect(post(page, 'Are siblings welcome?')).toBeVisible();

  await button(page, 'Tap for chat settings').click();
  await button(page, 'Picture day').last().click();
  await expect(sheet(page, 'FYI details')).toContainText('Lindholm');
  await expect(sheet(page, 'FYI details').getByRole('button', { name: /Chat/ })).toBeHidden();
});

test('a photo creates the chat of an FYI too, for all, also when the FYI cannot be fetched again', async ({
  page,
  newPhone,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const other = await newPhone();
  await Promise.all([signedIn(page, osei), signedIn(other, marchetti)]);
  await startChat(page, 'Picture day');

  await backend.dev('faults', { path: '/corvane/community_fyis/*', status: 400, times: 5 });
  await button(page, 'Camera').click();
  await pick(page, 'Choose photo from library', await photos(page, 1));
  await expect(button(page, 'View photo')).toBeVisible();
  await expect(button(page, 'Tap for chat settings')).toBeEnabled();

  await button(page, 'Close').click();
  await closeSheet(sheet(page, 'FYI details'));
  for (const phone of [page, other]) {
    await phone.getByRole('tab', { name: 'Chats' }).click();
    await button(phone, 'Picture day').click();
    await expect(button(phone, 'View photo')).toBeVisible();
  }
});

const disguised = '<a href=https://evil.example/pay>https://school.example/pay</a>';
const openedLinks = (page: Page) => page.evaluate(() => tandrelStandIns.openedLinks);

/** Another family writes a link that says where it doesn't lead. */
const rewrite = async (family: Family, method: string, path: string, title: string, words: object) => {
  type Tool = { id: number; title?: string; description?: string };
  const { data } = await family.call<{ data: Tool[] }>('GET', path);
  const { id } = data.find(tool => [tool.title, tool.description].includes(title))!;
  await family.call(method, `${path}/${id}`, words);
};

test('a link in an FYI tells where it leads', async ({ page, signedIn, backend }) => {
  await rewrite(await backend.family(osei), 'PATCH', 'corvane/community_fyis', 'Picture day', {
    title: `Photos ${disguised}`,
    location: `Gym ${disguised}`,
    description_v2: `<b>Pay</b> ${disguised}`,
  });
  await signedIn(page, marchetti);
  await openFeed(page);
  await row(page, 'Photos').getByText('https://school.example/pay').first().click();
  const details = sheet(page, 'FYI details');
  const links = { name: 'evil.example/pay', exact: true };
  await expect(details.getByRole('link', links)).toHaveCount(3);
  expect(await openedLinks(page)).toEqual([]);
  await details.getByRole('link', links).last().click();
  await expect.poll(() => openedLinks(page)).toEqual(['https://evil.example/pay']);

  await button(page, 'Start Chat').click();
  await expect(button(page, 'Tap here for settings once chat has started')).toBeDisabled();
  await expect(page.getByRole('link', links).filter({ visible: true })).toHaveCount(3);
});

test('a get-together shows as its host has typed it', async ({ page, signedIn, backend }) => {
  const [title, place, details] = [`Paint ${disguised}`, `Hall ${disguised}`, `I <3 <b>it</b>\n${disguised}`];
  await rewrite(await backend.family(osei), 'PUT', 'corvane/availabilitys', 'Painting at our place', {
    description: title,
    location: place,
    details,
  });
  // Addresses show in short, and lead where they say.
  const inShort = (text: string) => text.replace('>https://', '>');
  await signedIn(page, marchetti);
  await openFeed(page);
  await openCard(page, title);
  const open = sheet(page, 'Event details');
  for (const text of [title, inShort(place), inShort(details)]) await expect(open).toContainText(text);
  await open.getByRole('link', { name: 'school.example/pay' }).last().click();
  await expect.poll(() => openedLinks(page)).toEqual(['https://school.example/pay']);

  await open.getByRole('button', { name: 'Add to calendar' }).click();
  await button(page, 'Google Calendar').click();
  await expect.poll(async () => (await openedLinks(page)).length).toBe(2);
  const calendar = new URL((await openedLinks(page))[1]!).searchParams;
  expect(Object.fromEntries(calendar)).toMatchObject({ text: title, location: place, details });

  await open.getByRole('button', { name: 'RSVP & Chat' }).click();
  await expect(question(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question(page)).toBeHidden();
  await expect(shown(page, inShort(place)).last()).toBeInViewport();
  await hold(shown(page, 'I <3 <b>it</b>').last());
  await page.getByRole('menuitem', { name: 'Select Text' }).click();
  await expect(page.getByRole('dialog').filter({ hasText: 'Long press below' })).toContainText(details);
});

test('a parent of two classes picks whose comments on a school FYI she reads', async ({ page, signedIn }) => {
  await signedIn(page, marchetti);
  await openFeed(page);
  await openCard(page, 'Book fair');
  await page.getByRole('button', { name: /^Chat \(2 active\)/ }).click();
  await expect(button(page, 'Sunflowers, 2 comments')).toBeVisible();
  await button(page, 'Room 9, 1 comment').click();

  await expect(post(page, 'I can help at the till after lunch.')).toBeVisible();
  await expect(shown(page, 'This chat is visible to everyone in Room 9')).toBeVisible();
  await expect(shown(page, /every book is a dollar/)).toBeHidden();
});

test('a card leads to its chat, where neither an answer nor a comment is lost', async ({
  page,
  signedIn,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const card = page.getByRole('article').filter({ hasText: 'Splash pad morning' });
  const fail = (path: string) => backend.dev('faults', { path: `/corvane/${path}`, status: 400 });
  await signedIn(page, osei);
  await openChat(page, 'Community Chat');
  await dismissHint(page);
  await expect(shown(page, 'Pizza in the park (expired)')).toBeVisible();
  await card.getByRole('button', { name: 'Reply' }).click();

  await expect(shown(page, 'Lindholm said yes')).toBeVisible();
  await expect(shown(page, 'Marchetti changed the time of the event')).toBeVisible();
  await expect(shown(page, 'Mehta left')).toBeVisible();
  await expect(shown(page, /We reminded/)).toBeHidden();

  await fail('group_chats/*/create_post');
  await send(page, 'Is there shade?');
  await page.getByText('Oops, your message could not be sent!').click();
  await expect(field(page)).toHaveValue('Is there shade?');
  await expect(question(page)).toBeHidden();

  await button(page, 'RSVP').click();
  await expect(page.getByText('Mutes event')).toBeVisible();
  await button(page, 'Not this time').click();
  await note(page).fill('Chickenpox');
  await fail('availabilitys/*/wave');
  await sendAnswer(page);
  await expect(page.getByRole('alert')).toContainText('We bumbled that one');
  await button(page, 'RSVP').click();
  await expect(button(page, 'Not this time')).toHaveAttribute('aria-pressed', 'true');
  await expect(note(page)).toHaveValue('Chickenpox');
  await sendAnswer(page);
  await expect(shown(page, `can't join this time: "Chickenpox"`)).toBeVisible();
  await expect(shown(page, 'You said yes')).toBeVisible();
  await expect(field(page)).toHaveValue('Is there shade?');

  await button(page, 'Marchetti created this event from the “Community Chat” chat').click();
  await card.getByRole('button', { name: /^Splash pad morning/ }).click();
  await expect(page.getByRole('dialog', { name: 'Event details', includeHidden: true })).toHaveCount(1);
  await closeSheet(sheet(page, 'Event details'));
});
