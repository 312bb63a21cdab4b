/** What the browser's benches share. `npm run bench` runs every `*.bench.ts` of this folder. */
import type { Page } from '@playwright/test';
import type { UnknownAction } from '@reduxjs/toolkit';

import { report, type Figures } from '../bench/figures';
import type {} from '../src/platform/journeyHandle/index.web';
import type { AppDispatch, RootState } from '../src/store/types';
import { type Backend, expect } from './fixtures';
import { runOnPhone, type World } from './runOnPhone';

export type StoreHandle = {
  dispatch: AppDispatch;
  getState(): RootState;
  subscribe(listener: () => void): () => void;
};

type Fiber = {
  key: string | null;
  index: number;
  flags: number;
  elementType: { displayName?: string } | null;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
};

/** Components by their places in the tree: how many there were at first, which of them are left, which were drawn again. */
type Watch = { present: number; staying: Set<string>; redrawn: Set<string>; most: number };

declare global {
  var startWatch: (names: string[]) => void;
  var endWatch: () => { present: number; redrawn: number; most: number };
}

/** React tells its developer tools of every commit, in a production build too; this stands in their place. */
const watchCommits = () => {
  const hasRendered = 1;
  let root: Fiber | null = null;
  let names: string[] = [];
  let watch: Watch | undefined;

  /** What is drawn inside a named component counts for that one. */
  const collect = (found: Set<string>, isDrawn: boolean, first: Fiber | null, above = '', outer?: string) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const place = `${above}/${fiber.key ?? fiber.index}`;
      const counted =
        names.length === 0 || names.includes(fiber.elementType?.displayName ?? '') ? place : outer;
      // Only what was drawn before has an alternate.
      if (counted && (!isDrawn || (fiber.alternate && fiber.flags & hasRendered))) found.add(counted);
      // With the same children as before, nothing below was drawn.
      if (!isDrawn || fiber.child !== fiber.alternate?.child) {
        collect(found, isDrawn, fiber.child, place, counted);
      }
    }

    return found;
  };

  globalThis.startWatch = wanted => {
    names = wanted;
    const present = collect(new Set(), false, root);
    watch = { present: present.size, staying: present, redrawn: new Set(), most: present.size };
  };
  globalThis.endWatch = () => {
    const { present, redrawn, most } = watch!;
    watch = undefined;

    return { present, redrawn: redrawn.size, most };
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => {
        root = current;
        if (!watch) return;
        const mounted = collect(new Set(), false, root);
        const drawn = collect(new Set(), true, root);
        for (const place of watch.staying) {
          // A row that leaves a list's window and comes back is a new one.
          if (!mounted.has(place)) watch.staying.delete(place);
          else if (drawn.has(place)) watch.redrawn.add(place);
        }
        watch.most = Math.max(watch.most, mounted.size);
      },
      onCommitFiberUnmount: () => undefined,
    },
  });
};

/**
 * After a change the app talks to the backend, lists draw rows ahead, and photos come in. On a busy machine that takes
 * long: it is over when a second has brought no answer.
 */
export const settle = async (page: Page): Promise<void> => {
  const isAnswered = await page.waitForEvent('requestfinished', { timeout: 1000 }).then(
    () => true,
    () => false,
  );
  if (isAnswered) await settle(page);
};

const watchDuring = async (page: Page, names: string[], change: () => Promise<unknown>) => {
  await settle(page);
  await page.evaluate(wanted => startWatch(wanted), names);
  await change();
  await settle(page);
  const counts = await page.evaluate(() => endWatch());
  // A built app knows no names but those given as `displayName`.
  expect(counts.most, `components with the displayName ${names.join(' or ')}`).toBeGreaterThan(0);

  return counts;
};

/** How many components of these names, or without names of any kind, were there before and are drawn again. */
export const countRedrawn = async (page: Page, names: string[], change: () => Promise<unknown>) => {
  const { present, redrawn } = await watchDuring(page, names, change);
  expect(present, 'components that could be drawn again').toBeGreaterThan(0);

  return redrawn;
};

/** How many components of these names are mounted now, or at most while the work is done. */
export const countMounted = async (page: Page, names: string[], work = async (): Promise<unknown> => null) =>
  (await watchDuring(page, names, work)).most;

export const dispatch = (page: Page, action: UnknownAction) =>
  page.evaluate(
    text => void (tandrelStore as StoreHandle).dispatch(JSON.parse(text)),
    JSON.stringify(action),
  );

export const readState = async (page: Page): Promise<RootState> =>
  JSON.parse(await page.evaluate(() => JSON.stringify((tandrelStore as StoreHandle).getState())));

type Measure = (page: Page, backend: Backend) => Promise<Figures>;

/** Measures on a phone's screen and prints the figures. */
export const bench = (world: World, measure: Measure) =>
  runOnPhone(world, async (page, backend) => {
    await page.addInitScript(watchCommits);
    report(await measure(page, backend));
  });
