import type { Locator, Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { gardenOf } from './chatSteps';
import { lindholm, marchetti, osei } from './families';
import { chatsOf, e164, expect, test as base, type Family } from './fixtures';
import { button, heading } from './locators';

const test = base.extend<{ inChats(page: Page, number: string): Promise<Family> }>({
  inChats: async ({ backend, signedIn }, provide) => {
    await provide(async (page, number) => {
      // Or a hint would cover the first chat.
      await backend.dev('flags', { phone: e164(number), directory_chat_onboarding_num_shown: 1 });
      const family = await signedIn(page, number);
      await chatsTab(page).click();
      return family;
    });
  },
});

const chatsTab = (page: Page) => page.getByRole('tab', { name: 'Chats' });
const family = (page: Page, name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name}`) });
const topicField = (page: Page) => page.getByRole('textbox', { name: 'Chat topic' });
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

/** A list that is still scrolling takes no press. */
const reach = async (target: Locator) => {
  await target.evaluate(element => element.scrollIntoView({ block: 'center' }));
  await target.click();
};

const openSettings = async (page: Page, chat: string) => {
  await reach(button(page, chat).first());
  await button(page, 'Chat settings').click();
};

const chooseCommunity = async (page: Page, from: string, to: string) => {
  await button(page, from).click();
  await page.getByRole('radio', { name: to }).click();
};

test('a parent starts a group chat, at the second try', async ({
  page,
  newPhone,
  inChats,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const otherPhone = await newPhone();
  const [own, first, second] = await Promise.all([
    inChats(page, marchetti),
    inChats(otherPhone, osei),
    backend.family(lindholm),
  ]);

  await button(page, 'New Chat').click();
  await expect(shown(page, 'None selected')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await reach(family(page, 'Osei'));
  await reach(family(page, 'Lindholm'));
  await button(page, 'Next').click();

  await topicField(page).fill('a b');
  await expect(button(page, 'Create')).toBeDisabled();
  await expect(page.getByText('At least 3 characters required')).toBeVisible();
  await topicField(page).fill('Bake sale ');
  await backend.dev('faults', { method: 'POST', path: '/corvane/group_chats', status: 400 });
  await button(page, 'Create').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(topicField(page)).toHaveValue('Bake sale ');
  await expect(heading(page, 'Participants (2)')).toBeVisible();

  await button(page, 'Create').click();
  await expect(heading(page, 'Bake sale')).toBeVisible();
  expect(await backend.lastBody('POST', '/corvane/group_chats')).toEqual({
    creator: own.id,
    memberships: [first, second, own].map(({ id }) => ({ user: id })),
    topic: 'Bake sale',
  });
  await button(page, 'Close').click();
  await expect(button(page, 'New Chat')).toBeVisible();
  await expect(button(page, 'Bake sale')).toBeVisible();
  await expect(button(otherPhone, 'Bake sale')).toBeVisible();
});

test('choices outlast a change of community, and "Select all" touches only the listed', async ({
  page,
  inChats,
}) => {
  await inChats(page, marchetti);
  await button(page, 'New Chat').click();
  await family(page, 'Brennan').click();
  await chooseCommunity(page, 'Maplewood Elementary', 'Room 9');

  await family(page, 'Select all').click();
  await expect(shown(page, '6 selected')).toBeVisible();
  await family(page, 'Zhao').click();
  await expect(family(page, 'Select all')).toBeChecked({ indeterminate: true });
  await family(page, 'Select all').click();
  await family(page, 'Clear all').click();
  await expect(shown(page, '1 selected')).toBeVisible();
});

test('a direct message has settings once it has a message', async ({ page, inChats }) => {
  const own = await inChats(page, marchetti);
  const before = await chatsOf(own);

  await button(page, 'New Chat').click();
  await reach(family(page, 'Jansen'));
  await button(page, 'Next').click();
  await button(page, 'DM Jansen').click();
  await expect(heading(page, 'Jansen')).toBeVisible();
  await expect(button(page, 'Chat settings')).toBeHidden();
  expect(await chatsOf(own)).toHaveLength(before.length);

  await page.getByRole('textbox', { name: 'Message' }).fill('Hello!');
  await button(page, 'Send').click();
  await button(page, 'Chat settings').click();
  await expect(heading(page, 'DM Settings')).toBeVisible();
  await button(page, 'Mute').click();
  await button(page, 'Always').click();
  await expect(button(page, 'Unmute')).toBeEnabled();
});

test('one family renames a chat and adds a third, another leaves it', async ({
  page,
  newPhone,
  inChats,
  backend,
  expectReports,
}) => {
  test.slow();
  expectReports(/status code 400/);
  const otherPhone = await newPhone();
  await Promise.all([inChats(page, marchetti), inChats(otherPhone, osei)]);
  await Promise.all([openSettings(page, 'Garden crew'), openSettings(otherPhone, 'Garden crew')]);
  await expect(button(page, 'Exit chat')).toBeDisabled();
  await expect(button(otherPhone, 'Exit chat')).toBeEnabled();
  await expect(button(otherPhone, 'Exit chat')).toHaveAccessibleDescription(/^Marcus will lose this chat/);
  await expect(button(otherPhone, 'Edit')).toBeHidden();

  await button(page, 'Edit').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await topicField(page).fill('Garden gang');
  await button(page, 'Save').click();
  await expect(heading(otherPhone, 'Garden gang')).toBeVisible();

  await button(page, 'Add participants').click();
  await expect(family(page, 'Osei')).toBeChecked();
  await expect(family(page, 'Osei')).toBeDisabled();
  await reach(family(page, 'Lindholm'));
  await expect(shown(page, '4 selected')).toBeVisible();
  await button(page, 'Save').click();
  await expect(shown(page, '5 families')).toBeVisible();

  await backend.dev('faults', { path: '/corvane/group_chats/*/exit_chat', status: 400 });
  await reach(button(otherPhone, 'Exit chat'));
  await expect(button(otherPhone, 'Garden gang')).toBeVisible();
  await button(otherPhone, 'Retry').click();
  await expect(button(otherPhone, 'Garden gang')).toBeHidden();
  await expect(chatsTab(otherPhone)).toHaveAttribute('aria-selected', 'true');

  await expect(shown(page, '4 families')).toBeVisible();
  await button(page, 'Back').click();
  await expect(shown(page, 'Osei left').last()).toBeVisible();
});

test('a chat that vanishes takes its own screens along, and no others', async ({
  page,
  inChats,
  backend,
}) => {
  await inChats(page, osei);
  await openSettings(page, 'Garden crew');
  await expect(heading(page, 'Chat Settings')).toBeVisible();

  const creator = await backend.family(marchetti);
  const id = await gardenOf(creator);
  await creator.call('PUT', `corvane/group_chats/${id}`, { memberships: [{ user: creator.id }] });
  await expect(button(page, 'New Chat')).toBeVisible();
  await expect(chatsTab(page)).toHaveAttribute('aria-selected', 'true');
});

test('a chat is archived from its settings, but not that of a community', async ({ page, inChats }) => {
  await inChats(page, marchetti);
  await openSettings(page, 'Community Chat');
  await expect(shown(page, 'Sunflowers')).toBeVisible();
  for (const [entry, reason] of [
    ['Archive chat', 'This is the default community chat and cannot be archived'],
    ['Exit chat', 'Tied to membership in Sunflowers'],
  ] as const) {
    await expect(button(page, entry)).toBeDisabled();
    await expect(button(page, entry)).toHaveAccessibleDescription(reason);
  }
  await button(page, 'Back').click();
  await button(page, 'Close').click();

  await openSettings(page, 'School run');
  await reach(button(page, 'Archive chat'));
  await expect(button(page, 'New Chat')).toBeVisible();
  await expect(button(page, 'School run')).toBeHidden();
  await page.getByRole('button', { name: 'Maplewood Elementary, Active' }).click();
  await page.getByRole('radio', { name: 'Archived chats' }).click();
  await openSettings(page, 'School run');
  await expect(button(page, 'Unarchive chat')).toBeEnabled();
});

const openRoles = async (page: Page) => {
  await reach(page.getByRole('link', { name: 'tap here to change your role.' }));
  await expect(button(page, 'Update')).toBeDisabled();
};

test('a buddy copies the address of Quillet, then gives up the role', async ({ page, inChats }) => {
  await inChats(page, lindholm);
  await openSettings(page, 'Newsletter fyis');
  await expect(heading(page, 'Quillet Instructions')).toBeVisible();
  await button(page, 'Copy Quillet email').click();
  await expect(page.getByText('Copied to clipboard')).toBeVisible();
  expect(await page.evaluate(() => tandrelStandIns.copiedTexts)).toEqual([
    'sunflowers@quillet.tandrel.example',
  ]);

  await openRoles(page);
  await family(page, 'Sunflowers').click();
  await button(page, 'Update').click();
  await expect(button(page, 'New Chat')).toBeVisible();
  await expect(button(page, 'Newsletter fyis')).toBeHidden();
  // Only possible once the spinner has gone.
  await button(page, 'New Chat').click();
});

test('a full community takes no buddy, and a new role leaves the channel open', async ({
  page,
  inChats,
  backend,
}) => {
  await inChats(page, marchetti);
  await openSettings(page, 'Newsletter fyis');
  await openRoles(page);
  await expect(family(page, 'Room 9')).toBeDisabled();

  await family(page, 'Sunflowers').click();
  await button(page, 'Update').click();
  await expect(button(page, 'Update')).toBeHidden();
  await openRoles(page);
  await expect(family(page, 'Sunflowers')).toBeChecked();
  expect(await backend.lastBody('POST', '/corvane/family_members/*/add_directory_role')).toMatchObject({
    type: 'RP',
  });
});
