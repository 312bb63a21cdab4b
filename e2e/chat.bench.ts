import { chromium, type Page } from '@playwright/test';

import { median } from '../bench/median';
import playwright from '../playwright.config';
import type {} from '../src/platform/journeyHandle/index.web';
import { tempAppStateSlice } from '../src/store/slices';
import type { AppDispatch } from '../src/store/types';
import type { GroupChatPost, PostPage } from '../src/types';
import { SerializeUtil } from '../src/utils';
import { Backend, chatsOf, e164, expect, signIn, startBackend, type Family } from './fixtures';

const [reader, writer] = ['(200) 300-0001', '(200) 300-0002'];
const chatName = 'School run';
const openings = 5;
const scrollSeconds = 5;
/** In the screen's own pixels per second, which is seven times its height. */
const scrollSpeed = 12_000;
const longFrameMs = 50;
/** After a change the app talks to the backend, and the list draws rows ahead. */
const settlingMs = 1000;

declare global {
  var touchedAt: number;
  /** By the keys of the rows: those that were there when the count began, and those drawn since. */
  var rows: { present: Set<string>; drawn: Set<string> } | undefined;
  var startCount: () => void;
}

type Fiber = {
  flags: number;
  elementType: { displayName?: string } | null;
  memoizedProps: { item?: { key: string }; text?: string };
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
};

/** React tells its developer tools of every commit, in a production build too; this stands in their place. */
const watchPage = () => {
  const hasRendered = 1;
  const names = ['ChatTimelineRow', 'ChatTimelineDay'];
  let root: Fiber | null = null;

  const collect = (found: Set<string>, isDrawn: boolean, first: Fiber | null, outerRow?: string) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const isRow = names.includes(fiber.elementType?.displayName ?? '');
      const row = isRow ? (fiber.memoizedProps.item?.key ?? fiber.memoizedProps.text) : outerRow;
      if (row && (!isDrawn || fiber.flags & hasRendered)) found.add(row);
      // With the same children as before, nothing below was drawn.
      if (!isDrawn || fiber.child !== fiber.alternate?.child) collect(found, isDrawn, fiber.child, row);
    }
  };

  globalThis.startCount = () => {
    globalThis.rows = { present: new Set(), drawn: new Set() };
    collect(globalThis.rows.present, false, root);
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => {
        root = current;
        if (globalThis.rows) collect(globalThis.rows.drawn, true, root);
      },
      onCommitFiberUnmount: () => undefined,
    },
  });
  addEventListener('pointerdown', ({ timeStamp }) => (globalThis.touchedAt = timeStamp), true);
};

/** What the app holds of a chat once somebody has read it back to its first post. */
const readBack = async (family: Family, chatId: number) => {
  const newestFirst: GroupChatPost[] = [];
  let cursor: string | undefined;
  let path: string | undefined = `corvane/group_chat_posts?group_chat_id=${chatId}`;

  while (path) {
    const page: PostPage = SerializeUtil.snakeToCamel(await family.call('GET', path));
    newestFirst.push(...page.data);
    cursor = path.split('&cursor=')[1];
    path = page.next?.split('/v4/')[1];
  }

  return { historicChatItems: newestFirst.reverse(), cursor, updateCursorTs: newestFirst.at(-1)?.createdTs };
};

/** Takes until the first frame with the text has been painted. */
const openChat = async (page: Page, text: string) => {
  const opening = page.waitForFunction(
    wanted => {
      const isShown = [...document.querySelectorAll('[dir]')].some(
        element => element.textContent === wanted && element.checkVisibility({ opacityProperty: true }),
      );
      if (!isShown) return 0;

      return new Promise<number>(resolve => setTimeout(() => resolve(performance.now() - touchedAt)));
    },
    text,
    { polling: 'raf' },
  );
  await page.getByRole('button', { name: chatName, exact: true }).tap();
  const duration = await (await opening).jsonValue();
  await page.waitForTimeout(settlingMs);

  return duration;
};

const closeChat = async (page: Page) => {
  await page.getByRole('button', { name: 'Close' }).tap();
  await page.waitForTimeout(settlingMs);
};

/** A row that was there before; the list also draws further ones ahead. */
const countRedrawnRows = async (page: Page, change: () => Promise<unknown>) => {
  await page.evaluate(() => startCount());
  await change();
  await page.waitForTimeout(settlingMs);
  const { present, drawn } = await page.evaluate(() => {
    const { present = [], drawn = [] } = globalThis.rows ?? {};
    globalThis.rows = undefined;

    return { present: [...present], drawn: [...drawn] };
  });
  expect(present).not.toEqual([]);

  return drawn.filter(row => present.includes(row)).length;
};

const countLongFrames = async (page: Page, work: () => Promise<unknown>) => {
  const recording = await page.evaluateHandle(() => {
    const times: number[] = [];
    const record = (time: number) => {
      times.push(time);
      requestAnimationFrame(record);
    };
    requestAnimationFrame(record);

    return times;
  });
  await work();
  const times = await recording.jsonValue();

  return times.filter((time, index) => Math.round(time - (times[index - 1] ?? time)) > longFrameMs).length;
};

const scrollBack = async (page: Page) => {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Input.synthesizeScrollGesture', {
    x: 200,
    y: 400,
    yDistance: scrollSeconds * scrollSpeed,
    speed: scrollSpeed,
    gestureSourceType: 'mouse',
  });
};

const measure = async (page: Page, backend: Backend) => {
  const family = await backend.family(writer);
  const { id } = (await chatsOf(family)).find(({ topic }) => topic === chatName)!;
  const view = await readBack(family, id);
  const write = async (text: string) => {
    await family.call('POST', `corvane/group_chats/${id}/create_post`, { text });
    await expect(page.getByText(text).last()).toBeInViewport();
  };

  // Or a hint would cover the first chat.
  await backend.dev('flags', { phone: e164(reader), directory_chat_onboarding_num_shown: 1 });
  await page.addInitScript(watchPage);
  await signIn(page, reader);
  await page.evaluate(
    action => (tandrelStore as { dispatch: AppDispatch }).dispatch(action),
    tempAppStateSlice.actions.addValue({ chatView: { [`GC-${id}`]: view } }),
  );
  await page.getByRole('tab', { name: 'Chats' }).tap();

  // The list of chats shows the newest post too.
  const text = view.historicChatItems.at(-2)?.text ?? '';
  const durations = [await openChat(page, text)];
  while (durations.length < openings) {
    await closeChat(page);
    durations.push(await openChat(page, text));
  }

  const field = page.getByRole('textbox', { name: 'Message' });
  await field.tap();
  const byTyping = await countRedrawnRows(page, () => field.press('a'));
  // The first post of a day brings the day's label too.
  await write('Good morning');
  const byPost = await countRedrawnRows(page, () => write('The bus is late'));

  const longFrames = await countLongFrames(page, () => scrollBack(page));
  await expect(page.getByText('Good morning')).not.toBeInViewport();

  return {
    'chat-open-ms': Math.round(median(durations)),
    'scroll-long-frames': longFrames,
    'rows-redrawn-typing': byTyping,
    'rows-redrawn-post': byPost,
  };
};

/** A chat of 10,000 posts, all of them loaded, on a phone's screen in a real browser. */
const run = async () => {
  const { launchOptions, ...phone } = playwright.use ?? {};
  const browser = await chromium.launch(launchOptions);
  const { child, url } = await startBackend();

  try {
    const page = await browser.newPage({ ...phone, baseURL: url });
    const figures = await measure(page, new Backend(url));
    for (const [name, value] of Object.entries(figures)) console.log(`${name}: ${value}`);
  } finally {
    child.kill();
    await browser.close();
  }
};

run().catch(error => {
  console.error(error);
  process.exit(1);
});
