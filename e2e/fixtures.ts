import { resolve as absolute } from 'node:path';

import {
  test as base,
  expect as baseExpect,
  type BrowserContext,
  type Locator,
  type Page,
} from '@playwright/test';

import { createServer } from '../backend/src/app';
import { sampleWorld } from '../backend/src/world/sample';
import playwright from '../playwright.config';
import { settings } from '../src/config/settings';

/** The benches run outside Playwright's runner, which would give them its default patience. */
export const expect = baseExpect.configure({ timeout: playwright.expect?.timeout });

/** What a journey asks of its own development backend; the routes are described in `backend/src/dev.ts`. */
export class Backend {
  constructor(readonly url: string) {}

  async dev<Answer = unknown>(path: string, body?: object, method = body ? 'POST' : 'GET'): Promise<Answer> {
    const answer = await fetch(`${this.url}/dev/${path}`, {
      method,
      ...(body && { body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } }),
    });
    const text = await answer.text();
    expect(answer.ok, `/dev/${path}: ${text}`).toBe(true);
    return (text ? JSON.parse(text) : undefined) as Answer;
  }

  /** What the app sent to a path, the newest first. */
  async bodiesSent(method: string, path: string) {
    const calls = await this.dev<{ body: Record<string, unknown> }[]>(
      `requests?method=${method}&path=${path}`,
    );
    return calls.map(({ body }) => body);
  }

  async lastBody(method: string, path: string) {
    return (await this.bodiesSent(method, path))[0];
  }

  /** Signs a family in without the app. */
  async family(number: string): Promise<Family> {
    const phone = e164(number);
    await this.send('POST', 'corvane_auth/user/verify_phone', { phone });
    const { access_token: token, user } = await this.send<{ access_token: string; user: { id: number } }>(
      'POST',
      'corvane_auth/user/register_or_signin',
      { phone, verification_code: code, timezone: 'America/New_York' },
    );
    return {
      id: user.id,
      phone,
      token,
      call: (method, path, body) => this.send(method, path, body, token),
    };
  }

  private async send<Answer>(method: string, path: string, body?: object, token?: string): Promise<Answer> {
    const answer = await fetch(`${this.url}/v4/${path}`, {
      method,
      headers: {
        ...(token && { Authorization: `Token ${token}` }),
        ...(body && { 'Content-Type': 'application/json' }),
      },
      body: body && JSON.stringify(body),
    });
    const text = await answer.text();
    expect(answer.ok, `${method} ${path}: ${text}`).toBe(true);
    return (text ? JSON.parse(text) : undefined) as Answer;
  }
}

/** A family that acts through the REST API, in its spelling. */
export type Family = {
  id: number;
  phone: string;
  /** Of this sign-in; every other one has its own. */
  token: string;
  call<Answer = unknown>(method: string, path: string, body?: object): Promise<Answer>;
};

type Chat = { id: number; type: string; default_chat_subtype?: string; topic: string };

/** The chats of a family, as the backend knows them. */
export const chatsOf = async (family: Family) => {
  const { data } = await family.call<{ data: { group_chat: Chat }[] }>('GET', 'corvane/group_chats');

  return data.map(({ group_chat: chat }) => chat);
};

export const code = '123456';

/** "(200) 300-0001" as the backend knows it. */
export const e164 = (number: string) => `+1${number.replace(/\D/g, '')}`;

/** In this process: a process of its own would spend most of its start loading what is loaded here already. */
export const startBackend = async (world = sampleWorld()) => {
  const server = createServer(world, absolute('dist'));
  const url = await server.listen({ port: 0, host: '127.0.0.1' });
  return { url, stop: () => server.close() };
};

/** Gathers the uncaught errors and crash reports of every page that it watches. */
class Reports {
  private readonly seen: string[] = [];
  readonly expected: RegExp[] = [];

  watch(context: BrowserContext) {
    context.on('weberror', failure => {
      const error = failure.error();
      this.seen.push(`Uncaught: ${error.stack || error.message}`);
    });
    context.on('console', message => {
      if (message.text().startsWith('Crash report:')) this.seen.push(message.text());
    });
  }

  get unexpected() {
    return this.seen.filter(report => !this.expected.some(pattern => pattern.test(report)));
  }
}

type Fixtures = {
  reports: Reports;
  /**
   * A journey fails on every uncaught error and crash report but those that it names here. That of
   * a failed request reads "Crash report: AxiosError: Request failed with status code 400 (post …)".
   */
  expectReports(...patterns: RegExp[]): void;
  backend: Backend;
  /** A further phone, with a browser storage of its own. */
  newPhone(): Promise<Page>;
  /**
   * Opens the app as a family that signed in earlier. The device holds its token
   * and nothing else, like a phone on which the app was installed anew.
   */
  signedIn(page: Page, number: string): Promise<Family>;
};

export const test = base.extend<Fixtures>({
  // Playwright reads which fixtures are wanted from this pattern.
  // eslint-disable-next-line no-empty-pattern
  backend: async ({}, provide) => {
    const { url, stop } = await startBackend();
    await provide(new Backend(url));
    await stop();
  },
  baseURL: async ({ backend }, provide) => {
    await provide(backend.url);
  },
  reports: [
    async ({ context }, provide) => {
      const reports = new Reports();
      reports.watch(context);
      await provide(reports);
      expect(reports.unexpected, 'errors and crash reports that the journey did not ask for').toEqual([]);
    },
    { auto: true },
  ],
  expectReports: async ({ reports }, provide) => {
    await provide((...patterns) => reports.expected.push(...patterns));
  },
  newPhone: async ({ browser, contextOptions, baseURL, reports }, provide) => {
    const contexts: { close(): Promise<void> }[] = [];
    await provide(async () => {
      const context = await browser.newContext({ ...contextOptions, baseURL });
      contexts.push(context);
      reports.watch(context);
      return context.newPage();
    });
    await Promise.all(contexts.map(context => context.close()));
  },
  signedIn: async ({ backend }, provide) => {
    await provide(async (page, number) => {
      const family = await backend.family(number);
      await openBlankPage(page);
      await page.evaluate(entry => localStorage.setItem('secure-entry', JSON.stringify(entry)), {
        account: 'tandrel',
        password: family.token,
      });
      await page.goto('/');
      await expect(home(page)).toBeVisible();
      return family;
    });
  },
});

/** A page of the app's origin on which the app does not run, to prepare its storage. */
export const openBlankPage = (page: Page) => page.goto('/dev/texts');

/** Present once a family has arrived in the tabs. */
export const home = (page: Page) => page.getByRole('tab', { name: 'Profile' });

/**
 * Lets the app's time run ahead until something shows, faded-in and all. The journey
 * installs `page.clock` first. From then on the app's clock is ahead of the backend's.
 */
export async function hurryTo(page: Page, target: Locator) {
  const isSeen = () =>
    target.evaluateAll(found => found.some(each => each.checkVisibility({ opacityProperty: true })));

  while (!(await isSeen())) {
    await page.clock.fastForward(200);
  }
}

/** Opens the app by the link that one parent sends the other: it skips the welcome, which takes seven seconds. */
export async function openPhoneScreen(page: Page) {
  await page.addInitScript(link => {
    Object.assign(globalThis, { tandrelStandIns: { referralAtStart: { '~referring_link': link } } });
  }, settings.partnerLinks[0]);
  await page.goto('/');
}

/** From the phone screen to the code screen. */
export async function enterNumber(page: Page, number: string) {
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(number);
  await page.getByRole('button', { name: 'Next' }).click();
}

export async function enterCode(page: Page, digits = code) {
  await page.getByRole('textbox', { name: 'SMS code' }).fill(digits);
  await page.getByRole('button', { name: 'Next' }).click();
}

/** Signs a family in by hand; `signedIn` is quicker where the way in does not matter. */
export async function signIn(page: Page, number: string) {
  await openPhoneScreen(page);
  await enterNumber(page, number);
  await enterCode(page);
  await expect(home(page)).toBeVisible();
}

/** Puts rows into the device's storage, as an earlier run of the app left them. */
export async function prepareStorage(page: Page, rows: Record<string, unknown>) {
  await openBlankPage(page);
  await page.evaluate(
    entries =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('keyval-store');
        opening.onupgradeneeded = () => opening.result.createObjectStore('keyval');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const writing = opening.result.transaction('keyval', 'readwrite');
          for (const [key, text] of entries) writing.objectStore('keyval').put(text, key);
          writing.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      }),
    Object.entries(rows).map(([key, content]) => [key, JSON.stringify(content)] as const),
  );
}
