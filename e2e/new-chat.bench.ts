import { atMost } from '../bench/figures';
import { marchetti } from './families';
import { expect, signIn } from './fixtures';
import { bench, countRedrawn } from './measuring';

/** A school of 300 families, of which one is ticked. */
bench('big', async page => {
  await signIn(page, marchetti);
  await page.getByRole('tab', { name: 'Chats' }).tap();
  await page.getByRole('button', { name: 'New Chat' }).tap();
  // The first box is that of "Select all".
  const family = page.getByRole('checkbox').nth(1);
  await expect(family).toBeVisible();

  const redrawn = await countRedrawn(page, ['FriendRadio'], () => family.tap());

  return { 'rows-redrawn-tick': atMost(1, redrawn) };
});
