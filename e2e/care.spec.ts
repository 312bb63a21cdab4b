/*
 * These journeys take care asks, offers and swaps from the first tap to the event in the feed,
 * usually on several phones at once. A fixture signs a family in and opens the garden chat; from
 * there one phone acts and the others are watched for what reaches them. Some tests change, delete
 * or refuse a request while another phone is halfway through accepting it. Expected slot dates are
 * read from the backend before the request is altered, because the tests compare what is sent with
 * them.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { chooseSlot, days, pickSlot, setStart, slots } from './careSteps';
import { openChat, post, send } from './chatSteps';
import { marchetti, nguyenWalsh, osei } from './families';
import { openCard, row } from './feedSteps';
import { e164, expect, test as base, type Backend, type Family } from './fixtures';
import { button, heading, pressAgain } from './locators';
import { closeSheet, pickTime } from './pickers';

/**
 * The fixture hands out a function instead of a page, so that one test can bring several phones
 * into the chat, each as another family.
 */
const test = base.extend<{ inGarden(page: Page, number: string): Promise<Family> }>({
  inGarden: async ({ backend, signedIn }, provide) => {
    await provide(async (page, number) => {
      // Or a hint would cover the chat.
      await backend.dev('flags', { phone: e164(number), directory_chat_onboarding_num_shown: 1 });
      const family = await signedIn(page, number);
      await openChat(page, 'Garden crew');
      return family;
    });
  },
});

/**
 * What lies hidden in the document does not count. The exact option matters for strings alone; a
 * regular expression matches as written.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
const details = (page: Page) => page.getByRole('textbox', { name: 'Details' });
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

/**
 * The same card names the family to others and says "You" to the family itself, so one pattern
 * serves all phones.
 */
const oseisAsk = /^Care ask from .*(Osei|You)/;
/** By its details: a family can have an accepted swap of its own further up. */
const marchettisSwap = /^Swap care .* We live next to the park/;

/** Its hint is the header's own button. */
const careChat = (page: Page) => button(page, 'Tap for care settings');

/** One day on, with a finger that rests before it lifts. */
const dragToNextDay = async (page: Page) => {
  // Hovering scrolls the carousel into view and rests the pointer on its middle, so the box
  // measured next stays valid and the drag starts from there.
  await days(page).hover();
  const { x, y, width, height } = (await days(page).boundingBox())!;
  const tomorrow = Number(await days(page).getAttribute('aria-valuenow')) + 1;
  // Finds the chosen day's label by its number, the last word of the value text with two digits: a
  // text ending in 7 is looked up as "07". It reads the value anew at each call, so it follows the
  // carousel.
  const middleOfTomorrow = async () => {
    const day = (await days(page).getAttribute('aria-valuetext'))!.replace(/.* /, '').padStart(2, '0');
    const box = (await days(page).getByText(day, { exact: true }).boundingBox())!;
    return Math.round(box.x + box.width / 2);
  };

  await page.mouse.down();
  // Moves left by four fifths of a fifth of the width, 62.4 pixels for a width of 390. The eight
  // steps make it a drag with positions in between, not a single jump.
  await page.mouse.move(x + width / 2 - 0.8 * (width / 5), y + height / 2, { steps: 8 });
  // The day that stands in the middle is the chosen one, although the carousel has not come to rest.
  await expect(days(page)).toHaveAttribute('aria-valuenow', String(tomorrow));
  // A finger lifted straight out of the movement could send the carousel further than one day.
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 300)));
  await page.mouse.up();
  // After the lift the carousel has to settle with the chosen day in the middle, and the value
  // must not have moved on.
  await expect.poll(middleOfTomorrow).toBe(Math.round(x + width / 2));
  await expect(days(page)).toHaveAttribute('aria-valuenow', String(tomorrow));
};

/**
 * The error text in the body is what the toast is expected to show. Set it just before the request
 * that should fail; the next attempt is expected to succeed.
 */
const failOnce = (backend: Backend, method: string, path: string) =>
  backend.dev('faults', { method, path: `/corvane/${path}`, status: 400, body: { user_error: 'Not now.' } });

/** Of the family's own open tool. Counting days from today would go wrong when midnight passes. */
const slotDatesOf = async (family: Family, kind: 'care_asks' | 'care_swaps') => {
  type Tool = { creator: number; fulfilled_by?: number | null; slot_options: { slot_date: string }[] };
  const { data } = await family.call<{ data: Tool[] }>('GET', `corvane/${kind}`);
  // Both null and a missing value mean that nobody has accepted yet.
  const own = data.find(({ creator, fulfilled_by: helper }) => creator === family.id && !helper);

  // Keeps the stored order, which callers rely on when they take dates by position.
  return own!.slot_options.map(({ slot_date: date }) => date);
};

/** The backend then gives all its slots new ids. */
const rewriteDetails = async (family: Family, kind: 'care_asks' | 'care_swaps', text: string) => {
  type Tool = { id: number; creator: number; fulfilled_by?: number | null; slot_options: object[] };
  const { data } = await family.call<{ data: Tool[] }>('GET', `corvane/${kind}`);
  const { id, slot_options } = data.find(({ creator, fulfilled_by: by }) => creator === family.id && !by)!;
  // The slots are sent back as they came, so for the reader only the text differs.
  await family.call('PUT', `corvane/${kind}/${id}`, { details: text, slot_options });
};

/**
 * Expects a phone that shows the care request above the garden chat: the first press uncovers the
 * chat, the second leaves it.
 */
const expectInFeed = async (page: Page, titles: string[]) => {
  await button(page, 'Close').click();
  await expect(heading(page, 'Garden crew')).toBeVisible();
  await button(page, 'Close').click();
  await page.getByRole('tab', { name: 'Feed' }).click();

  for (const title of titles) {
    const card = page.getByRole('button', { name: title }).first();
    // The feed draws only what is near.
    await expect(async () => {
      // The wheel acts on what is under the pointer, so it is placed over the feed first. The
      // search only goes down; a title further up than the one before it could be missed.
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, 300);
      await expect(card).toBeAttached({ timeout: 1000 });
    }).toPass();
  }
};

// Three families look at the same ask: the one who wrote it, the one who accepts it, and a third
// who only watches.
test('a family talks an ask over, says yes, and hears that it is called off', async ({
  page,
  newPhone,
  inGarden,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const [asker, third] = await Promise.all([newPhone(), newPhone()]);
  await inGarden(page, marchetti);
  // The second stored date is what the first slot on offer is later expected to send.
  const [, nextDate] = await slotDatesOf(await inGarden(asker, osei), 'care_asks');
  await inGarden(third, nguyenWalsh);
  await button(asker, oseisAsk).click();
  // The author can delete the ask but not accept it.
  await expect(button(asker, 'Delete')).toBeVisible();
  await expect(button(asker, 'Say yes')).toBeHidden();
  await expect(button(third, oseisAsk)).toBeVisible();

  await button(page, oseisAsk).click();
  await expect(careChat(page)).toBeVisible();
  await backend.dev('faults', { method: 'POST', path: '/corvane/group_chats/*/create_post', status: 400 });
  await send(page, 'Does she bring her rabbit?');
  // Tapping the toast brings the unsent text back into the field, so the second attempt needs no
  // typing.
  await toast(page, 'could not be sent').click();
  await expect(page.getByRole('textbox', { name: 'Message' })).toHaveValue('Does she bring her rabbit?');
  await button(page, 'Send').click();
  await expect(post(asker, 'Does she bring her rabbit?')).toBeVisible();

  // On a screen this low the error about the end time could lie out of view, which gives the check
  // for it further down its weight.
  await page.setViewportSize({ width: 360, height: 640 });
  await button(page, 'Say yes').click();
  await expect(slots(page)).toHaveCount(2);
  await expect(button(page, 'Start time')).toBeDisabled();
  // Until a slot is chosen the preview must show no digits, nor the word that date formatting
  // yields for a missing date.
  await expect(page.getByRole('article')).not.toContainText(/\d|Invalid/);
  await chooseSlot(page, 0, '3:05 PM');
  // A look at the wheel fills the field.
  await button(page, 'End time').click();
  await closeSheet(page);
  // The wheel proposes half an hour after the start, so 3:05 becomes 3:35 although nothing was
  // picked.
  await expect(button(page, 'End time, 3:35 PM')).toBeVisible();
  await button(page, 'Clear end time').click();
  await expect(button(page, 'Confirm')).toBeEnabled();
  // The same button was pressed moments ago, and a second press within a second is not taken.
  await pressAgain(button(page, 'End time'), page.getByRole('combobox', { name: 'Hour' }));
  // An end equal to the start is refused as well: 3:05 is not after 3:05.
  await pickTime(page, '3:05 PM');
  await expect(shown(page, 'End time must be after start time')).toBeInViewport({ ratio: 1 });
  await expect(button(page, 'Confirm')).toBeDisabled();
  await pressAgain(button(page, /^End time/), page.getByRole('combobox', { name: 'Hour' }));
  await pickTime(page, '5:00 PM');
  await expect(page.getByRole('article')).toContainText('3:05 - 5:00');
  await button(page, 'Confirm').click();

  await expect(shown(page, '🎉 Accepted by you 🙌')).toBeVisible();
  await expect(shown(asker, '🎉 Accepted by Marchetti 🙌')).toBeVisible();
  // The times picked as 3:05 PM and 5:00 PM travel in 24-hour form.
  expect(await backend.lastBody('POST', '/corvane/care_asks/*/fulfill')).toEqual({
    slot_date: nextDate,
    slot_start_time: '15:05',
    slot_end_time: '17:00',
  });
  await expect(shown(third, '🎉 Marchetti 🙌')).toBeVisible();
  // Once accepted, the ask is no longer something the third family can open.
  await expect(button(third, oseisAsk)).toBeHidden();

  for (const phone of [page, asker]) {
    // With the acceptance the conversation ends for both sides.
    await expect(phone.getByRole('textbox', { name: 'Message' })).toBeHidden();
    await expectInFeed(phone, ['Care for the Osei kids']);
  }

  await openCard(asker, 'Care for the Osei kids');
  await button(asker, 'Invitees').click();
  // Leaving the event is how the asker calls the care off; the helper hears of it by a toast and
  // the third family through the chat.
  await asker.getByText('Exit event').click();
  await expect(toast(page, 'Osei called off the care')).toBeVisible();
  await expect(shown(third, 'Osei deleted their care ask')).toBeVisible();
});

// Both families stand at the review before the swap changes and before either accepts, so one
// succeeds after an error and the other comes too late.
test('a swap is accepted at the second try, and refused to whoever comes later', async ({
  page,
  newPhone,
  inGarden,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const late = await newPhone();
  // One array holds the slots of both directions: the first date belongs to the slot chosen in the
  // first step, the fourth to the one chosen in the second.
  const [givingDate, , , gettingDate] = await slotDatesOf(await backend.family(marchetti), 'care_swaps');

  // Stops short of accepting, so the caller decides who goes first.
  const reachReview = async (phone: Page, number: string) => {
    await inGarden(phone, number);
    await button(phone, marchettisSwap).click();
    await button(phone, 'Say yes').click();
    await chooseSlot(phone, 0, '9:30 AM');
    await button(phone, 'Next').click();
    await expect(shown(phone, 'To be confirmed by Marchetti')).toBeVisible();
    await chooseSlot(phone, 1, '5:15 PM');
    await button(phone, 'Review').click();
    await expect(heading(phone, 'Does this look right ?')).toBeVisible();
  };
  await reachReview(page, osei);
  await reachReview(late, nguyenWalsh);
  // Both reviews were reached with the old slot ids. Accepting must still send the dates and times
  // that were chosen.
  await rewriteDetails(await backend.family(marchetti), 'care_swaps', 'Bring wellies');

  await failOnce(backend, 'POST', 'care_swaps/*/fulfill');
  await button(page, 'Accept').click();
  await expect(toast(page, 'Not now.')).toBeVisible();
  // The list demands exactly two cards in this order, so the failed attempt has changed neither.
  // The day of the month is compared without a leading zero.
  await expect(page.getByRole('article')).toHaveText([
    /Care for the Marchetti kids.*9:30/,
    new RegExp(`Care for the Osei kids.*${dayjs(gettingDate).date()}.*5:15`),
  ]);
  await button(page, 'Accept').click();
  await expect(shown(page, '🎉 Request accepted by you 🙌')).toBeVisible();
  // An end time that was never set is sent as null, not left out.
  expect(await backend.lastBody('POST', '/corvane/care_swaps/*/fulfill')).toMatchObject({
    request: { slot_date: givingDate, slot_start_time: '09:30', slot_end_time: null },
    offer: { slot_date: gettingDate, slot_start_time: '17:15', slot_end_time: null },
  });

  // This review has been open since before the other family accepted.
  await button(late, 'Accept').click();
  await expect(toast(late, 'This care swap has already been accepted.')).toBeVisible();
  await expectInFeed(page, ['Care for the Marchetti kids', 'Care for the Osei kids']);

  // On a narrow phone it needs a second line.
  await page.setViewportSize({ width: 320, height: 640 });
  const time = row(page, 'Care for the Osei kids').getByText(/To be confirmed: 5:15 PM/);
  // No difference between the two widths means that the text wraps instead of being cut off at the
  // side.
  expect(await time.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});

test('a swap is accepted as a gift', async ({ page, inGarden }) => {
  const family = await inGarden(page, osei);
  await button(page, marchettisSwap).click();
  await button(page, 'Say yes').click();
  await chooseSlot(page, 1, '2:00 PM');
  await button(page, 'Next').click();
  // Skips the choice of a time in return, so the review has one card where a full swap has two.
  await button(page, 'No swap needed this time').click();
  await expect(heading(page, 'Does this look right ?')).toBeVisible();
  await expect(page.getByRole('article')).toHaveCount(1);
  await button(page, 'Accept').click();

  await expect(heading(page, 'A gift from You')).toBeVisible();
  const { data } = await family.call<{ data: { description: string }[] }>('GET', 'corvane/availabilitys');
  // A gift makes a single event: the care that is given, with none for the giver's own children.
  expect(data.map(({ description }) => description).filter(title => title.startsWith('Care for'))).toEqual([
    'Care for the Marchetti kids',
  ]);
});

test('an ask is changed while another family is about to accept it', async ({
  page,
  newPhone,
  inGarden,
  backend,
  expectReports,
}) => {
  expectReports(/status code 400/);
  const helper = await newPhone();
  await inGarden(page, osei);
  await inGarden(helper, marchetti);
  await button(helper, oseisAsk).click();
  await button(helper, 'Say yes').click();
  // The helper's choice and time are in place before the ask is edited, so the edit arrives in the
  // middle of the acceptance.
  await chooseSlot(helper, 0, '6:00 PM');

  await button(page, oseisAsk).click();
  await careChat(page).click();
  await button(page, 'Edit').click();
  await expect(heading(page, 'Edit care request')).toBeVisible();
  const picks = button(page, /^Remove /);
  await expect(picks).toHaveCount(3);
  // Another day is needed because the three picks already reach the limit; dinnertime there would
  // be the fourth and is turned down.
  await dragToNextDay(page);
  await button(page, 'Dinnertime').click();
  await expect(toast(page, 'Only 3 slot(s) can be selected')).toBeVisible();
  // Taking one away makes room, and the same tap now succeeds.
  await picks.first().click();
  await button(page, 'Dinnertime').click();
  // A slot that is chosen cannot be chosen twice.
  await expect(button(page, 'Dinnertime')).toBeDisabled();
  await button(page, 'Next').click();

  await expect(details(page)).toHaveValue('Nia naps until three');
  await details(page).fill('a b');
  await expect(button(page, 'Next')).toBeDisabled();
  // The angle brackets must come out as typed, and the text has to outlast a step back to the
  // days.
  await details(page).fill('Nia eats <b>no</b> nuts');
  await button(page, 'Back').click();
  await expect(days(page)).toBeVisible();
  await button(page, 'Next').click();
  await expect(details(page)).toHaveValue('Nia eats <b>no</b> nuts');
  await button(page, 'Next').click();

  // The first attempt to share fails and must leave the review open for another.
  await failOnce(backend, 'PUT', 'care_asks/*');
  await button(page, 'Share').click();
  await expect(toast(page, 'Not now.')).toBeVisible();
  await button(page, 'Share').click();
  await expect(careChat(page)).toBeVisible();
  await expect(shown(page, 'Nia eats <b>no</b> nuts').last()).toBeVisible();

  await expect(slots(helper)).toHaveCount(3);
  // The choice has to survive although the edit gave the slots new ids. The pick that was removed
  // is not the one the helper had chosen.
  await expect(slots(helper).first()).toBeChecked();
  await expect(button(helper, 'Confirm')).toBeEnabled();
  await helper.getByRole('radio', { name: 'dinnertime' }).click();
  // Changing over to the added slot keeps the time that was set for the earlier one.
  await expect(button(helper, 'Start time, 6:00 PM')).toBeVisible();
  await button(helper, 'Confirm').click();
  await expect(shown(page, '🎉 Accepted by Marchetti 🙌')).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(heading(page, 'Garden crew')).toBeVisible();
  // The finished edit must not be waiting beneath the request that was closed.
  await expect(heading(page, 'Does this look right?')).toBeHidden();
});

test('a swap is deleted while another family accepts it', async ({ page, newPhone, inGarden }) => {
  const other = await newPhone();
  await inGarden(page, marchetti);
  await inGarden(other, osei);
  await button(other, marchettisSwap).click();
  await button(other, 'Say yes').click();
  await chooseSlot(other, 0, '9:30 AM');
  await button(other, 'Next').click();
  // The other family is now halfway through, with one time chosen and the second step open.
  await expect(heading(other, 'When do you want care?')).toBeVisible();

  await button(page, marchettisSwap).click();
  await button(page, 'Delete').click();
  await expect(page.getByRole('link', { name: 'feedback@' })).toBeVisible();
  // The first button only asks for confirmation; this one deletes.
  await button(page, 'Delete care swap').click();

  // The other phone is not touched after the deletion, so the news alone has to bring it out of
  // the form and back to the chat.
  for (const phone of [page, other]) {
    await expect(heading(phone, 'Garden crew')).toBeVisible();
    await expect(shown(phone, 'Marchetti deleted their care swap').last()).toBeVisible();
  }
});

test('care begun in the evening gets another time the next day', async ({ page, inGarden }) => {
  await inGarden(page, nguyenWalsh);
  await button(page, 'Add to chat').click();
  await button(page, 'Ask for care').click();
  await button(page, 'Got it').click();
  await expect(button(page, 'Got it')).toBeHidden();
  await pickSlot(page, 2, 'Morning');
  await button(page, 'Next').click();
  await details(page).fill('Four children and a dog');

  // Three days on, the slot two days ahead has passed. Only the date is fixed, and timers keep
  // running, so the page can notice the change.
  await page.clock.setFixedTime(dayjs().add(3, 'day').toDate());
  await expect(details(page)).toHaveValue('Four children and a dog');
  await button(page, 'Back').click();
  await expect(shown(page, 'These times have passed. Please choose another.')).toBeInViewport();
  // The old slot does not count any more, so the form cannot go on until a new one is picked.
  await expect(button(page, 'Next')).toBeDisabled();
  // Six days ahead lies beyond the three that the clock has moved.
  await pickSlot(page, 6, 'Morning');
  await button(page, 'Next').click();
  await expect(details(page)).toHaveValue('Four children and a dog');
  await button(page, 'Next').click();
  await button(page, 'Share').click();
  await expect(button(page, /^Care ask .* You .*Four children/)).toBeInViewport();
});

/**
 * The option is the menu entry, the hint the heading of its introduction, and the card the start
 * of the posted card's label.
 */
const kinds = [
  { option: 'Ask for care', hint: 'Get care, easy peasy!', card: 'Care ask' },
  { option: 'Offer care', hint: 'Give care, easy peasy!', card: 'Care offer' },
  { option: 'Swap care', hint: 'Give and get care, easy peasy!', card: 'Swap care' },
];

for (const { option, hint, card } of kinds) {
  test(`"${option}" posts a new card`, async ({ page, newPhone, inGarden }) => {
    const other = await newPhone();
    await inGarden(page, nguyenWalsh);
    await inGarden(other, osei);

    await page.mouse.move(195, 400);
    // Scrolls the chat up first, so that seeing the new card later proves that posting brings it
    // into view.
    await page.mouse.wheel(0, -900);
    await button(page, 'Add to chat').click();
    await button(page, option).click();
    await expect(heading(page, hint)).toBeVisible();
    await button(page, 'Got it').click();
    await expect(heading(page, hint)).toBeHidden();
    await expect(button(page, 'Next')).toBeDisabled();
    await pickSlot(page, 2, 'Morning');
    await button(page, 'Next').click();
    // A swap has one step more than the others, for the time wanted in return.
    if (option === 'Swap care') {
      await expect(heading(page, 'When can you return the favor?')).toBeVisible();
      await pickSlot(page, 3, 'Lunchtime');
      await button(page, 'Next').click();
    }
    await details(page).fill('Four children and a dog');
    await button(page, 'Next').click();
    await expect(heading(page, 'What will happen next?')).toBeVisible();
    await button(page, 'Share').click();

    await expect(button(page, new RegExp(`^${card} .* You .*Four children`))).toBeInViewport();
    await button(other, new RegExp(`^${card} .*Nguyen-Walsh.*Four children`)).click();
    await button(other, 'Say yes').click();
    // The single slot comes already chosen. The check also fails if there were more than one,
    // since it needs exactly one match.
    await expect(slots(other)).toBeChecked();
    // Asks and swaps are accepted in the tests above, so only the offer is carried through to the
    // end.
    if (option !== 'Offer care') return;

    await setStart(other, '9:00 AM');
    await button(other, 'Accept').click();
    await expect(shown(other, '🎉 Offer accepted by you 🙌')).toBeVisible();
    // The author's own card has to change as well, without anything being done on that phone.
    await expect(button(page, /^Care offer from You Accepted by 🎉 Osei/)).toBeVisible();
  });
}
