import { setTimeout as sleep } from 'node:timers/promises';

import type { Page } from '@playwright/test';

import { atMost } from '../bench/figures';
import { minimalUserSlice } from '../src/store/slices';
import { makeMinimalUser } from '../src/store/testing/factories';
import { chatsOf, expect, signIn, type Backend } from './fixtures';
import { bench, countRedrawn, dispatch, settle, type StoreHandle } from './measuring';

const [reader, writer] = ['(200) 300-0001', '(200) 300-0002'];
const burst = { posts: 100, ms: 5000 };
const refreshes = 15;
/** The store looks at one slice after the other before it writes. */
const storingMs = 3000;

declare global {
  var modulesRun: number;
  var bytesStored: number;
  /** Resolves when the next refresh has reached the store's last subscriber. */
  var timeRefresh: () => Promise<{ wholeMs: number; parseMs: number }>;
}

type Factory = (...parts: unknown[]) => void;
type Define = (factory: Factory, ...rest: unknown[]) => void;

/** The bundle hands each of its modules to `__d`, as a function that runs when the module is first asked for. */
const countModules = () => {
  let define: Define | undefined;
  const counting: Define = (factory, ...rest) =>
    define?.(
      (...parts) => {
        globalThis.modulesRun += 1;
        factory(...parts);
      },
      ...rest,
    );

  globalThis.modulesRun = 0;
  Object.defineProperty(globalThis, '__d', { get: () => define && counting, set: own => (define = own) });
};

const countStoredBytes = () => {
  const { put } = IDBObjectStore.prototype;

  globalThis.bytesStored = 0;
  IDBObjectStore.prototype.put = function (value: string, key) {
    globalThis.bytesStored += new Blob([value]).size;
    return put.call(this, value, key);
  };
};

const watchRefreshes = () => {
  const { open } = XMLHttpRequest.prototype;
  let onAnswer: ((text: string) => void) | undefined;

  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, method: string, url: string) {
    // The HTTP client listens to "loadend", which comes next.
    if (url.includes('/refresh')) this.addEventListener('load', () => onAnswer?.(this.responseText));
    open.call(this, method, url, true);
  };

  globalThis.timeRefresh = () =>
    new Promise(resolve => {
      onAnswer = text => {
        const arrived = performance.now();
        const unsubscribe = (tandrelStore as StoreHandle).subscribe(() => {
          const merged = performance.now();
          JSON.parse(text);
          resolve({ wholeMs: merged - arrived, parseMs: performance.now() - merged });
          unsubscribe();
        });
      };
    });
};

const modulesAtStart = async (page: Page) => {
  await page.goto('/');
  await expect(page.getByText('joyful parenting')).toBeVisible();
  await settle(page);

  return page.evaluate(() => modulesRun);
};

const storedKb = async (page: Page, change: () => Promise<unknown>) => {
  await sleep(storingMs);
  await page.evaluate(() => (globalThis.bytesStored = 0));
  await change();
  await sleep(storingMs);

  return Math.round((await page.evaluate(() => bytesStored)) / 1024);
};

const countRequests = async (page: Page, work: () => Promise<unknown>) => {
  let requests = 0;
  page.on('request', request => (requests += Number(request.url().includes('/v4/'))));
  await work();
  await settle(page);

  return requests;
};

/** The best of each: whatever else the machine does only ever adds to a time. */
const refreshWhole = async (page: Page) => {
  const rounds = [];
  while (rounds.length < refreshes) {
    const timing = page.evaluate(() => timeRefresh());
    await page.evaluate(() => tandrelStandIns.changeAppState('background'));
    await page.waitForTimeout(300);
    await page.evaluate(() => tandrelStandIns.changeAppState('active'));
    rounds.push(await timing);
    await page.waitForTimeout(300);
  }
  const ratio =
    Math.min(...rounds.map(({ wholeMs }) => wholeMs)) / Math.min(...rounds.map(({ parseMs }) => parseMs));

  return Number(ratio.toFixed(1));
};

/** A household with 200 chats and 1,000 FYIs in a school of 300 families. */
const measure = async (page: Page, backend: Backend) => {
  const family = await backend.family(writer);
  const { id } = (await chatsOf(family)).find(({ topic }) => topic === 'Garden crew')!;
  const write = (text: string) => family.call('POST', `corvane/group_chats/${id}/create_post`, { text });
  const shown = (text: string) => expect(page.getByText(text).first()).toBeVisible();

  for (const script of [countModules, countStoredBytes, watchRefreshes]) await page.addInitScript(script);
  const modules = await modulesAtStart(page);
  await signIn(page, reader);
  await page.getByRole('tab', { name: 'Chats' }).tap();

  const stored = await storedKb(page, () => write('The beans need poles').then(() => shown('need poles')));
  const redrawn = await countRedrawn(page, [], () =>
    dispatch(page, minimalUserSlice.actions.setMinimalUsers([makeMinimalUser({ id: 999_999 })])),
  );
  const refresh = await refreshWhole(page);
  await settle(page);
  const requests = await countRequests(page, async () => {
    const posts = Array.from({ length: burst.posts }, (_, index) =>
      sleep((index * burst.ms) / burst.posts).then(() => write(`Bean ${index + 1}`)),
    );
    await Promise.all(posts);
    await shown(`Bean ${burst.posts}`);
  });

  return {
    'stored-kb-post': atMost(50, stored),
    'redrawn-family': atMost(0, redrawn),
    'requests-burst': atMost(120, requests),
    'modules-at-start': atMost(1050, modules),
    'refresh-whole': refresh,
  };
};

bench('big', measure);
