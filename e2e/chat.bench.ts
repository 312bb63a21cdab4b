import type { Page } from '@playwright/test';

import { atMost } from '../bench/figures';
import { median } from '../bench/median';
import { tempAppStateSlice } from '../src/store/slices';
import type { GroupChatPost, PostPage } from '../src/types';
import { SerializeUtil } from '../src/utils';
import { chatsOf, e164, expect, signIn, type Backend, type Family } from './fixtures';
import { bench, countRedrawn, dispatch, settle } from './measuring';
import { photos, pick } from './media';

const [reader, writer] = ['(200) 300-0001', '(200) 300-0002'];
const chatName = 'School run';
const openings = 5;
const scrollSeconds = 5;
/** In the screen's own pixels per second, which is seven times its height. */
const scrollSpeed = 12_000;
const longFrameMs = 50;
const rows = ['ChatTimelineRow', 'ChatTimelineDay'];

declare global {
  var touchedAt: number;
}

const noteTouches = () =>
  addEventListener('pointerdown', ({ timeStamp }) => (globalThis.touchedAt = timeStamp), true);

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
  await settle(page);

  return duration;
};

const closeChat = async (page: Page) => {
  await page.getByRole('button', { name: 'Close' }).tap();
  await settle(page);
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

/** A chat of 10,000 posts, all of them loaded. */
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
  await page.addInitScript(noteTouches);
  await signIn(page, reader);
  await dispatch(page, tempAppStateSlice.actions.addValue({ chatView: { [`GC-${id}`]: view } }));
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
  const byTyping = await countRedrawn(page, rows, () => field.press('a'));
  // The first post of a day brings the day's label too.
  await write('Good morning');
  const byPost = await countRedrawn(page, rows, () => write('The bus is late'));

  const picked = await photos(page, 20);
  await field.fill('');
  await page.getByRole('button', { name: 'Add to chat' }).tap();
  await page.getByRole('button', { name: 'Add a photo or video' }).tap();
  const byPhotos = await countRedrawn(page, rows, async () => {
    await pick(page, 'Choose photo from library', picked);
    await page.getByRole('button', { name: 'View photo 4 of 20' }).waitFor({ timeout: 60_000 });
  });

  const longFrames = await countLongFrames(page, () => scrollBack(page));
  await expect(page.getByText('Good morning')).not.toBeInViewport();

  return {
    'chat-open-ms': Math.round(median(durations)),
    'scroll-long-frames': longFrames,
    'rows-redrawn-typing': atMost(0, byTyping),
    'rows-redrawn-post': atMost(0, byPost),
    'rows-redrawn-photos': atMost(1, byPhotos),
  };
};

bench('sample', measure);
