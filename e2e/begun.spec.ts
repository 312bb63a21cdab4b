/*
 * These Playwright journeys check that what is begun in a form outlasts an interruption and stays
 * with the chat it was begun in. Two tables, one of things to begin and one of interruptions, are
 * joined by a list of pairs, and each pair becomes one test that opens, begins, interrupts, goes
 * back and looks again. The tests after them write their steps out, since most hold several forms
 * open above one another. Other families act through backend calls, not through a second page.
 * Flags are set before signing in.
 */
import type { Page } from '@playwright/test';

import type {} from '../src/platform/standIns';
import { chooseSlot, setStart } from './careSteps';
import { gardenOf, hold, openChat, post } from './chatSteps';
import { marchetti, nguyenWalsh, osei } from './families';
import { openCard, openFeed } from './feedSteps';
import { chatsOf, e164, expect, test, type Backend, type Family } from './fixtures';
import { fillInGetTogether, tomorrow } from './hostingSteps';
import { button, field, heading, shown } from './locators';
import { pickDay } from './pickers';
import { selectMember, showProfile } from './profileSteps';

/**
 * The open step must work from the start and also from where an interruption leaves the page,
 * because it doubles as the way back. isThere asserts instead of answering, so a lost text rejects
 * its promise.
 */
type Thing = {
  family: string;
  open(page: Page): Promise<void>;
  begin(page: Page): Promise<void>;
  isThere(page: Page): Promise<void>;
};

/**
 * The family passed in is the one signed in on the page.
 */
type Interruption = {
  happen(page: Page, family: Family, backend: Backend): Promise<void>;
  /** Leads back; without it the thing is opened anew. */
  goBack?(page: Page): Promise<unknown>;
};

/**
 * With satisfies each entry is checked against Thing while the keys stay literal, so a misspelt
 * name in the pairs does not compile.
 */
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
      // Playwright refuses to click when several buttons match, so the one latest in the document
      // is named.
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
      // The sender must be someone else than the family on the page. When Osei is signed in
      // Marchetti writes, otherwise Osei does.
      const other = await backend.family(family.phone === e164(osei) ? marchetti : osei);
      // The chat comes from the sender's list, but the signed-in family has to belong to it too,
      // or no alert would appear.
      const direct = (await chatsOf(other)).find(({ type }) => type === 'GCDM')!.id;
      await other.call('POST', `corvane/group_chats/${direct}/create_post`, { text: 'Are you coming?' });
      await page.getByRole('alert').filter({ hasText: 'Are you coming?' }).click();
      // Seeing the post proves that the page has really moved to the other chat before the way
      // back is tried.
      await expect(post(page, 'Are you coming?')).toBeVisible();
    },
    // Closes only what came on top, so the form beneath has to reappear with its text and is not
    // opened a second time.
    goBack: page => button(page, 'Close').last().click(),
  },
  'a daily summary': {
    happen: async page => {
      await page.evaluate(() =>
        tandrelStandIns.openNotification({ data: { 'action-type': 'daily-summary' } }),
      );
      // Without this wait the thing could be opened anew while the page is still on its way to the
      // feed.
      await expect(page.getByRole('tab', { name: 'Feed' })).toHaveAttribute('aria-selected', 'true');
    },
  },
  "the other adult's change": {
    // On a phone of her own: nobody is told of what they have changed themselves.
    happen: async (_page, { phone }, backend) => {
      // The family's phone carries the country code, whereas backend.family is given the bare
      // number, so the prefix comes off. The same number leads to the same family.
      const other = await backend.family(phone.replace('+1', ''));
      const me = await other.call<{ family_members: { id: number; name: string }[] }>(
        'GET',
        'corvane_auth/user/me',
      );
      // The change is addressed by id, so the child is looked up by name. It has to be the child
      // whose form is open.
      const { id } = me.family_members.find(({ name }) => name === 'Sofia')!;
      // This is another field than the one being typed in, so the form has to take in the news and
      // still keep the unsaved text beside it.
      await other.call('PATCH', `corvane/family_members/${id}`, { food_allergies: 'Nuts' });
    },
    // The form never closed, so there is nowhere to go back to. Waiting for the new value makes
    // sure the change has arrived; otherwise the check could pass before anything happened.
    goBack: page => expect(field(page, 'Food allergies and intolerances')).toHaveValue('Nuts'),
  },
} satisfies Record<string, Interruption>;

/**
 * Each row starts with a thing, followed by its interruptions in the order they happen within one
 * test. The other adult's change fits only the child, as its way back looks for a field of that
 * form.
 */
const pairs: [keyof typeof things, ...(keyof typeof interruptions)[]][] = [
  ['a message', 'a daily summary'],
  ['the edit of a message', "another chat's alert"],
  ['the note of an answer', 'a daily summary'],
  ['a new FYI', "another chat's alert", 'a daily summary'],
  ['a child', "another chat's alert", "the other adult's change"],
];

// The last row, for example, gives the title "a child is still there after another chat's alert
// and the other adult's change".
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
      // The message has to exist before the chat is opened, and it is posted as the signed-in
      // family so that it is their own to edit.
      const garden = await gardenOf(family);
      await family.call('POST', `corvane/group_chats/${garden}/create_post`, { text: 'Bring gloves' });
    }

    await thing.open(page);
    await thing.begin(page);
    for (const reason of reasons) {
      // The annotation is needed because the daily summary has no goBack in its inferred type.
      // Where it is absent, the default opens the thing again.
      const { happen, goBack = thing.open }: Interruption = interruptions[reason];
      await happen(page, family, backend);
      await goBack(page);
      // Checking after each interruption, not just at the end, shows which of them lost the text.
      await thing.isThere(page);
    }
  });
}

// The two halves expect opposite things: a new FYI comes back with its title, while an existing
// child comes back with the stored value and not with "No olives".
test("the system's way back keeps what is new, and no change to what is stored", async ({
  page,
  signedIn,
  backend,
}) => {
  await backend.dev('flags', { phone: e164(marchetti), community_fyi_faq_num_shown: 99 });
  await signedIn(page, marchetti);
  // Leaves the form open for the second time, so the caller can look at it straight away.
  const beginAndGoBack = async ({ open, begin }: Thing) => {
    await open(page);
    await begin(page);
    await page.keyboard.press('Escape');
    // A button takes no second press within a second.
    await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 1000)));
    await open(page);
  };

  await beginAndGoBack(things['a new FYI']);
  await things['a new FYI'].isThere(page);
  // The form has to go first, since opening the child starts from the profile.
  await button(page, 'Close').click();

  await beginAndGoBack(things['a child']);
  await expect(field(page, 'Food preferences and restrictions')).toHaveValue('Plain pasta, any fruit');
});

// Two forms are open at once, one per chat, and the one begun last is sent first. The first must
// then still hold its title and go to its own chat.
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
  // Tapping the alert opens the chat on top of whatever the page shows, which is how the journey
  // gets from one chat to the other with a form still open.
  const readNews = async (chat: number, text: string) => {
    await other.call('POST', `corvane/group_chats/${chat}/create_post`, { text });
    await page.getByRole('alert').filter({ hasText: text }).click();
    await expect(post(page, text)).toBeVisible();
  };
  const host = async () => {
    await button(page, 'Add to chat').click();
    await button(page, /^Host an Event/).click();
    // An empty title shows that nothing has leaked in from the form of the other chat.
    await expect(field(page, 'Title')).toBeEmpty();
  };
  const share = async (title: string, invitees: number) => {
    await fillInGetTogether(page, title);
    await button(page, 'Select invitees').click();
    // The two chats give different numbers, six for the school run and three for the garden crew,
    // so the count also tells whose members the form invites.
    await expect(page.getByText(`${invitees} selected`)).toBeVisible();
    await button(page, 'Next').click();
    await button(page, 'Share').click();
    // Sharing is over once the review has gone; going on earlier would race the request.
    await expect(heading(page, 'Does this look right?')).toBeHidden();
  };

  await openChat(page, 'Garden crew');
  await host();
  await field(page, 'Title').fill('Bean harvest');
  await readNews(run!, 'Whose bike is this?');
  await host();
  await share('Bike check', 6);

  // Closing the school run uncovers the garden form that was left beneath it.
  await button(page, 'Close').click();
  await expect(field(page, 'Title')).toHaveValue('Bean harvest');
  // Reading the chat moves it from beneath the form, which leads back to it all the same.
  await readNews(garden!, 'Is Sunday fine?');
  await button(page, 'Close').click();
  await share('Bean harvest', 3);
  await expect(heading(page, 'Garden crew')).toBeVisible();
  const sent = await backend.bodiesSent('POST', '/corvane/availabilitys');
  // The latest request comes first: the bike check was shared before the bean harvest and is
  // therefore second.
  expect(sent.map(body => [body.description, body.group_chat])).toEqual([
    ['Bean harvest', garden],
    ['Bike check', run],
  ]);
});

test('an FYI begun for one class is neither shown nor published in another', async ({
  page,
  signedIn,
  backend,
}) => {
  await backend.dev('flags', {
    phone: e164(osei),
    directory_chat_onboarding_num_shown: 99,
    community_fyi_faq_num_shown: 99,
  });
  const own = await chatsOf(await signedIn(page, osei));
  const swimmer = await backend.family(nguyenWalsh);
  // The chat has to be one both families are in, so that one can post there and the other gets the
  // alert.
  const shared = (await chatsOf(swimmer)).find(
    chat => chat.default_chat_subtype === 'C' && own.some(({ id }) => id === chat.id),
  )!;
  const add = async () => {
    await button(page, 'Add to chat').click();
    await button(page, /^Add a Community FYI/).click();
    await expect(field(page, 'Title')).toBeEmpty();
  };
  const publish = async () => {
    await button(page, 'Start date').click();
    // Here the picker goes away by itself once a day is chosen, so there is no sheet to close
    // before sharing.
    await pickDay(page, tomorrow, { closesItself: true });
    await button(page, 'Share').click();
  };

  await page.getByRole('tab', { name: 'Chats' }).click();
  await button(page, 'Community Chat').filter({ hasText: 'Sunflowers' }).click();
  await add();
  await field(page, 'Title').fill('Lice in class');
  await swimmer.call('POST', `corvane/group_chats/${shared.id}/create_post`, { text: 'Is the pool open?' });
  await page.getByRole('alert').filter({ hasText: 'Is the pool open?' }).click();
  await add();
  await field(page, 'Title').fill('Swim gala');
  await publish();
  // The card's label starts with the class, so the anchored pattern proves where the FYI went and
  // not merely that it exists.
  await expect(button(page, /^Minnows Swim gala/)).toBeVisible();

  await button(page, 'Close').click();
  await expect(field(page, 'Title')).toHaveValue('Lice in class');
  await publish();
  await expect(button(page, /^Sunflowers Lice in class/)).toBeVisible();
});

// The first acceptance is left with 3:05 PM unsent while the second is finished at 10:15 AM, then
// it is taken up again.
test('two care asks are accepted each at its own time', async ({ page, signedIn, backend }) => {
  await backend.dev('flags', { phone: e164(marchetti), directory_chat_onboarding_num_shown: 99 });
  await signedIn(page, marchetti);
  const other = await backend.family(osei);
  const accept = async (details: RegExp) => {
    await button(page, details).click();
    await button(page, 'Say yes').click();
    await expect(button(page, 'Start time')).toBeVisible();
  };
  const confirm = async () => {
    await button(page, 'Confirm').click();
    await expect(shown(page, 'Accepted by you')).toBeVisible();
  };

  await openChat(page, 'Garden crew');
  await accept(/Nia naps until three/);
  await chooseSlot(page, 0, '3:05 PM');
  // The second ask is made only now, so that its alert arrives in the middle of the first
  // acceptance. Its id later separates the two answers.
  const { data: ask } = await other.call<{ data: { id: number } }>('POST', 'corvane/care_asks', {
    parent_group_chat: await gardenOf(other),
    details: 'A trip to the dentist',
    slot_options: [{ slot_date: tomorrow.format('YYYY-MM-DD'), slot_in_day: 1 }],
  });
  await page.getByRole('alert').click();
  await accept(/A trip to the dentist/);
  // This ask offers a single slot, so setting the time is enough.
  await setStart(page, '10:15 AM');
  await confirm();

  await button(page, 'Close').click();
  await expect(heading(page, 'Garden crew')).toBeVisible();
  // The first press leaves the accepted ask for its chat, and this one leaves that chat for the
  // unfinished acceptance beneath.
  await button(page, 'Close').click();
  await expect(button(page, 'Start time, 3:05 PM')).toBeVisible();
  await confirm();
  const answersTo = (id: number | '*') => backend.bodiesSent('POST', `/corvane/care_asks/${id}/fulfill`);
  expect(await answersTo(ask.id)).toMatchObject([{ slot_start_time: '10:15' }]);
  // Arrays must match in length too, so exactly two answers were sent, the newest listed first.
  expect(await answersTo('*')).toMatchObject([{ slot_start_time: '15:05' }, { slot_start_time: '10:15' }]);
});
