/*
 * Plays one school week on three phones, from the invitation of a new family to its signing out.
 * The days are steps of a single test and build on each other: the account, the chosen community
 * and the open chats carry over from one day to the next. What one family does is mostly checked
 * on another's phone, which shows that it travelled through the backend. Those checks also pace
 * the test, as a phone acts only after the news it needs has arrived.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import type {} from '../src/platform/standIns';
import { chooseSlot, pickSlot } from './careSteps';
import { dismissHint, post, send } from './chatSteps';
import { chooseCommunity } from './directory';
import { marchetti, osei } from './families';
import { openFeed, row, sheet } from './feedSteps';
import { e164, expect, home, test } from './fixtures';
import { fillInGetTogether, startHosting } from './hostingSteps';
import { button, field, heading, shown } from './locators';
import { photos, pick } from './media';
import { pickDay } from './pickers';
import { selectMember, setting, showProfile, spinnerGone } from './profileSteps';
import {
  beginSetUp,
  childMonth,
  childName,
  choosePhoto,
  giveEmail,
  inviteLinkTo,
  next,
  option,
  passNameAndPhoto,
} from './setUpSteps';

/**
 * The same number is typed as bare digits and read back as +1 200-300-0020 when the Oseis send the
 * invitation, so all three must change together.
 */
const newcomer = '(200) 300-0020';

/**
 * Finds the chat only while Sunflowers is the chosen community, because the button is filtered by
 * that name.
 */
const openClassChat = async (page: Page) => {
  await page.getByRole('tab', { name: 'Chats' }).tap();
  await button(page, 'Community Chat').filter({ hasText: 'Sunflowers' }).tap();
};

/** By the system's back, since a toast may lie over the close button. */
const leaveChat = async (page: Page) => {
  await spinnerGone(page);
  await page.keyboard.press('Escape');
  await expect(home(page)).toBeVisible();
};

// The Novaks are new, and have the small phone.
test.use({ viewport: { width: 360, height: 640 } });

test('the first school week of a new family', async ({ page: novaks, newPhone, signedIn, backend }) => {
  // Triples the time limit, as a whole week on three phones outlasts that of an ordinary test.
  test.slow();
  const [oseis, marchettis] = await Promise.all([newPhone(), newPhone()]);
  // The small screen set above is meant for the Novaks alone, so the other two phones get a larger
  // one.
  for (const phone of [oseis, marchettis]) await phone.setViewportSize({ width: 390, height: 844 });
  // Set before these two sign in, so that the chat hint already counts as shown to them. In the
  // class chat only the Novaks have a hint to dismiss.
  for (const number of [osei, marchetti]) {
    await backend.dev('flags', { phone: e164(number), directory_chat_onboarding_num_shown: 1 });
  }
  // Results keep the order of the calls, so the second is the Marchettis' family. It is needed
  // later for the link to Room 9.
  const [, leaders] = await Promise.all([signedIn(oseis, osei), signedIn(marchettis, marchetti)]);

  await test.step('Monday: the Oseis invite the Novaks, who set themselves up', async () => {
    await button(oseis, 'Create').tap();
    await button(oseis, /^Invite families/).tap();
    await button(oseis, 'Sunflowers').tap();
    await oseis.getByRole('switch', { name: 'Save app images to camera roll' }).tap();
    await button(oseis, 'Invite by phone number').tap();
    await button(oseis, 'Not now').tap();
    await oseis.getByRole('textbox', { name: /^Add by/ }).fill('2003000020');
    await button(oseis, 'Invite +1 200-300-0020').tap();
    await oseis.getByRole('textbox', { name: 'First name' }).fill('Jana');
    await oseis.getByRole('textbox', { name: 'Last name' }).fill('Novak');
    await next(oseis);
    // The invitation must be in place before the Novaks begin, since their set-up is expected to
    // name the class they were invited to.
    await expect(shown(oseis, 'have been added to the group Sunflowers')).toBeVisible();

    await beginSetUp(novaks, newcomer);
    await expect(shown(novaks, 'Sunflowers (Maplewood Elementary)')).toBeVisible();
    await button(novaks, "Let's go").tap();
    await giveEmail(novaks, 'jana@example.com');
    await passNameAndPhoto(novaks);
    // The whole sentence has to fit on the small screen, not just a part of it.
    await expect(shown(novaks, 'a random cat photo')).toBeInViewport({ ratio: 1 });
    await choosePhoto(novaks, /Add child's/);
    await childName(novaks).fill('Milo');
    // Makes the child six years old. Month and year are typed as six digits with no separator.
    await childMonth(novaks).fill(dayjs().subtract(6, 'year').format('MMYYYY'));
    await next(novaks);
    await expect(field(novaks, 'First name of child 1')).toHaveValue('Milo');
    await next(novaks);
    // This choice and the button after it are worked by keyboard, so the set-up is also tried
    // without touch.
    await option(novaks, 'Planner').press('Space');
    await button(novaks, 'Finish').press('Enter');
    await expect(shown(oseis, 'just joined Tandrel')).toBeVisible();
    await expect(home(novaks)).toBeVisible();
  });

  await test.step('Tuesday: they join a second class by its link, and say hello with photos', async () => {
    // The link is fetched first and handed over as an argument, because code run inside the page
    // cannot see the test's variables.
    await novaks.evaluate(link => tandrelStandIns.openReferral(link), await inviteLinkTo(leaders, 'Room 9'));
    await button(novaks, 'Yes').tap();
    await expect(shown(novaks, 'You were added to Room 9')).toBeVisible();

    // Joining Room 9 must not leave it chosen, or the next line would look for the Sunflowers chat
    // in vain.
    await chooseCommunity(novaks, 'Room 9', 'Sunflowers');
    await Promise.all([novaks, oseis, marchettis].map(openClassChat));
    await dismissHint(novaks);
    await send(novaks, 'Hello from Milo’s family!');
    await button(novaks, 'Add to chat').tap();
    await button(novaks, 'Add a photo or video').tap();
    await pick(novaks, 'Choose photo from library', await photos(novaks, 4));
    // Seeing the fourth of four on another phone proves that the whole set arrived, not only the
    // first photo.
    await expect(button(oseis, 'View photo 4 of 4')).toBeVisible();
    await send(oseis, 'Welcome, Jana!');
    await expect(post(novaks, 'Welcome, Jana!')).toBeInViewport();
  });

  await test.step('Wednesday: the Marchettis host a get-together, and the Novaks say yes', async () => {
    // The Marchettis still have the class chat open from Tuesday, so hosting starts from there.
    await startHosting(marchettis, 'Add to chat');
    await fillInGetTogether(marchettis);
    await button(marchettis, 'Select invitees').tap();
    await next(marchettis);
    await button(marchettis, 'Share').tap();

    await expect(button(novaks, /^Kite afternoon/).first()).toBeVisible();
    // The chat lies over the tabs, so it has to be left before the feed can be opened.
    await leaveChat(novaks);
    await openFeed(novaks);
    await row(novaks, 'Kite afternoon').getByRole('button', { name: 'RSVP' }).tap();
    await button(novaks, 'Yes').tap();
    await field(novaks, 'Add a note').fill('We have a dragon kite');
    // More than one button may bear this name while the note is open, and the last one in the page
    // is the one wanted.
    await button(novaks, 'Send').last().tap();
    await expect(shown(novaks, /are joining: "We have a dragon kite"/)).toBeVisible();
    // Answering from the feed ends in a chat, so the Novaks have to go back once more before
    // Thursday.
    await leaveChat(novaks);
  });

  await test.step('Thursday: they swap care with the Oseis', async () => {
    await openClassChat(novaks);
    await button(novaks, 'Add to chat').tap();
    await button(novaks, 'Swap care').tap();
    await dismissHint(novaks);
    await expect(heading(novaks, 'Give and get care, easy peasy!')).toBeHidden();
    await pickSlot(novaks, 2, 'Morning');
    await next(novaks);
    // Both steps ask for a slot in the same way. Without this wait, the second pick could still
    // land in the first step.
    await expect(heading(novaks, 'When can you return the favor?')).toBeVisible();
    await pickSlot(novaks, 3, 'Lunchtime');
    await next(novaks);
    await field(novaks, 'Details').fill('Milo brings his own lunch');
    await next(novaks);
    await button(novaks, 'Share').tap();

    // The Oseis' chat has been open since Tuesday, so the proposal appears there without any
    // navigation.
    await button(oseis, /^Swap care proposed by .*Novak/).tap();
    await button(oseis, 'Say yes').tap();
    // The Oseis settle a time within each offered part of the day: 9:30 within the morning, then
    // 12:15 within lunchtime for the care given in return.
    await chooseSlot(oseis, 0, '9:30 AM');
    await next(oseis);
    await expect(heading(oseis, 'When do you want care?')).toBeVisible();
    await chooseSlot(oseis, 0, '12:15 PM');
    await button(oseis, 'Review').tap();
    await button(oseis, 'Accept').tap();
    await expect(button(novaks, /^Swap care .*Accepted by 🎉 Osei/)).toBeVisible();
    await leaveChat(novaks);
  });

  await test.step('Friday: they add an FYI for the class', async () => {
    await button(novaks, 'Create').tap();
    await button(novaks, /^Add a Community FYI/).tap();
    await button(novaks, 'Select a community').tap();
    await novaks.getByRole('radio', { name: 'Sunflowers', exact: true }).tap();
    await field(novaks, 'Title').fill('Bake sale');
    await button(novaks, /^Start date/).tap();
    await pickDay(novaks, dayjs().add(4, 'day'), { closesItself: true });
    await button(novaks, 'Share').tap();
    // The Marchettis reach the new FYI through the message that pops up on their phone, which
    // tests the news and its link together. A first-use hint covers the sheet and must go before
    // the title is checked.
    await shown(marchettis, 'Novak added an FYI: Bake sale').tap();
    await dismissHint(marchettis);
    await expect(sheet(marchettis, 'FYI details').getByText('Bake sale')).toBeInViewport();
  });

  await test.step('Saturday: they fill in their profile, and sign out', async () => {
    await showProfile(novaks);
    await button(novaks, 'Edit').tap();
    await field(novaks, 'Pets').fill('A hamster called Biscuit');
    await button(novaks, 'Save').press('Enter');
    await expect(shown(novaks, 'A hamster called Biscuit')).toBeVisible();
    await selectMember(novaks, 'Milo');

    await setting(novaks, 'Log out');
    await expect(shown(novaks, 'joyful parenting')).toBeVisible();
    // Counting to zero is stricter than checking for hidden: the home screen must be gone from the
    // page, not merely covered by the welcome.
    await expect(home(novaks)).toHaveCount(0);
  });
});
