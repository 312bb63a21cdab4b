/*
 * Counts the GridTile components that are mounted while the directory is scrolled to its end, and
 * those redrawn when one family changes, against ceilings of 46 and 1.
 */
import { atMost } from '../bench/figures';
import { friendSlice } from '../src/store/slices';
import { showDirectory } from './directory';
import { marchetti } from './families';
import { expect, signIn } from './fixtures';
import { button } from './locators';
import { bench, countMounted, countRedrawn, dispatch, readState } from './measuring';

const tiles = ['GridTile'];

/** The grid of a school of more than 300 families. */
bench('big', async page => {
  await signIn(page, marchetti);
  await showDirectory(page);

  // The first tile is on screen before any scrolling, so a change to its family is one that a
  // redraw can show.
  const firstChat = page.getByRole('button', { name: /^DM / }).first();
  const name = (await firstChat.getAttribute('aria-label'))?.replace('DM ', '');
  const { friends, user: self } = await readState(page);
  const friendship = friends.find(({ user }) => user.familyName === name)!;
  const _nsVersion = Number.MAX_SAFE_INTEGER;
  const user = { ...friendship.user, profilePhotoUrl: self.profilePhotoUrl, _nsVersion };
  const redrawn = await countRedrawn(page, tiles, () =>
    dispatch(page, friendSlice.actions.updateFriend([{ ...friendship, user, _nsVersion }])),
  );

  const mounted = await countMounted(page, tiles, async () => {
    await page.mouse.move(195, 400);
    // The loop ends when the tile exists, which can be before it is in sight; the long turn after
    // it covers the rest.
    while ((await button(page, 'Invite a family').count()) === 0) await page.mouse.wheel(0, 700);
    await page.mouse.wheel(0, 3000);
    await expect(button(page, 'Invite a family')).toBeInViewport();
  });

  return { 'grid-tiles-mounted': atMost(46, mounted), 'tiles-redrawn-family': atMost(1, redrawn) };
});
