import type { AddressInfo } from 'node:net';

import { WebSocket } from 'ws';

import { startTestServer, type Answer } from './testServer';

const { server, call, signIn } = startTestServer();

beforeAll(async () => {
  await server.listen({ port: 0, host: '127.0.0.1' });
});

afterAll(() => server.close());

type Family = Awaited<ReturnType<typeof signIn>>;
type Post = { id: number; type: string; text?: string; created_ts: string; updated_ts: string };

type Chat = {
  id: number;
  topic: string;
  default_chat_subtype?: string;
  s3_files_subpath: string;
  posts: Post[];
  _ns_version: number;
};

const chatOf = async ({ as }: Family, wanted: (chat: Chat) => boolean): Promise<Chat> => {
  const { body } = await as('GET', '/group_chats');
  const memberships = body.data as { group_chat: Chat }[];
  return memberships.map(membership => membership.group_chat).find(wanted)!;
};

const gardenCrew = ({ topic }: Chat) => topic === 'Garden crew';

/** What a phone of the family hears, once it has said who it is. */
const listen = async ({ token, user }: Family) => {
  const socket = new WebSocket(
    `ws://127.0.0.1:${(server.server.address() as AddressInfo).port}/socket/${user.id}`,
  );
  const heard: Record<string, unknown>[] = [];
  socket.on('open', () => socket.send(JSON.stringify({ token })));
  await new Promise<void>((resolve, reject) => {
    socket.on('message', message => {
      const event = JSON.parse(String(message)) as Record<string, unknown>;
      if (event.authenticated) resolve();
      else heard.push(event);
    });
    socket.on('close', code => reject(new Error(`closed with ${code}`)));
  });
  const next = async (): Promise<Record<string, unknown>> => {
    while (heard.length === 0) await new Promise(resolve => setTimeout(resolve, 5));
    return heard.shift()!;
  };
  return { socket, next };
};

it('pages back to the first post, each exactly once', async () => {
  const family = await signIn('0001');
  const chat = await chatOf(family, ({ default_chat_subtype }) => default_chat_subtype === 'C');
  const posts: Post[] = [];
  let address: string | undefined = `/v4/corvane/group_chat_posts?group_chat_id=${chat.id}`;
  let pages = 0;

  while (address) {
    const { body }: Answer = await call('GET', address, { token: family.token });
    expect(body._ns_version).toBeGreaterThan(chat._ns_version);
    posts.push(...body.data);
    address = body.next?.replace(/^.*(?=\/v4)/, '');
    pages += 1;
  }

  expect(pages).toBeGreaterThanOrEqual(3);
  expect(chat.posts.map(({ id }: Post) => id)).toEqual(posts.slice(0, 20).map(({ id }) => id));
  expect(new Set(posts.map(({ id }) => id)).size).toBe(posts.length);
  expect(posts).toEqual([...posts].sort((one, other) => (one.created_ts < other.created_ts ? 1 : -1)));
});

it('tells the other family what happens to a post, and lists it as activity', async () => {
  const [writer, reader] = [await signIn('0001'), await signIn('0002')];
  const { id } = await chatOf(writer, gardenCrew);
  const [own, others] = [await listen(writer), await listen(reader)];

  const written = await writer.as('POST', `/group_chats/${id}/create_post`, { text: 'Beans for everybody' });
  const post: Post = written.body.data.group_chat.posts[0];
  const news = { action_group_chat_id: id, action_group_chat_post_id: post.id };
  expect(await others.next()).toMatchObject({
    ...news,
    action_type: 'group-chat-posted-message',
    action_in_app_alert: JSON.stringify({
      default: { title: 'Garden crew', body: 'Marchetti: Beans for everybody' },
    }),
  });
  const quiet = await own.next();
  expect(quiet).toMatchObject(news);
  expect(quiet.action_in_app_alert).toBeUndefined();

  for (const text of ['🎉', '❤️'])
    await reader.as('POST', `/group_chat_posts/${post.id}/add_reaction`, { text });
  const reacted = await writer.as('GET', `/group_chat_posts/${post.id}`);
  expect(reacted.body.data.emoji_reactions).toEqual([
    expect.objectContaining({ text: '❤️', from_user: reader.user.id }),
  ]);

  expect((await reader.as('DELETE', `/group_chat_posts/${post.id}`)).status).toBe(403);
  await writer.as('DELETE', `/group_chat_posts/${post.id}`);
  expect((await writer.as('PATCH', `/group_chat_posts/${post.id}`, { text: 'Late' })).status).toBe(404);
  expect(await others.next()).toMatchObject({ ...news, action_type: 'group-chat-post-updated' });

  const activity = (since: string, mode: string) =>
    reader.as('GET', `/group_chat_posts?group_chat_id=${id}&update_cursor_ts=${since}&query_mode=${mode}`);
  const { body } = await activity(post.created_ts, 'all_new_activity');
  expect(body.data).toEqual([
    expect.objectContaining({
      id: post.id,
      type: 'GA',
      gc_action: expect.objectContaining({ type: 'MESSAGE_DELETED' }),
    }),
  ]);
  own.socket.terminate();
  others.socket.terminate();
});

it('tells the other phones of a household what it mutes and archives, and nobody else', async () => {
  const [acting, other, neighbour] = [await signIn('0001'), await signIn('0001'), await signIn('0002')];
  const { id } = await chatOf(acting, gardenCrew);
  const phones = await Promise.all([acting, other, neighbour].map(listen));
  for (const [path, body] of [['mute', { muting: 'A' }], ['archive_chat'], ['unarchive_chat']] as const) {
    await acting.as('POST', `/group_chats/${id}/${path}`, body);
  }
  await neighbour.as('POST', `/group_chats/${id}/create_post`, { text: 'Beans for everybody' });

  const [own, others, neighbours] = phones.map(({ next }) => next);
  for (let change = 1; change <= 3; change += 1) {
    expect(await others!()).toMatchObject({ action_type: 'group-chat-updated', action_group_chat_id: id });
  }
  for (const next of [own!, others!, neighbours!]) {
    expect(await next()).toMatchObject({ action_type: 'group-chat-posted-message' });
  }
  await acting.as('POST', `/group_chats/${id}/mute`, { muting: 'N' });
  phones.forEach(({ socket }) => socket.terminate());
});

it('answers a second direct chat of a pair with the first', async () => {
  const [one, other] = [await signIn('0003'), await signIn('0004')];
  const start = ({ as, user }: Family, friend: Family) =>
    as('POST', '/group_chats', {
      creator: user.id,
      memberships: [{ user: user.id }, { user: friend.user.id }],
      type: 'GCDM',
    });

  const first = await start(one, other);
  const second = await start(other, one);
  expect(second.body.data.group_chat.id).toBe(first.body.data.group_chat.id);
  expect((await start(one, await signIn('0005'))).status).toBe(403);
});

it('posts an uploaded picture under the name it answered', async () => {
  const family = await signIn('0002');
  const { id, s3_files_subpath: folder } = await chatOf(family, gardenCrew);
  const upload = (to: string, body: Buffer) =>
    call('POST', `/v4/corvane/file_upload?upload_to=${to}`, {
      token: family.token,
      body,
      headers: { 'content-type': 'image/png', 'content-disposition': 'attachment; filename=../my photo.png' },
    });
  const png = Buffer.from('89504e470d0a1a0a0000000d49484452000000030000000208060000000000', 'hex');

  const { body: photo_filename } = await upload(`posts/${folder}`, png);
  const { body } = await family.as('POST', `/group_chats/${id}/create_post`, { photo_filename, type: 'P' });

  expect(photo_filename).toMatch(/^\w+-my-photo\.png$/);
  expect(body.data.group_chat.posts[0]).toMatchObject({
    photo_url: expect.stringMatching(new RegExp(`^http.*/tandrel-media/posts/${folder}/${photo_filename}$`)),
    photo_width: 3,
    photo_height: 2,
  });
  const refused = await Promise.all([
    upload(`posts/${folder}`, Buffer.alloc(0)),
    upload('posts/admin', png),
    upload('posts/../profile', png),
    upload('elsewhere', png),
  ]);
  expect(refused.map(({ status }) => status)).toEqual([400, 403, 400, 400]);
});

it('closes a socket whose token is not the family’s', async () => {
  const [one, other] = [await signIn('0001'), await signIn('0002')];
  await expect(listen({ ...one, token: other.token })).rejects.toThrow('closed with 1008');
});

it.each([
  ['loses its access', '9901', 'PATCH', { phone_has_account_access: false }],
  ['changes', '9902', 'PATCH', { approved_phone: '+12003009903' }],
  ['goes with its adult', '9904', 'DELETE', undefined],
] as const)('ends the sign-ins and sockets of a number that %s', async (_, digits, method, changes) => {
  const household = await signIn('0004');
  const { id } = (
    await household.as('POST', '/family_members', {
      type: 'A',
      name: 'Robin',
      approved_phone: `+1200300${digits}`,
      phone_has_account_access: true,
    })
  ).body;
  const robin = await signIn(digits);
  const { socket } = await listen(robin);
  const closing = new Promise(resolve => socket.on('close', resolve));

  await household.as(method, `/family_members/${id}`, changes);

  expect(await closing).toBe(1008);
  expect(await robin.as('GET', '/refresh')).toEqual({ status: 403, body: { detail: 'Invalid token.' } });
  expect((await household.as('GET', '/refresh')).status).toBe(200);
});

it('keeps a blocked family from writing to her alone, except about care that they have agreed on', async () => {
  const [blocked, other, third] = [await signIn('0001'), await signIn('0002'), await signIn('0004')];
  const idsOf = (families: Family[]) => families.map(({ user }) => ({ user: user.id }));
  const start = (...families: Family[]) =>
    blocked.as('POST', '/group_chats', { topic: 'Lunch', memberships: idsOf(families) });
  const invite = (...families: Family[]) =>
    blocked.as('POST', '/availabilitys', {
      description: 'Lunch',
      slot_date: '2099-05-04',
      slot_start_time: '12:00',
      visibility_selections: idsOf(families),
    });
  const write = (chat: number) => blocked.as('POST', `/group_chats/${chat}/create_post`, { text: 'Hello' });
  const direct = await blocked.as('POST', '/group_chats', {
    type: 'GCDM',
    memberships: [{ user: other.user.id }],
  });
  const [post] = (await write(direct.body.data.group_chat.id)).body.data.group_chat.posts;
  const { id: ofThree } = (await start(other, third)).body.data.group_chat;
  const { tool_chat: ofEvent } = (await invite(other)).body.data;
  const { id: event } = (await invite(other, third)).body.data;
  const asks = (await other.as('GET', '/care_asks')).body.data as {
    id: number;
    creator: number;
    slot_options: { slot_date: string }[];
  }[];
  const { id: ask, slot_options: slots } = asks.find(({ creator }) => creator === other.user.id)!;
  const choice = { slot_date: slots.at(-1)!.slot_date, slot_start_time: '09:00' };
  const agreed = (await blocked.as('POST', `/care_asks/${ask}/fulfill`, choice)).body.availabilities[0];
  const terms = { parent_group_chat: ofThree, slot_options: [{ slot_date: '2099-05-04', slot_in_day: 1 }] };
  const { id: ownAsk } = (await blocked.as('POST', '/care_asks', terms)).body.data;
  await other.as('PUT', `/friends/${blocked.user.id}`, { is_blocked: true });

  const allowed = [
    await start(other, third),
    await invite(other, third),
    await write(ofThree),
    await write(agreed.tool_chat),
    await blocked.as('PUT', `/availabilitys/${agreed.id}`, { details: 'Bring her inhaler' }),
  ];
  expect(allowed.map(({ status }) => status)).toEqual([200, 201, 200, 200, 200]);

  await third.as('POST', `/group_chats/${ofThree}/exit_chat`);
  await third.as('POST', `/availabilitys/${event}/exit_availability`);
  await third.as('PUT', `/friends/${blocked.user.id}`, { is_blocked: true });
  const refused = [
    await start(other),
    await start(other, third),
    await invite(other),
    await write(ofThree),
    await write(ofEvent),
    await blocked.as('PUT', `/group_chats/${ofThree}`, { topic: 'Hello', memberships: idsOf([other]) }),
    await blocked.as('PUT', `/availabilitys/${event}`, { description: 'Hello' }),
    await blocked.as('PUT', `/care_asks/${ownAsk}`, { ...terms, details: 'Hello' }),
    await blocked.as('PATCH', `/group_chat_posts/${post.id}`, { text: 'Hello again' }),
  ];
  expect(refused.map(({ status }) => status)).toEqual(refused.map(() => 403));
});
