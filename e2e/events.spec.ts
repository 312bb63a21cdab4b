/*
 * Checks how the app reacts to every type of event and to a set of links. The scene fixture cuts
 * the phone's socket off from the backend, so a change made elsewhere stays unknown until the test
 * delivers the event itself. Each situation makes its change and says what the phone should learn
 * and where it should lead. The loop near the end runs all of them in one scene, once with tapped
 * notifications and once over the socket. The links are opened one after another in the same
 * manner, each from the chat list.
 */
import type { Locator, Page, WebSocketRoute } from '@playwright/test';
import dayjs from 'dayjs';

import type { NotificationActionType } from '../src/live/NotificationData';
import type {} from '../src/platform/journeyHandle/index.web';
import type {} from '../src/platform/standIns';
import type { RootState } from '../src/store/types';
import type { ChatType } from '../src/types';
import { lindholm, marchetti, osei } from './families';
import { row, sheet } from './feedSteps';
import { chatsOf, e164, expect, test as base, type Backend, type Family } from './fixtures';
import { button, heading, shown } from './locators';
import { showProfile } from './profileSteps';

/** The phone is the Oseis'. It hears only what the journey tells it, never the backend's own events. */
type Scene = {
  page: Page;
  backend: Backend;
  /** The Oseis, on another phone. */
  own: Family;
  other: Family;
  garden: number;
  send(event: object): void;
};

type Outcome = {
  /** The event's own keys, without "action-". */
  about?: Record<string, string | number>;
  /** What the phone learns: a slice comes to hold a text, or no longer holds it. */
  gains?: [keyof RootState, string];
  loses?: [keyof RootState, string];
  /** Where the notification and the alert lead. Without it there is no alert, and the screen stays. */
  leadsTo?: Locator | Locator[];
  /** An alert whose notification only opens the app. */
  alertOnly?: { leadsTo?: Locator };
};

/** Changes the world; `mark` is a text that nothing holds yet. */
type Situation = (scene: Scene, mark: string) => Promise<Outcome>;

type Item = { id: number; tool_chat: number };

const test = base.extend<{ scene: Scene }>({
  scene: async ({ page, backend, signedIn }, provide) => {
    // The backend tells nothing over this one.
    const sockets: WebSocketRoute[] = [];
    // Playwright routes only sockets opened after this call, so it comes before the sign-in. The
    // handler does not connect to the server, so the page's socket stays open with the test as its
    // only partner.
    await page.routeWebSocket(/\/socket\//, socket => void sockets.push(socket));
    // Or hints would cover the screens.
    await backend.dev('flags', {
      phone: e164(osei),
      directory_chat_onboarding_num_shown: 9,
      community_fyi_faq_num_shown: 9,
    });
    const [own, other] = await Promise.all([signedIn(page, osei), backend.family(marchetti)]);
    const garden = (await chatsOf(own)).find(({ topic }) => topic === 'Garden crew')!.id;
    // Messages are sent to the first socket in the list, so there must be just one.
    await expect.poll(() => sockets.length).toBe(1);
    // Until a socket answers, and once after that, the app looks for news by itself.
    const caughtUp = page.waitForResponse('**/user/me?*');
    // The wait for the response was set up before this message, or a quick answer would be missed.
    // Awaiting it keeps this first look for news from picking up a change that a situation makes.
    sockets[0]!.send(JSON.stringify({ authenticated: true }));
    await caughtUp;
    const send = (event: object) =>
      sockets[0]!.send(JSON.stringify({ ...event, timestamp: Math.floor(Date.now() / 1000) }));

    await provide({ page, backend, own, other, garden, send });
  },
});

const dateIn = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/**
 * Searches the whole slice as JSON, so the place of the text within it does not matter. Quotes or
 * backslashes would be escaped there and not match; marks such as News 100 have none. The pair is
 * passed as an argument because the callback runs in the browser and cannot see the test's
 * variables.
 */
const holds = (page: Page, [slice, text]: [keyof RootState, string]) =>
  page.evaluate(
    ([name, wanted]) =>
      JSON.stringify((tandrelStore as { getState(): RootState }).getState()[name]).includes(wanted),
    [slice, text] as const,
  );

/** For what must be on the phone before it can go. */
const catchUp = async ({ page, send }: Scene, wanted: [keyof RootState, string]) => {
  // Used before a deletion or an edit: the event that follows can only show its effect if the
  // phone held the old state. It goes over the socket even when the test itself taps
  // notifications.
  send({ action_type: 'all-data-changed' });
  await expect.poll(() => holds(page, wanted)).toBe(true);
};

const create = async (family: Family, path: string, body: object) =>
  (await family.call<{ data: Item }>('POST', `corvane/${path}`, body)).data;

/**
 * Takes the first item whose JSON has the text in any field, so the text must be one that only the
 * wanted item has.
 */
const find = async (family: Family, path: string, text: string) => {
  const { data } = await family.call<{ data: Item[] }>('GET', `corvane/${path}`);

  return data.find(item => JSON.stringify(item).includes(text))!;
};

const proposeGetTogether = ({ other, own, garden }: Scene, description: string) =>
  create(other, 'availabilitys', {
    description,
    slot_date: dateIn(3),
    slot_in_day: 1,
    group_chat: garden,
    visibility_selections: [{ user: own.id }],
  });

/**
 * The directory is taken over from an FYI that is there already, so no id is written into the
 * test.
 */
const addFyi = async ({ other }: Scene, title: string) => {
  const { directory } = (await find(other, 'community_fyis', 'Picture day')) as Item & { directory: number };

  return create(other, 'community_fyis', { directory, title, start_date: dateIn(40) });
};

type CareKind = 'ask' | 'offer' | 'swap';
const careSlices = { ask: 'careAsks', offer: 'careOffers', swap: 'careSwaps' } as const;

const postCare = ({ other, garden }: Scene, kind: CareKind, details: string) =>
  create(other, `care_${kind}s`, {
    details,
    parent_group_chat: garden,
    slot_options: [
      { slot_date: dateIn(3), slot_in_day: 1, option_type: 'R' },
      { slot_date: dateIn(4), slot_in_day: 1, option_type: 'O' },
    ],
  });

const startChat = async ({ other, own }: Scene, topic: string) => {
  const { data } = await other.call<{ data: { group_chat: Item } }>('POST', 'corvane/group_chats', {
    topic,
    memberships: [{ user: own.id }, { user: other.id }],
  });

  return data.group_chat.id;
};

/**
 * The first post of the answer is taken for the one just written. The keys returned fit an
 * Outcome's about, without the prefix.
 */
const write = async ({ other }: Scene, chatId: number, text: string) => {
  const { data } = await other.call<{ data: { group_chat: { posts: Item[] } } }>(
    'POST',
    `corvane/group_chats/${chatId}/create_post`,
    { text },
  );

  return { 'group-chat-id': chatId, 'group-chat-post-id': data.group_chat.posts[0]!.id };
};

const directChat = async ({ own }: Scene) => (await chatsOf(own)).find(({ type }) => type === 'GCDM')!.id;

const tellAbout = (family: Family, text: string) =>
  family.call('PATCH', 'corvane_auth/user/me', { ask_us_about: text });

/** The header comes first, as the list of chats repeats each one's newest post. A care chat has no title. */
const inChat = (page: Page, text: string, title?: string) => [
  title ? page.getByRole('heading', { name: title }) : button(page, 'Tap for care settings'),
  shown(page, text).last(),
];

const chatList = (page: Page) => button(page, 'Community Chat').first();

/**
 * If the chat list were on screen already, arriving at it could not be told from staying there.
 */
const chatListFromElsewhere = async (page: Page) => {
  await showProfile(page);

  return chatList(page);
};

// The same get-together each time: a second notification about it must lead there as the first did.
const getTogetherNews: Situation = async ({ page, other }, mark) => {
  // The description is overwritten on each run, so the get-together is found by a text that stands
  // in another field.
  const { id } = await find(other, 'availabilitys', 'Riverside Park');
  await other.call('PUT', `corvane/availabilitys/${id}`, { description: mark });

  return {
    about: { 'availability-id': id },
    gains: ['availabilities', mark],
    leadsTo: sheet(page, 'Event details').getByText(mark),
  };
};

/**
 * Serves fyi-updated too: the FYI is new to the phone in each case, so the app must fetch it
 * before it can show it.
 */
const fyiNews: Situation = async (scene, mark) => ({
  about: { 'fyi-id': (await addFyi(scene, mark)).id },
  gains: ['communityFyis', mark],
  leadsTo: sheet(scene.page, 'FYI details').getByText(mark),
});

const familyNews: Situation = async ({ other }, mark) => {
  await tellAbout(other, mark);

  return { about: { 'user-id': other.id }, gains: ['friends', mark] };
};

const careNews =
  (kind: CareKind): Situation =>
  async (scene, mark) => ({
    about: { [`care-${kind}-id`]: (await postCare(scene, kind, mark)).id },
    gains: [careSlices[kind], mark],
    leadsTo: inChat(scene.page, mark),
  });

const careGone =
  (kind: CareKind): Situation =>
  async (scene, mark) => {
    // The order matters: the post must reach the phone before it is deleted, or the check made
    // ahead of the event would find it already absent.
    const { id } = await postCare(scene, kind, mark);
    await catchUp(scene, [careSlices[kind], mark]);
    await scene.other.call('DELETE', `corvane/care_${kind}s/${id}`);

    return { about: { [`care-${kind}-id`]: id }, loses: [careSlices[kind], mark] };
  };

/**
 * chatOf is a function because the chat's id is known only once the scene exists. Without a title,
 * inChat looks for the care settings button instead of a heading.
 */
const messageIn =
  (chatOf: (scene: Scene) => Promise<number>, title?: string): Situation =>
  async (scene, mark) => ({
    about: await write(scene, await chatOf(scene), mark),
    gains: ['groupChats', mark],
    leadsTo: inChat(scene.page, mark, title),
  });

const toolChat = (path: string, text: string) => async (scene: Scene) =>
  (await find(scene.own, path, text)).tool_chat;

/**
 * Typed by ChatType, so a new type of chat does not compile until it has a row. D is used again
 * below as the plain posted message.
 */
const messages: Record<`${ChatType}`, Situation> = {
  D: messageIn(async ({ garden }) => garden, 'Garden crew'),
  GCDM: messageIn(directChat, 'Marchetti'),
  E: messageIn(toolChat('availabilitys', 'Planting day'), 'Planting day'),
  R: messageIn(toolChat('care_asks', 'Nia naps')),
  O: messageIn(toolChat('care_offers', 'Two more fit')),
  S: messageIn(toolChat('care_swaps', 'next to the park')),
  F: messageIn(toolChat('community_fyis', 'open as usual'), 'Early release'),
};

/**
 * Typed by NotificationActionType, so each type must have its situation. Keys that share one
 * function, such as getTogetherNews, make the same change and differ only in the event's type.
 */
const events: Record<NotificationActionType, Situation> = {
  'no-op': async () => ({ alertOnly: {} }),

  'availability-request': async ({ page }) => ({
    alertOnly: { leadsTo: page.getByRole('button', { name: 'Add a Community FYI' }) },
  }),
  'availability-created': async (scene, mark) => ({
    about: { 'availability-id': (await proposeGetTogether(scene, mark)).id },
    gains: ['availabilities', mark],
    leadsTo: sheet(scene.page, 'Event details').getByText(mark),
  }),
  'availability-updated': getTogetherNews,
  'availability-reminder': getTogetherNews,
  'availability-reacted-fingers-crossed': getTogetherNews,
  'availability-reacted-wave': getTogetherNews,
  'availability-nagged-not-reacted': getTogetherNews,
  'availability-deleted': async (scene, mark) => {
    const { id } = await proposeGetTogether(scene, mark);
    await catchUp(scene, ['availabilities', mark]);
    await scene.other.call('DELETE', `corvane/availabilitys/${id}`);

    return { about: { 'availability-id': id }, loses: ['availabilities', mark] };
  },

  'all-data-changed': async (scene, mark) => {
    // The event names no FYI, so the app has to look for news in general to find it.
    await addFyi(scene, mark);

    return { gains: ['communityFyis', mark] };
  },
  'user-deleted': async ({ backend }) => {
    // No mark is possible here: the text that must vanish is the surname, which the phone holds
    // since the sign-in.
    const leaving = await backend.family(lindholm);
    await leaving.call('DELETE', 'corvane_auth/user/me');

    return { about: { 'user-id': leaving.id }, loses: ['friends', 'Lindholm'] };
  },
  'self-details-changed': async ({ own }, mark) => {
    await tellAbout(own, mark);

    return { about: { 'user-id': own.id }, gains: ['user', mark] };
  },
  'friend-details-changed': familyNews,
  'user-details-changed': familyNews,
  'user-signed-up': async (scene, mark) => ({
    ...(await familyNews(scene, mark)),
    leadsTo: heading(scene.page, 'About Marchetti'),
  }),
  'daily-summary': async ({ page }) => ({
    about: { 'target-date': dayjs().add(9, 'month').date(12).format('YYYY-MM-DD') },
    leadsTo: row(page, 'Art show'),
  }),
  'daily-chat-summary': async ({ page }) => ({ leadsTo: await chatListFromElsewhere(page) }),

  'group-chat-created': async (scene, mark) => ({
    about: { 'group-chat-id': await startChat(scene, mark) },
    gains: ['groupChats', mark],
    leadsTo: heading(scene.page, mark),
  }),
  'group-chat-updated': async (scene, mark) => {
    // The phone first learns the chat under its old name, so that what it gains is the renaming
    // and not a new chat.
    const id = await startChat(scene, 'Not named yet');
    await catchUp(scene, ['groupChats', 'Not named yet']);
    const memberships = [{ user: scene.own.id }, { user: scene.other.id }];
    await scene.other.call('PUT', `corvane/group_chats/${id}`, { topic: mark, memberships });

    return {
      about: { 'group-chat-id': id },
      gains: ['groupChats', mark],
      leadsTo: heading(scene.page, mark),
    };
  },
  'group-chat-posted-message': messages.D,
  'group-chat-posted-admin-message': async ({ page, backend, garden }, text) => {
    const { id } = await backend.dev<Item>('posts', { chat: garden, from: 'community_team', text });

    return {
      about: { 'group-chat-id': garden, 'group-chat-post-id': id },
      gains: ['groupChats', text],
      leadsTo: inChat(page, text, 'Garden crew'),
    };
  },
  'group-chat-deleted': async (scene, mark) => {
    const id = await startChat(scene, mark);
    await catchUp(scene, ['groupChats', mark]);
    await scene.own.call('POST', `corvane/group_chats/${id}/exit_chat`, {});

    return { about: { 'group-chat-id': id }, loses: ['groupChats', mark] };
  },
  'group-chat-post-updated': async (scene, text) => {
    const about = await write(scene, scene.garden, 'With a tpyo');
    await catchUp(scene, ['groupChats', 'With a tpyo']);
    await scene.other.call('PATCH', `corvane/group_chat_posts/${about['group-chat-post-id']}`, { text });

    return { about, gains: ['groupChats', text] };
  },

  'care-offer-updated': careNews('offer'),
  'care-offer-deleted': careGone('offer'),
  'care-ask-updated': careNews('ask'),
  'care-ask-deleted': careGone('ask'),
  'care-swap-updated': careNews('swap'),
  'care-swap-deleted': careGone('swap'),

  'fyi-created': fyiNews,
  'fyi-updated': fyiNews,
  'fyi-recurrences-created': fyiNews,
  'fyi-deleted': async (scene, mark) => {
    const { id } = await addFyi(scene, mark);
    await catchUp(scene, ['communityFyis', mark]);
    await scene.other.call('DELETE', `corvane/community_fyis/${id}`);

    return { about: { 'fyi-id': id }, loses: ['communityFyis', mark] };
  },
};

/**
 * Each event type gives a row, then each chat type gives one as a posted message. The filter drops
 * D, which is the very same function object as the event's own row; the other six remain.
 */
const situations = [
  ...Object.entries(events).map(([type, situation]) => ({ title: type, type, situation })),
  ...Object.entries(messages)
    .filter(([, situation]) => situation !== events['group-chat-posted-message'])
    .map(([chatType, situation]) => ({
      title: `a message in a chat of type ${chatType}`,
      type: 'group-chat-posted-message',
      situation,
    })),
];

/** On screen without scrolling, and under no sheet or spinner. */
const expectInFront = async (target: Locator) => {
  await expect(target).toBeInViewport();
  // Each open dialog must contain the target. With no dialog open this holds at once; with a
  // second sheet over the target's own it fails until that one is gone.
  const isUncovered = () =>
    target.evaluate(element =>
      [...document.querySelectorAll('[role=dialog]')].every(layer => layer.contains(element)),
    );
  await expect.poll(isUncovered, { intervals: [50] }).toBe(true);
};

const tap = (page: Page, event: object) =>
  page.evaluate(
    data => tandrelStandIns.openNotification({ data }),
    Object.fromEntries(Object.entries(event).map(([key, value]) => [key, String(value)])),
  );

/** Every row begins there. A notification must get there from under whatever the row before has opened. */
const returnToChats = async (page: Page) => {
  await tap(page, { 'action-type': 'daily-chat-summary' });
  await expectInFront(chatList(page));
};

/**
 * Both ways get the same event and differ in its form. Over the socket the hyphens become
 * underscores, so action-fyi-id is sent as action_fyi_id, and the values keep their types.
 */
const ways = {
  'tapped as a notification': ({ page }: Scene, event: object) => tap(page, event),
  'arriving over the socket': async ({ send }: Scene, event: object) =>
    send(Object.fromEntries(Object.entries(event).map(([key, value]) => [key.replaceAll('-', '_'), value]))),
};

for (const [way, deliver] of Object.entries(ways)) {
  // Read from the title, so that key must go on starting with the word tapped.
  const isTapped = way.startsWith('tapped');

  test(`every kind of event, ${way}`, async ({ scene }) => {
    test.slow();
    const { page } = scene;
    await returnToChats(page);

    // All rows share one scene, and their changes pile up. A row therefore needs texts and a
    // notification id of its own.
    for (const [index, { title, type, situation }] of situations.entries()) {
      await test.step(title, async () => {
        // Counting from 100 keeps the numbers at three digits, so no mark is part of another.
        // Counting from 1, News 1 would be found within News 10.
        const mark = `News ${100 + index}`;
        const { about = {}, gains, loses, leadsTo, alertOnly } = await situation(scene, mark);
        const hasLearned = async () =>
          (!gains || (await holds(page, gains))) && (!loses || !(await holds(page, loses)));
        // A text already there, or already gone, would make the wait after the event pass without
        // proving anything.
        if (gains || loses) expect(await hasLearned(), 'known before the event').toBe(false);

        // The keys in about get their prefix here: user-id becomes action-user-id. The alert's
        // text is JSON within the event and carries the row's number, by which the alert is found.
        await deliver(scene, {
          'action-type': type,
          'action-notification-id': index + 1,
          'action-in-app-alert': JSON.stringify({ default: { title: 'Look', body: `Alert ${100 + index}` } }),
          ...Object.fromEntries(Object.entries(about).map(([key, value]) => [`action-${key}`, value])),
        });
        await expect.poll(hasLearned, { intervals: [50] }).toBe(true);

        const alert = page.getByRole('alert').filter({ hasText: `Alert ${100 + index}` });
        // Over the socket a row with a destination, or one marked alertOnly, must bring an alert,
        // and pressing it leads on. A tapped notification must bring none, having led there
        // itself.
        if (!isTapped && (leadsTo || alertOnly)) await alert.click({ timeout: 20_000 });
        else await expect(alert).toHaveCount(0, { timeout: 1000 });

        // alertOnly has a destination over the socket only. For availability-request that is the
        // button Add a Community FYI; when tapped, there is none, and the chat list must still be
        // in front.
        const destination = leadsTo ?? (isTapped ? undefined : alertOnly?.leadsTo);
        for (const target of [destination ?? chatList(page)].flat()) await expectInFront(target);
        if (destination) await returnToChats(page);
      });
    }
  });
}

/** Each gives a link, and what it leads to. */
const links: Record<string, (scene: Scene) => Promise<[path: string, ...shows: Locator[]]>> = {
  'a get-together that the phone has not heard of': async scene => [
    `messaging?availability_id=${(await proposeGetTogether(scene, 'Kite flying')).id}`,
    scene.page.getByRole('heading', { name: 'Kite flying' }),
  ],
  'an FYI that the phone has not heard of': async scene => [
    `fyi-messaging?id=${(await addFyi(scene, 'Lantern walk')).id}`,
    scene.page.getByRole('heading', { name: 'Lantern walk' }),
  ],
  'a community’s FYIs': async ({ page, own }) => {
    const { directory } = (await find(own, 'community_fyis', 'Picture day')) as Item & { directory: number };

    return [
      `feed?directory_id=${directory}&filter_id=2`,
      row(page, 'Picture day'),
      page.getByRole('button', { name: /Sunflowers.*FYIs|FYIs.*Sunflowers/, expanded: false }),
    ];
  },
  'a group chat': async ({ page, garden }) => [
    `group-chat-messages?chat_id=${garden}`,
    heading(page, 'Garden crew'),
  ],
  'a direct chat': async scene => [
    `direct-messages?chat_id=${await directChat(scene)}`,
    scene.page.getByRole('heading', { name: 'Marchetti' }),
  ],
  'no chat in particular': async ({ page }) => ['group-chat-messages', await chatListFromElsewhere(page)],
  'the own profile': async ({ page }) => ['profile-screen', heading(page, 'About our family')],
  'the directory': async ({ page }) => ['directory', page.getByRole('button', { name: /^Osei\b/ })],
  'a family': async ({ page, other }) => [
    `family-profile?user_id=${other.id}`,
    heading(page, 'About Marchetti'),
  ],
  'the verification of an e-mail address': async ({ page, backend, own }) => {
    const email = 'abena@example.org';
    const { id } = await find(own, 'family_members', 'Abena');
    await own.call('PATCH', `corvane/family_members/${id}`, { profile_email: { email } });
    await own.call('POST', 'corvane_auth/email_verification/send_verification_email', { email });
    const [mail] = await backend.dev<{ link_url: string }[]>(`mails?to=${email}`);

    // The loop below puts /v4/ in front of each path, so it is taken off here.
    return [mail!.link_url.replace('/v4/', ''), page.getByText('Your email has been verified.')];
  },
  'a get-together that is gone': async ({ page }) => [
    'messaging?availability_id=99999999',
    page.getByText('Sorry, that event no longer exists'),
  ],
};

test('every link into the app', async ({ scene, expectReports }) => {
  // The last link names a get-together that does not exist; only its 404 is allowed for.
  expectReports(/status code 404.*availabilitys/);
  for (const [title, prepare] of Object.entries(links)) {
    await test.step(title, async () => {
      await returnToChats(scene.page);
      // Prepared after the return to the chats, since a preparation may itself move to another
      // screen, as for no chat in particular. The return would undo that.
      const [path, ...shows] = await prepare(scene);
      await scene.page.evaluate(link => tandrelStandIns.openLink(link), `${scene.backend.url}/v4/${path}`);
      for (const target of shows) await expectInFront(target);
    });
  }
});
