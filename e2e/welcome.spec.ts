import { settings } from '../src/config/settings';
import { expect, hurryTo, test } from './fixtures';

test('a newcomer is welcomed, and finds the way in and back', async ({ page }) => {
  const now = () => page.evaluate(() => Date.now());
  const create = page.getByRole('button', { name: 'Create your family account' });
  const signIn = page.getByRole('button', { name: 'Sign in' });
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);

  await page.goto('/');
  await expect(page.getByRole('progressbar', { name: 'Tandrel is loading' })).toBeVisible();
  await hurryTo(page, page.getByText('joyful parenting'));
  const start = await now();
  await hurryTo(page, create);
  expect(Math.abs((await now()) - start - 7400)).toBeLessThan(500);
  await page.clock.resume();

  for (const [button, title] of [
    [create, 'Create your family account'],
    [signIn, 'Sign up for Tandrel'],
  ] as const) {
    await button.click();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeFocused();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(button).toBeVisible();
  }
});

test('a link that is reported only after the start still leads to the phone screen', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('joyful parenting')).toBeVisible();

  await page.evaluate(
    link => globalThis.tandrelStandIns?.openReferral?.({ '~referring_link': link }),
    settings.partnerLinks[0],
  );

  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeVisible();
});
