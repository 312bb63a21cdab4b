import type { Page } from '@playwright/test';

import { searchField, showDirectory } from './directory';
import { marchetti } from './families';
import { expect, signIn } from './fixtures';
import { fillInGetTogether, startHosting } from './hostingSteps';
import { button, field, heading } from './locators';
import { bench, settle } from './measuring';

const rounds = 3;

type TraceEvent = { tid: number; tdur?: number; args: { name?: string } };

/**
 * The most that the page does at one go, during which it answers no press. In processor time, so
 * neither a slow nor a busy machine changes what it is a multiple of.
 */
const longestTask = async (page: Page, press: () => Promise<unknown>) => {
  const browser = page.context().browser()!;

  await settle(page);
  await browser.startTracing(page, { categories: ['toplevel'] });
  await press();
  await settle(page);
  const trace = String(await browser.stopTracing());
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace);
  const mainThread = traceEvents.find(({ args }) => args.name === 'CrRendererMain')?.tid;
  // A trace can hold more events than a call takes arguments.
  const longest = traceEvents.reduce(
    (most, { tid, tdur = 0 }) => (tid === mainThread ? Math.max(most, tdur) : most),
    0,
  );
  expect(longest, 'work of the main thread').toBeGreaterThan(0);

  return longest;
};

/** A locator's own tap would have the page look for the tab first. */
const readyToTap = async (page: Page, tab: string) => {
  const { x, y } = (await page.getByRole('tab', { name: tab }).boundingBox())!;

  return () => page.touchscreen.tap(x + 10, y + 10);
};

/** The second comes when the first has been searched for. */
const typeLetters = (page: Page) => page.keyboard.type('as', { delay: 1000 });

/** In a school of 300 families, as a multiple of a tap that changes nothing. */
bench('big', async page => {
  const [nothing, profile, directory, host] = [[], [], [], []] as [number[], number[], number[], number[]];

  await signIn(page, marchetti);
  const tapChats = await readyToTap(page, 'Chats');
  const tapProfile = await readyToTap(page, 'Profile');

  for (let round = 0; round < rounds; round += 1) {
    // The profile is drawn once after each start.
    await page.reload();
    await showDirectory(page);
    await searchField(page).tap();
    directory.push(await longestTask(page, () => typeLetters(page)));
    await searchField(page).fill('');
    await searchField(page).blur();
    await tapChats();
    nothing.push(await longestTask(page, tapChats));
    profile.push(
      await longestTask(page, async () => {
        await tapProfile();
        await expect(heading(page, 'About our family')).toBeVisible();
      }),
    );
  }

  await startHosting(page, 'Create');
  await fillInGetTogether(page);
  await button(page, 'Select invitees').tap();
  await page.getByRole('checkbox', { name: 'Select all' }).tap();
  await button(page, 'Next').tap();
  await button(page, 'Change').tap();
  for (let round = 0; round < rounds; round += 1) {
    await field(page, 'Search by family name').fill('');
    host.push(await longestTask(page, () => typeLetters(page)));
  }

  const worst = Math.max(...[profile, directory, host].map(times => Math.min(...times)));

  return { 'press-worst': Number((worst / Math.min(...nothing)).toFixed(1)) };
});
