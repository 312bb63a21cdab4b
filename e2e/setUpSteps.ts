import type { Page } from '@playwright/test';

import { settings } from '../src/config/settings';
import type { AttributionParams } from '../src/platform/attribution/contract';
import type { RootState } from '../src/store';
import {
  e164,
  enterCode,
  enterNumber,
  expect,
  hurryTo,
  openPhoneScreen,
  type Backend,
  type Family,
} from './fixtures';
import { button, field, shown } from './locators';
import { photo, pick } from './media';

export const next = (page: Page) => button(page, 'Next').click();

/** Signs in a number that the backend knows, up to the first step of its set-up. */
export async function beginSetUp(page: Page, number: string) {
  await openPhoneScreen(page);
  await enterNumber(page, number);
  await enterCode(page);
  await expect(button(page, "Let's go")).toBeVisible();
}

/** What the invite link to a class of Maplewood Elementary tells the app. */
export const inviteLink = (name: string, code: string): AttributionParams => ({
  '~referring_link': `https://${settings.attributionDomains[0]}/c/${code}`,
  directory_code: code,
  directory_name: name,
  directory_root_name: 'Maplewood Elementary',
});

/** The link that a family can pass on for one of its classes. */
export async function inviteLinkTo(family: Family, name: string): Promise<AttributionParams> {
  const { directories } = await family.call<{
    directories: { id: number; name: string; directory_invite_link: string }[];
  }>('GET', 'corvane_auth/user/me');
  const { id, directory_invite_link: link } = directories.find(each => each.name === name)!;

  return { ...inviteLink(name, link.split('/').at(-1)!), directory_id: String(id) };
}

/** Comes in with an unknown number, up to the screen that offers to join or create a community. */
export async function createAccount(page: Page, number: string, referralAtStart: AttributionParams = {}) {
  await page.addInitScript(tandrelStandIns => Object.assign(globalThis, { tandrelStandIns }), {
    referralAtStart,
  });
  await page.clock.install();
  await page.goto('/');
  await hurryTo(page, button(page, 'Create your family account'));
  await button(page, 'Create your family account').click();
  await enterNumber(page, number);
  await enterCode(page);
  await expect(button(page, 'Create a new community')).toBeVisible();
}

/** No socket is open during the set-up, so the app learns of the flag from the refresh of a new start. */
export async function markAsOnboarded(page: Page, backend: Backend, number: string) {
  await backend.dev('flags', { phone: e164(number), has_onboarded: true });
  await page.reload();
  await page.waitForFunction(
    () =>
      (globalThis.tandrelStore as { getState(): RootState } | undefined)?.getState().userFlags.hasOnboarded,
  );
}

export async function giveEmail(page: Page, address: string) {
  await field(page, 'Email').fill(address);
  await next(page);
}

export async function choosePhoto(page: Page, slot: string | RegExp) {
  await page.getByRole('button', { name: slot }).click();
  await pick(page, 'Choose photo from library', await photo(page));
}

/** From the account set-up past the family's name, which stays as it is, and its photo. */
export async function passNameAndPhoto(page: Page) {
  await expect(shown(page, 'less than 2 minutes')).toBeVisible();
  await next(page);
  await expect(field(page, 'Family profile name')).not.toHaveValue('');
  await next(page);
  await choosePhoto(page, /Add a family/);
  await next(page);
}

export const feedbackOf = (backend: Backend) => backend.dev<{ type: number; feedback: string }[]>('feedback');

export const childName = (page: Page) => field(page, 'Child’s first name');

export const childMonth = (page: Page) => field(page, 'Child’s month and year of birth');

export const option = (page: Page, name: string) => page.getByRole('checkbox', { name });

export const addRow = async (page: Page, kind: 'child' | 'adult', name: string) => {
  const lastRow = field(page, `Add another ${kind} (first name)`);
  await lastRow.fill(name);
  await lastRow.press('Enter');
  await expect(lastRow).toHaveValue('');
};
