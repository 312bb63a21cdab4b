import { atMost } from '../bench/figures';
import { marchetti } from './families';
import { expect, signIn } from './fixtures';
import { fillInGetTogether, startHosting } from './hostingSteps';
import { button } from './locators';
import { bench, countMounted, countRedrawn } from './measuring';

const rows = ['InviteeRow'];

/** The invitee picker in a school of 300 families, of which one is ticked. */
bench('big', async page => {
  await signIn(page, marchetti);
  await startHosting(page, 'Create');
  await fillInGetTogether(page);
  await button(page, 'Select invitees').tap();
  // The first box is that of "Select all".
  const family = page.getByRole('checkbox').nth(1);
  await expect(family).toBeVisible();

  const figures = {
    'invitee-rows-mounted': atMost(43, await countMounted(page, rows)),
    'invitee-rows-redrawn': atMost(1, await countRedrawn(page, rows, () => family.tap())),
  };
  await page.getByRole('checkbox', { name: 'Select all' }).tap();
  await expect(page.getByText(/^3\d\d selected/)).toBeVisible();

  return figures;
});
