/*
 * Counts how many feed rows are mounted, and how many redraw, when the feed holds a thousand items
 * and opens far from its start. The reader signs in first, because the new items are copied from
 * the state that the page has loaded. A notification then sends the page to a distant day, and
 * counting starts once that day's row rests in its place. A post by a second family, sent through
 * the backend, sets off the redraw count.
 */
import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';

import { atMost } from '../bench/figures';
import type {} from '../src/platform/standIns';
import { availabilitySlice, communityFyiSlice } from '../src/store/slices';
import type { RootState } from '../src/store/types';
import { chatsOf, expect, signIn, type Backend } from './fixtures';
import { bench, countMounted, countRedrawn, dispatch, readState, settle } from './measuring';

const [reader, writer] = ['(200) 300-0001', '(200) 300-0002'];
const size = 1000;
const target = 900;
const firstId = 500_000;
const monthHeaderHeight = 47;
const rows = ['FeedItemRow'];

const dateOf = (place: number) => dayjs().add(place, 'day').format('YYYY-MM-DD');

/** One item a day, made after the sample's own: every fifth a get-together, and some of the FYIs with a chat. */
const fillFeed = async (page: Page, { availabilities, communityFyis }: RootState) => {
  const places = Array.from({ length: size }, (_, index) => index + 1);
  // Takes places 2, 7, 12 and so on, which gives 200 get-togethers and leaves 800 FYIs. The
  // target, 900, leaves no remainder and so is an FYI.
  const isEvent = (place: number) => place % 5 === 2;
  const fyis = communityFyis.filter(
    ({ dedupeScope, directory, endDate }) => dedupeScope === directory && !endDate,
  );

  const events = places.filter(isEvent).map(place => ({
    ...availabilities[place % availabilities.length]!,
    id: firstId + place,
    description: `Item ${place}`,
    slotDate: dateOf(place),
  }));
  // The remainder below picks index 0, 1 or 2, so at least three sample FYIs must pass the filter
  // above.
  const notices = places
    .filter(place => !isEvent(place))
    .map(place => ({
      ...fyis[place % 3]!,
      id: firstId + place,
      dedupeKey: `item-${place}`,
      title: `Item ${place}`,
      startDate: dateOf(place),
    }));

  await dispatch(page, availabilitySlice.actions.setAvailabilities(events));
  await dispatch(page, communityFyiSlice.actions.setCommunityFyis(notices));
};

const measure = async (page: Page, backend: Backend) => {
  const family = await backend.family(writer);
  const { id } = (await chatsOf(family)).find(({ topic }) => topic === 'Garden crew')!;

  await signIn(page, reader);
  await settle(page);
  await fillFeed(page, await readState(page));
  await page.evaluate(data => tandrelStandIns.openNotification({ data }), {
    'action-type': 'daily-summary',
    'action-notification-id': 'summary',
    'action-target-date': dateOf(target),
  });
  await expect(page.getByText(`Item ${target}`, { exact: true })).toBeInViewport({ timeout: 30_000 });

  // Right below the pinned header, or some card on the way is not as high as the list believes.
  const topOf = async (part: Locator) => (await part.boundingBox())!.y;
  // Text is matched by substring. Numbers end at 1000, so only one row contains "Item 900",
  // whereas a target of 90 would match two.
  const row = page.getByTestId('feed-row').filter({ hasText: `Item ${target}` });
  await expect
    .poll(async () =>
      Math.abs((await topOf(row)) - (await topOf(page.getByTestId('feed'))) - monthHeaderHeight),
    )
    .toBeLessThan(2);

  const mounted = await countMounted(page, rows);
  // The post has to reach the page before the callback ends, or zero redrawn rows could simply
  // mean that nothing had arrived yet.
  const redrawn = await countRedrawn(page, rows, async () => {
    await family.call('POST', `corvane/group_chats/${id}/create_post`, { text: 'The beans need poles' });
    await expect(page.getByText('need poles').first()).toBeAttached();
  });

  return { 'feed-rows-mounted': atMost(31, mounted), 'feed-rows-redrawn-post': atMost(0, redrawn) };
};

bench('sample', measure);
