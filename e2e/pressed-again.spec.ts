/*
 * Loses the answer to a saving request that the backend has already carried out, has the parent
 * press again, and checks that the backend holds one record and not two. The table of flows says
 * how to fill a form, which request to cut off and how to read back what was made. The loop at the
 * end crosses it with four ways of pressing again: unchanged, after other news, with a corrected
 * form, and for another thing, where two records are right. Control runs from opening the form
 * through the lost answer and the second press to the closed form, and then to the backend's own
 * lists.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import type {} from '../src/platform/standIns';
import { chooseSlot, pickSlot, setStart } from './careSteps';
import { openChat } from './chatSteps';
import { chooseCommunity, scrollGridToEnd, searchField, showDirectory } from './directory';
import { haddad, lindholm, marchetti, osei } from './families';
import { openCard, openFeed } from './feedSteps';
import { chatsOf, e164, expect, test, type Backend, type Family } from './fixtures';
import { button, field, heading } from './locators';
import { pickDay } from './pickers';
import { choosePhoto, selectMember, setting, showProfile } from './profileSteps';

// On a bad network a request reaches the server and its answer is lost. The parent presses again.

type Flow = {
  family: string;
  /** The request whose answer is lost. */
  method: string;
  /**
   * Tested against the pathname alone, so a query string plays no part and a pattern can end in
   * `$`. The method is compared separately, because a list and its creation can share a path.
   */
  path: RegExp;
  /** Opens the form and fills it up to the last press. */
  open(page: Page): Promise<void>;
  /** The label of the last press. */
  save: string;
  /** Leads back to it where a question has closed with the press. */
  reopen?(page: Page): Promise<void>;
  /** Changes what was filled in. */
  correct?(page: Page): Promise<void>;
  /** Begins another thing once the phone's back has led out of the form. */
  another?(page: Page): Promise<void>;
  /** The form is closed. */
  done(page: Page): Promise<void>;
  /** What must be there exactly once. */
  made(family: Family, backend: Backend): Promise<unknown[]>;
  /**
   * Fields of the one record after a corrected second press; other fields are ignored. Usually
   * they hold the correction, but where it comes too late they hold the first values: the accepted
   * care ask stays at 18:00:00 though 7:00 PM was chosen.
   */
  corrected?: Record<string, unknown>;
  /** Tells that the correction came too late. */
  notice?: RegExp;
  /** The news of it closes the form by itself. */
  isRemoval?: boolean;
};

/**
 * One loose shape for the care asks, availabilities and FYIs that `listed` fetches. The texts are
 * optional, so the filters below must cope with a record that lacks them.
 */
type Tool = {
  creator: number;
  description?: string;
  details?: string;
  title?: string;
  visibility_selections?: object[];
};
type Community = { name: string; profile?: { links: { description: string }[] } };
type Me = {
  directories: Community[];
  directories_not_part_of: Community[];
  family_members: { name: string }[];
};

const listed = async (family: Family, kind: string) =>
  (await family.call<{ data: Tool[] }>('GET', `corvane/${kind}`)).data;
const recordOf = (family: Family) => family.call<Me>('GET', 'corvane_auth/user/me');
/**
 * Joins both lists, so a class or a link is found whether or not the family belongs to that
 * community.
 */
const communitiesOf = async (family: Family) => {
  const { directories, directories_not_part_of: others } = await recordOf(family);
  return [...directories, ...others];
};

/**
 * A deletion leaves no record to count. This turns "it is gone" into a list of one and "it is
 * still there" into an empty list, so deletions pass through the same length check as creations.
 */
const asOne = (isDone: boolean) => (isDone ? ['done'] : []);
const title = (page: Page) => page.getByRole('textbox', { name: 'Title' });
const firstName = (page: Page) => field(page, 'First name (required)');
/**
 * The ask is opened both by another family and by the Oseis themselves, so the label may end in
 * their name or in "You".
 */
const oseisAsk = /^Care ask from .*(Osei|You)/;

/**
 * Escape plays the part of the phone's back, one screen for each step. The count must fit the
 * depth of the form: too few steps leave the old form open.
 */
const goBack = async (page: Page, steps: number) => {
  for (let step = 0; step < steps; step++) await page.keyboard.press('Escape');
};

const askForCare = async (page: Page) => {
  await button(page, 'Add to chat').click();
  await button(page, 'Ask for care').click();
};

const flows: Record<string, Flow> = {
  'a new chat': {
    family: marchetti,
    method: 'POST',
    path: /group_chats\/?$/,
    open: async page => {
      await page.getByRole('tab', { name: 'Chats' }).click();
      await button(page, 'New Chat').click();
      for (const name of [/^Osei/, /^Brennan/]) await page.getByRole('checkbox', { name }).click();
      await button(page, 'Next').click();
      await field(page, 'Chat topic').fill('Bake sale');
    },
    save: 'Create',
    correct: page => field(page, 'Chat topic').fill('Cake sale'),
    // Two steps back leave the topic and the choice of families. The second chat takes the name
    // "Cake sale", so that `made` finds it beside "Bake sale" and counts two.
    another: async page => {
      await goBack(page, 2);
      await button(page, 'New Chat').click();
      await page.getByRole('checkbox', { name: /^Nguyen/ }).click();
      await button(page, 'Next').click();
      await field(page, 'Chat topic').fill('Cake sale');
    },
    done: page => expect(page.getByRole('heading', { name: /^(Bake|Cake) sale$/ })).toBeVisible(),
    // Matches the first topic and the corrected one. If the second press made a new chat instead
    // of changing the first, both would be found and the count would be 2, not 1.
    made: async family => (await chatsOf(family)).filter(({ topic }) => /^(Bake|Cake) sale$/.test(topic)),
    corrected: { topic: 'Cake sale' },
  },
  'a chat renamed': {
    family: marchetti,
    method: 'PUT',
    path: /group_chats\/\d+$/,
    open: async page => {
      await openChat(page, 'Garden crew');
      await button(page, 'Chat settings').click();
      await button(page, 'Edit').click();
      await field(page, 'Chat topic').fill('Garden gang');
    },
    save: 'Save',
    correct: page => field(page, 'Chat topic').fill('Garden club'),
    done: page => expect(heading(page, 'Chat Settings')).toBeVisible(),
    // The old topic "Garden crew" does not match, so a rename that never took hold gives an empty
    // list.
    made: async family => (await chatsOf(family)).filter(({ topic }) => /^Garden (gang|club)$/.test(topic)),
    corrected: { topic: 'Garden club' },
  },
  'a care ask': {
    family: marchetti,
    method: 'POST',
    path: /care_asks\/?$/,
    open: async page => {
      await openChat(page, 'Garden crew');
      await askForCare(page);
      await pickSlot(page, 2, 'Morning');
      await button(page, 'Next').click();
      await field(page, 'Details').fill('Dentist at nine');
      await button(page, 'Next').click();
    },
    save: 'Share',
    // Goes back from the summary to the details and forward again. Earlier screens stay mounted,
    // so `last()` takes the button of the screen on top.
    correct: async page => {
      await button(page, 'Back').last().click();
      await field(page, 'Details').fill('Dentist at ten');
      await button(page, 'Next').last().click();
    },
    // Three steps back lead through the details and the slots to the chat. The new text begins
    // with "Dentist" too, so `made` counts both asks.
    another: async page => {
      await goBack(page, 3);
      await askForCare(page);
      await button(page, 'Next').click();
      await field(page, 'Details').fill('Dentist again');
      await button(page, 'Next').last().click();
    },
    done: page => expect(heading(page, 'Does this look right?')).toBeHidden(),
    made: async family =>
      (await listed(family, 'care_asks')).filter(({ details }) => details?.startsWith('Dentist')),
    corrected: { details: 'Dentist at ten' },
  },
  'a care ask accepted': {
    family: marchetti,
    method: 'POST',
    path: /fulfill$/,
    open: async page => {
      await openChat(page, 'Garden crew');
      await button(page, oseisAsk).click();
      await button(page, 'Say yes').click();
      await chooseSlot(page, 0, '6:00 PM');
    },
    save: 'Confirm',
    // This correction comes too late: the server has already taken the acceptance for 6:00 PM. The
    // test therefore expects the first time to stand and the notice to name it.
    correct: page => setStart(page, '7:00 PM'),
    done: page => expect(page.getByText(/accepted by you/i).last()).toBeVisible(),
    // Saying yes is read back as an availability with this description, not from the care ask
    // itself.
    made: async family =>
      (await listed(family, 'availabilitys')).filter(
        ({ description }) => description === 'Care for the Osei kids',
      ),
    corrected: { slot_start_time: '18:00:00' },
    notice: /^You said yes to .*, 6:00/,
  },
  'a care ask deleted': {
    family: osei,
    method: 'DELETE',
    path: /care_asks\/\d+$/,
    open: async page => {
      await openChat(page, 'Garden crew');
      await button(page, oseisAsk).click();
      await button(page, 'Delete').click();
    },
    save: 'Delete care ask',
    isRemoval: true,
    // The question closes with the first press, so it must be opened again before "Delete care
    // ask" can be pressed. `button` matches the whole name, so "Delete" does not catch that longer
    // label.
    reopen: page => button(page, 'Delete').click(),
    done: page => expect(heading(page, 'Garden crew')).toBeVisible(),
    // Holds when no ask by this family is left; asks by other families do not matter.
    made: async family =>
      asOne((await listed(family, 'care_asks')).every(({ creator }) => creator !== family.id)),
  },
  'a guest added to a get-together': {
    family: marchetti,
    method: 'PUT',
    path: /availabilitys\/\d+$/,
    open: async page => {
      await openFeed(page);
      await openCard(page, 'Splash pad morning');
      await button(page, 'Invitees').click();
      await button(page, 'Edit').click();
      await page.getByRole('checkbox', { checked: false }).nth(1).click();
    },
    save: 'Save',
    done: page => expect(button(page, 'Save')).toBeHidden(),
    // Counts the get-together once its list of invitees has exactly six entries. Without the new
    // guest, or with a guest entered twice, the length differs and the result is empty.
    made: async family =>
      (await listed(family, 'availabilitys')).filter(
        tool => tool.description === 'Splash pad morning' && tool.visibility_selections?.length === 6,
      ),
  },
  'a known family added to a class': {
    family: lindholm,
    method: 'POST',
    path: /add_existing_user_to_directory$/,
    open: async page => {
      await showDirectory(page);
      await scrollGridToEnd(page);
      await button(page, 'Invite a family').click();
      await page.getByRole('switch', { name: 'Save app images to camera roll' }).click();
      await button(page, 'Invite by phone number').click();
      await button(page, 'Not now').click();
      await page.getByRole('textbox', { name: 'Add by' }).fill('2003000005');
    },
    save: 'Add to group: Haddad',
    done: page => expect(page.getByText('Haddad have been added to the group Sunflowers')).toBeVisible(),
    // Looks up the invited family by phone, and not the one that invites, and keeps it if
    // Sunflowers is among its directories.
    made: async family => {
      const { registered } = await family.call<{ registered: Me[] }>(
        'POST',
        'corvane_auth/user/registered_users',
        { phones: [e164(haddad)] },
      );
      return registered.filter(({ directories }) => directories.some(({ name }) => name === 'Sunflowers'));
    },
  },
  'an FYI': {
    family: marchetti,
    method: 'POST',
    path: /community_fyis\/?$/,
    open: async page => {
      await button(page, 'Create').click();
      await button(page, /^Add a Community FYI/).click();
      await button(page, 'Select a community').click();
      await page.getByRole('radio', { name: 'Sunflowers', exact: true }).click();
      await title(page).fill('Lantern walk');
      await button(page, /^Start date/).click();
      // Three days ahead may fall in the next month: from June 29 it is July 2, and `pickDay`
      // presses "Next month" once. The sheet closes with the pick, so no backdrop is pressed.
      await pickDay(page, dayjs().add(3, 'day'), { closesItself: true });
    },
    save: 'Share',
    correct: page => title(page).fill('Lantern parade'),
    done: page => expect(title(page)).toHaveCount(0),
    made: async family =>
      (await listed(family, 'community_fyis')).filter(fyi => /^Lantern/.test(fyi.title ?? '')),
    corrected: { title: 'Lantern parade' },
  },
  "a link in a school's profile": {
    family: osei,
    method: 'POST',
    path: /add_link$/,
    open: async page => {
      await chooseCommunity(page, 'All communities', 'Sunflowers');
      await page.getByRole('button', { name: /School Profile$/ }).click();
      await page.getByRole('tab', { name: 'Links', exact: true }).click();
      await button(page, 'Add a link').click();
      // A handler that neither answers nor continues leaves the request pending, so the test does
      // not depend on a real page at that address.
      await page.route('https://example.com/bus', () => {});
      await field(page, 'Link').fill('example.com/bus');
      await field(page, 'Description').fill('Bus times');
    },
    save: 'Add',
    correct: page => field(page, 'Description').fill('Bus routes'),
    done: page => expect(field(page, 'Description')).toHaveCount(0),
    // Gathers the links of all communities the family's record lists. A community without a
    // profile adds nothing.
    made: async family =>
      (await communitiesOf(family)).flatMap(({ profile }) =>
        (profile?.links ?? []).filter(({ description }) => description.startsWith('Bus')),
      ),
    corrected: { description: 'Bus routes' },
  },
  'a class': {
    family: haddad,
    method: 'POST',
    path: /corvane\/directories\/?$/,
    open: async page => {
      await showDirectory(page);
      await button(page, 'Community settings').click();
      await button(page, 'Add community in 3rd grade').click();
      await field(page, 'Name').fill('Owls');
      await field(page, 'Approximate number of families').fill('12');
    },
    save: 'Save',
    correct: page => field(page, 'Name').fill('Foxes'),
    done: page => expect(field(page, 'Name')).toHaveCount(0),
    made: async family => (await communitiesOf(family)).filter(({ name }) => /^(Owls|Foxes)$/.test(name)),
    corrected: { name: 'Foxes' },
  },
  'a new school': {
    family: osei,
    method: 'POST',
    path: /setup_directory_structure$/,
    open: async page => {
      await button(page, 'Create').click();
      await button(page, 'Create a new community').click();
      await page.getByRole('checkbox', { name: 'Preschool' }).click();
      await field(page, 'What is the name of the school?').fill('Acorns');
      await field(page, 'What zipcode is the school in?').fill('97205');
      await button(page, 'Next').click();
      await field(page, 'Add class (e.g. Greens) in Acorns').fill('Greens');
      // Enter adds the class to the list, after which its field is called "Name of Greens", as the
      // correction relies on.
      await page.keyboard.press('Enter');
    },
    save: 'Next',
    correct: async page => {
      await field(page, 'Name of Greens').fill('Blues');
      await page.keyboard.press('Enter');
    },
    done: page => expect(button(page, /^(Greens|Blues), Upcoming$/)).toBeVisible(),
    // Counts the class and not the school, since the class is what the correction renames.
    made: async family => (await communitiesOf(family)).filter(({ name }) => /^(Greens|Blues)$/.test(name)),
    corrected: { name: 'Blues' },
  },
  'a child': {
    family: marchetti,
    method: 'POST',
    path: /family_members\/?$/,
    open: async page => {
      await showProfile(page);
      await button(page, 'Add a family member').press('Enter');
      await button(page, 'Add a child').click();
      await page.getByRole('button', { name: /profile photo/ }).click();
      await choosePhoto(page);
      await firstName(page).fill('Bruno');
      // Types key by key, so the field handles each character as it would from a keyboard; `fill`
      // would set the whole value at once.
      await field(page, 'Month & year of birth (required)').pressSequentially('5/2021');
    },
    save: 'Save',
    correct: page => firstName(page).fill('Bruna'),
    done: page => expect(page.getByRole('button', { name: /^Brun[ao], / })).toBeVisible(),
    made: async family =>
      (await recordOf(family)).family_members.filter(({ name }) => /^Brun[ao]$/.test(name)),
    corrected: { name: 'Bruna' },
  },
  'a child deleted': {
    family: marchetti,
    method: 'DELETE',
    path: /family_members\/\d+$/,
    open: async page => {
      await showProfile(page);
      await selectMember(page, 'Sofia');
      await button(page, 'Edit').click();
      await button(page, 'Delete child member').click();
    },
    save: 'Yes',
    isRemoval: true,
    reopen: page => button(page, 'Delete child member').click(),
    done: page => expect(heading(page, 'About our family')).toBeVisible(),
    made: async family =>
      asOne((await recordOf(family)).family_members.every(({ name }) => name !== 'Sofia')),
  },
  'a family reported': {
    family: osei,
    method: 'POST',
    path: /feedback$/,
    open: async page => {
      await showDirectory(page);
      await searchField(page).fill('Marchetti');
      await searchField(page).blur();
      await page.getByRole('button', { name: /^Marchetti\b/ }).click();
      await setting(page, 'Report Marchetti');
    },
    save: 'Report',
    reopen: page => setting(page, 'Report Marchetti'),
    done: page => expect(page.getByText('Thanks for letting us know!')).toBeVisible(),
    // Reads all feedback the backend holds, without a filter, so a report from anywhere else would
    // upset the count.
    made: (_, backend) => backend.dev<object[]>('feedback'),
  },
};

for (const [name, flow] of Object.entries(flows)) {
  for (const way of ['unchanged', 'after other news', 'corrected', 'for another thing'] as const) {
    // A flow without the step has no such test, rather than one that passes without trying it.
    if (way === 'corrected' && !flow.correct) continue;
    if (way === 'for another thing' && !flow.another) continue;

    test(`${name}: pressed again ${way}, done ${way === 'for another thing' ? 'twice' : 'once'}`, async ({
      page,
      signedIn,
      backend,
      expectReports,
    }) => {
      expectReports(/Network Error/);
      await backend.dev('flags', {
        phone: e164(flow.family),
        directory_chat_onboarding_num_shown: 99,
        community_fyi_faq_num_shown: 99,
        care_ask_onboarding_num_shown: 99,
      });
      const family = await signedIn(page, flow.family);
      await flow.open(page);
      // Cuts the websocket, so that news of the saved record does not reach the form before the
      // second press. Removals also have their polling left unanswered, as that news would close
      // the form. Code 1006 is WebSocket's abnormal closure.
      if (way !== 'after other news') {
        await backend.dev('sockets/hold', { phone: family.phone });
        await backend.dev('sockets/close', { phone: family.phone, code: 1006 });
        // Without its websocket the phone asks for the news every ten seconds.
        if (flow.isRemoval) await page.route(/user\/me\?/, () => {});
      }

      // A locator is looked up anew at each use, so this one serves both presses, even when the
      // form was left and opened again in between. The filter and `last()` choose the button on
      // the top screen.
      const save = button(page, flow.save).filter({ visible: true }).last();
      // Kept in a constant because `unroute` must be given the same function that `route` got.
      const isLost = ({ pathname }: URL) => flow.path.test(pathname);
      // The order makes the case: `fetch` waits until the server has answered, and `abort` then
      // shows the page a network failure. Aborting first would mean that nothing was saved, and
      // the second press would prove nothing.
      await page.route(isLost, async route => {
        if (route.request().method() !== flow.method) return route.fallback();
        await route.fetch();
        return route.abort();
      });
      await save.click();
      await expect(page.getByRole('alert')).toContainText(/lost your connection|Failed to save/);
      // Must follow the alert and precede the second press, whose answer would otherwise be lost
      // as well.
      await page.unroute(isLost);

      if (way === 'after other news') {
        // Changes a field that the flows do not touch, then sends the app to the background and
        // back, so that it returns to a family record that differs from the one it had.
        await family.call('PATCH', 'corvane_auth/user/me', { join_us_in: 'Hikes' });
        await page.evaluate(() => tandrelStandIns.changeAppState('background'));
        await page.evaluate(() => tandrelStandIns.changeAppState('active'));
      }
      // After news of a removal the form has closed by itself and there is nothing left to press.
      // Otherwise the form is changed first and a closed question reopened after that, so the
      // button is there for the press.
      if (way !== 'after other news' || !flow.isRemoval) {
        if (way === 'corrected') await flow.correct?.(page);
        if (way === 'for another thing') await flow.another?.(page);
        await flow.reopen?.(page);
        await save.click();
      }

      if (way === 'corrected' && flow.notice) await expect(page.getByText(flow.notice)).toBeVisible();
      await flow.done(page);
      // Reads the backend once, without retrying, so it must come after `done` has waited for the
      // form to close.
      const made = await flow.made(family, backend);
      expect(made).toHaveLength(way === 'for another thing' ? 2 : 1);
      if (way === 'corrected' && flow.corrected) expect(made[0]).toMatchObject(flow.corrected);
    });
  }
}
