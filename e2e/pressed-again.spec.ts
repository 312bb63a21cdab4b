import type { Page } from '@playwright/test';

import { showDirectory } from './directory';
import { haddad } from './families';
import { expect, test, type Backend, type Family } from './fixtures';
import { button, field } from './locators';

type Flow = {
  what: string;
  /** Whose phone it is; their number. */
  family: string;
  /** The request that makes it. */
  path: string;
  open: (page: Page) => Promise<void>;
  fill: (page: Page, text: string) => Promise<void>;
  save: (page: Page) => Promise<void>;
  /** The texts of all of its kind that the backend has. */
  made: (family: Family) => Promise<string[]>;
};

type Me = { directories: { name: string }[]; directories_not_part_of: { name: string }[] };

const openTree = async (page: Page) => {
  await showDirectory(page);
  await button(page, 'Community settings').click();
};

const communitiesOf = async (family: Family) => {
  const me = await family.call<Me>('GET', 'corvane_auth/user/me');
  return [...me.directories, ...me.directories_not_part_of].map(({ name }) => name);
};

const flows: Flow[] = [
  {
    what: 'a class',
    family: haddad,
    path: 'corvane/directories',
    open: async page => {
      await openTree(page);
      await page.getByRole('button', { name: /^Add community/ }).first().click();
      await field(page, 'Approximate number of families').fill('12');
    },
    fill: (page, text) => field(page, 'Name').fill(text),
    save: page => button(page, 'Save').click(),
    made: communitiesOf,
  },
];

/** What happens between the lost answer and the next press. */
const ways: Record<string, (flow: Flow, page: Page, backend: Backend) => Promise<string>> = {
  unchanged: async () => 'Owls',
  'after other news': async (_flow, page, backend) => {
    return 'Owls';
  },
  corrected: async (flow, page) => {
    await flow.fill(page, 'Foxes');
    return 'Foxes';
  },
};

for (const [way, goOn] of Object.entries(ways)) {
  for (const flow of flows) {
    test(`${flow.what} is made once, pressed again ${way}`, async ({ page, backend, signedIn, expectReports }) => {
      expectReports(/Network Error/);
      const family = await signedIn(page, flow.family);
      const before = await flow.made(family);
      await flow.open(page);
      await flow.fill(page, 'Owls');

      const address = `**/v4/${flow.path}`;
      await page.route(address, async route => {
        if (route.request().method() === 'POST') await route.fetch();
        await route.abort();
      });
      await flow.save(page);
      await expect(page.getByRole('alert')).toContainText('lost your connection');
      await page.unroute(address);

      const text = await goOn(flow, page, backend);
      await flow.save(page);
      await expect.poll(() => flow.made(family)).toEqual([...before, text]);
    });
  }
}
