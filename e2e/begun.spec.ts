import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { gardenOf, hold, openChat, post } from './chatSteps';
import { marchetti, osei } from './families';
import { openCard, openFeed } from './feedSteps';
import { chatsOf, e164, expect, test, type Backend, type Family } from './fixtures';
import { fillInGetTogether } from './hostingSteps';
import { button, field, heading } from './locators';
import { selectMember, showProfile } from './profileSteps';

type Thing = {
  family: string;
  open(page: Page): Promise<void>;
  begin(page: Page): Promise<void>;
  isThere(page: Page): Promise<void>;
};

type Interruption = {
  happen(page: Page, family: Family, backend: Backend): Promise<void>;
  /** Leads back; without it the thing is opened anew. */
  goBack?(page: Page): Promise<unknown>;
};

const things = {
  'a message': {
    family: marchetti,
    open: page => openChat(page, 'Garden crew'),
    begin: page => field(page, 'Message').fill('Who has the key'),
    isThere: page => expect(field(page, 'Message')).toHaveValue('Who has the key'),
  },
  'the edit of a message': {
    family: marchetti,
    open: async page => {
      await openChat(page, 'Garden crew');
      await hold(post(page, 'Bring gloves'));
      await page.getByRole('menuitem', { name: 'Edit' }).click();
    },
    begin: page => field(page, 'Edit message').fill('Bring boots'),
    isThere: page => expect(field(page, 'Edit message')).toHaveValue('Bring boots'),
  },
  'the note of an answer': {
    family: osei,
    open: async page => {
      await openFeed(page);
      await openCard(page, 'Splash pad morning');
      await button(page, /^Chat/).click();
      await button(page, 'RSVP').last().click();
    },
    begin: async page => {
      await button(page, 'Not this time').click();
      await field(page, 'Add a note').fill('Chickenpox');
    },
    isThere: page => expect(field(page, 'Add a note')).toHaveValue('Chickenpox'),
  },
  'a new FYI': {
    family: marchetti,
    open: async page => {
      await button(page, 'Create').click();
      await button(page, /^Add a Community FYI/).click();
    },
    begin: page => page.getByRole('textbox', { name: 'Title' }).fill('Lantern walk'),
    isThere: page => expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Lantern walk'),
  },
  'a child': {
    family: marchetti,
    open: async page => {
      await showProfile(page);
      await selectMember(page, 'Sofia');
      await button(page, 'Edit').click();
    },
    begin: page => field(page, 'Food preferences and restrictions').fill('No olives'),
    isThere: page => expect(field(page, 'Food preferences and restrictions')).toHaveValue('No olives'),
  },
} satisfies Record<string, Thing>;

const interruptions = {
  "another chat's alert": {
    happen: async (page, family, backend) => {
      const other = await backend.family(family.phone === e164(osei) ? marchetti : osei);
      const direct = (await chatsOf(other)).find(({ type }) => type === 'GCDM')!.id;
      await other.call('POST', `corvane/group_chats/${direct}/create_post`, { text: 'Are you coming?' });
      await page.getByRole('alert').filter({ hasText: 'Are you coming?' }).click();
      await expect(post(page, 'Are you coming?')).toBeVisible();
    },
    goBack: page => button(page, 'Close').last().click(),
  },
  'a daily summary': {
    happen: async page => {
      await page.evaluate(() =>
        tandrelStandIns.openNotification({ data: { 'action-type': 'daily-summary' } }),
      );
      await expect(page.getByRole('tab', { name: 'Feed' })).toHaveAttribute('aria-selected', 'true');
    },
  },
  "the other adult's change": {
    // On a phone of her own: nobody is told of what they have changed themselves.
    happen: async (_page, { phone }, backend) => {
      const other = await backend.family(phone.replace('+1', ''));
      const me = await other.call<{ family_members: { id: number; name: string }[] }>(
        'GET',
        'corvane_auth/user/me',
      );
      const { id } = me.family_members.find(({ name }) => name === 'Sofia')!;
      await other.call('PATCH', `corvane/family_members/${id}`, { food_allergies: 'Nuts' });
    },
    goBack: page => expect(field(page, 'Food allergies and intolerances')).toHaveValue('Nuts'),
  },
} satisfies Record<string, Interruption>;

const pairs: [keyof typeof things, ...(keyof typeof interruptions)[]][] = [
  ['a message', 'a daily summary'],
  ['the edit of a message', "another chat's alert"],
  ['the note of an answer', 'a daily summary'],
  ['a new FYI', "another chat's alert", 'a daily summary'],
  ['a child', "another chat's alert", "the other adult's change"],
];

for (const [what, ...reasons] of pairs) {
  test(`${what} is still there after ${reasons.join(' and ')}`, async ({ page, signedIn, backend }) => {
    const thing: Thing = things[what];
    await backend.dev('flags', {
      phone: e164(thing.family),
      directory_chat_onboarding_num_shown: 99,
      community_fyi_faq_num_shown: 99,
    });
    const family = await signedIn(page, thing.family);
    if (what === 'the edit of a message') {
      const garden = await gardenOf(family);
      await family.call('POST', `corvane/group_chats/${garden}/create_post`, { text: 'Bring gloves' });
    }

    await thing.open(page);
    await thing.begin(page);
    for (const reason of reasons) {
      const { happen, goBack = thing.open }: Interruption = interruptions[reason];
      await happen(page, family, backend);
      await goBack(page);
      await thing.isThere(page);
    }
  });
}

test('what is begun in one chat is neither shown nor sent in another', async ({
  page,
  signedIn,
  backend,
}) => {
  await backend.dev('flags', {
    phone: e164(marchetti),
    directory_chat_onboarding_num_shown: 99,
    event_creation_onboarding_num_shown: 99,
  });
  await signedIn(page, marchetti);
  const other = await backend.family(osei);
  const chats = await chatsOf(other);
  const [garden, run] = ['Garden crew', 'School run'].map(
    name => chats.find(({ topic }) => topic === name)!.id,
  );
  const host = async () => {
    await button(page, 'Add to chat').click();
    await button(page, /^Host an Event/).click();
    await expect(field(page, 'Title')).toBeEmpty();
  };
  const share = async (title: string, invitees: number) => {
    await fillInGetTogether(page, title);
    await button(page, 'Select invitees').click();
    await expect(page.getByText(`${invitees} selected`)).toBeVisible();
    await button(page, 'Next').click();
    await button(page, 'Share').click();
    await expect(heading(page, 'Does this look right?')).toBeHidden();
  };

  await openChat(page, 'Garden crew');
  await host();
  await field(page, 'Title').fill('Bean harvest');
  await other.call('POST', `corvane/group_chats/${run}/create_post`, { text: 'Whose bike is this?' });
  await page.getByRole('alert').filter({ hasText: 'Whose bike is this?' }).click();
  await host();
  await share('Bike check', 6);

  await button(page, 'Close').click();
  await expect(field(page, 'Title')).toHaveValue('Bean harvest');
  await share('Bean harvest', 3);
  const sent = await backend.bodiesSent('POST', '/corvane/availabilitys');
  expect(sent.map(body => [body.description, body.group_chat])).toEqual([
    ['Bean harvest', garden],
    ['Bike check', run],
  ]);
});
