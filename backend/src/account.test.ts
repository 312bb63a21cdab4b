import { startTestServer } from './testServer';

const { server, call, signIn } = startTestServer();

afterAll(() => server.close());

const names = (directories: { name: string }[]) => directories.map(({ name }) => name);

describe('signing in', () => {
  it.each([
    ['an unknown number', 'verify_phone', { phone: '+12003009999' }, 403],
    ['no number', 'verify_phone', { phone: null }, 400],
    ['a wrong code', 'register_or_signin', { phone: '+12003000001', verification_code: '654321' }, 401],
  ])('refuses %s without a text for the person', async (_, path, body, status) => {
    const answer = await call('POST', `/v4/corvane_auth/user/${path}`, { body });
    expect(answer).toEqual({ status, body: { detail: expect.not.stringContaining('Invalid token') } });
  });

  it('knows the person by the phone that signed in', async () => {
    const { user } = await signIn('0001');
    const signedIn = user.family_members.filter(
      (member: { matches_access_token: boolean }) => member.matches_access_token,
    );

    expect(names(signedIn)).toEqual(['Elena']);
    expect(names(user.directories)).toEqual(
      expect.arrayContaining(['Sunflowers', 'Kindergarten', 'Maplewood Elementary', 'Administrators']),
    );
    expect(user.flags.has_onboarded).toBe(true);
  });

  it('registers a new number as one nameless adult', async () => {
    const { user } = await signIn('7001');
    expect(user).toMatchObject({ is_active: false, directories: [], flags: { has_onboarded: false } });
    expect(user.family_members).toEqual([
      expect.objectContaining({ name: '', approved_phone: '+12003007001', phone_has_account_access: true }),
    ]);
  });

  it('tells a token that ended from one that is missing', async () => {
    const { token } = await signIn('0002');
    await call('POST', '/dev/revoke', { body: { phone: '+12003000002' } });

    const ended = await call('GET', '/v4/corvane/refresh', { token });
    const missing = await call('GET', '/v4/corvane/refresh');
    const open = await call('GET', '/v4/corvane/translations', { token });

    expect(ended).toEqual({ status: 403, body: { detail: 'Invalid token.' } });
    expect(missing).toEqual({ status: 403, body: { detail: 'This call needs an access token.' } });
    expect(open.body.translations.length).toBeGreaterThan(0);
  });
});

describe('what a household may do', () => {
  it('keeps its hands off other families', async () => {
    const [{ user, as }, other, stranger] = [
      await signIn('0002'),
      await signIn('0003'),
      await signIn('0005'),
    ];
    const [adult] = user.family_members;
    const sunflowers = user.directories.find(({ name }: { name: string }) => name === 'Sunflowers').id;
    const [theirRoom] = stranger.user.directories;
    const auth = (method: 'GET' | 'POST' | 'PATCH', path: string, body?: object) =>
      as(method, `_auth/${path}`, body);

    const refused = await Promise.all([
      auth('GET', `user_flags/${other.user.id}`),
      auth('PATCH', `user_flags/${other.user.id}`, { has_seen_review_prompt: true }),
      as('PATCH', `/family_members/${other.user.family_members[0].id}`, { name: 'Mallory' }),
      as('POST', `/family_members/${adult.id}/add_directory_role`, { directory: sunflowers, type: 'AR' }),
      as('POST', `/family_members/${adult.id}/add_directory_role`, { directory: theirRoom.id, type: 'P' }),
      auth('POST', 'user/add_existing_user_to_directory', {
        user: stranger.user.id,
        directory: theirRoom.id,
      }),
      auth('POST', 'user/add_existing_user_to_directory', { user: user.id, directory: theirRoom.id }),
      auth('POST', 'user/add_existing_user_to_directory', { user: user.id, directory_by_code: 'guess' }),
    ]);
    expect(refused.map(({ status }) => status)).toEqual(refused.map(() => 403));
    expect(refused.map(({ body }) => body.detail)).not.toContain('Invalid token.');

    const seen = await as('GET', `/friends/${other.user.id}`);
    const unseen = await as('GET', `/friends/${stranger.user.id}`);
    expect([seen.status, unseen.status]).toEqual([200, 404]);
  });

  it('gives no adult access without a number', async () => {
    const { as } = await signIn('0002');
    const { body: adult } = await as('POST', '/family_members', { type: 'A', name: 'Stefan' });
    const access = { approved_phone: null, phone_has_account_access: true };

    expect((await as('PATCH', `/family_members/${adult.id}`, access)).status).toBe(400);
  });

  it('joins a community with its invite code', async () => {
    const { user: leader } = await signIn('0001');
    const link: string = leader.directories.find(
      ({ name }: { name: string }) => name === 'Sunflowers',
    ).directory_invite_link;
    const newcomer = await signIn('7002');

    await newcomer.as('POST', '_auth/user/add_existing_user_to_directory', {
      user: newcomer.user.id,
      directory_by_code: link.split('/').at(-1),
    });
    const { body } = await newcomer.as('GET', '/refresh');

    expect(names(body.user.directories)).toEqual(['Sunflowers', 'Kindergarten', 'Maplewood Elementary']);
    expect(body.group_chat_memberships.length).toBeGreaterThan(0);
  });

  it('finishes setting up when its members are complete, and not by its own word', async () => {
    const { user, as } = await signIn('0010');
    const flags = (body: object) => as('PATCH', `_auth/user_flags/${user.id}`, body);

    const claimed = await flags({ has_onboarded: true });
    const finished = await flags({ has_finished_family_members: true });

    expect(claimed.body.has_onboarded).toBe(false);
    expect(finished.body).toMatchObject({ has_onboarded: true, onboarded_ts: expect.any(String) });
    expect(finished.body._ns_version).toBeGreaterThan(claimed.body._ns_version);
  });
});

it('stamps a changed member above every list sent before, and below those after', async () => {
  const { user, as } = await signIn('0004');
  const before = await as('GET', '/refresh');
  const member = await as('PATCH', `/family_members/${user.family_members[0].id}`, { last_name: 'Nguyen' });
  const after = await as('GET', '/refresh');

  expect(member.body.matches_access_token).toBe(true);
  expect(member.body._ns_version).toBeGreaterThan(before.body.user._ns_version);
  expect(after.body.user._ns_version).toBeGreaterThan(member.body._ns_version);
  expect((await as('GET', '/refresh')).body.user._ns_version).toBe(after.body.user._ns_version);
});

it('keeps the visibility of an address that is corrected', async () => {
  const { user, as } = await signIn('0004');
  const change = async (profile_email: object) =>
    (await as('PATCH', `/family_members/${user.family_members[0].id}`, { profile_email })).body.profile_email;
  await change({ email: 'ivy@example.org', is_visible_on_profile: true });

  expect(await change({ email: 'ivy@example.com' })).toMatchObject({ is_visible_on_profile: true });
});

it('delays and fails calls when told to', async () => {
  const { as } = await signIn('0003');
  await call('POST', '/dev/faults', {
    body: { path: '/corvane/*', status: 503, body: { user_error: 'Later.' }, times: 1 },
  });

  expect(await as('GET', '/refresh')).toEqual({ status: 503, body: { user_error: 'Later.' } });
  expect((await as('GET', '/refresh')).status).toBe(200);
  const { body } = await call('GET', '/dev/requests?path=/corvane/refresh');
  expect(body[0]).toMatchObject({ method: 'GET', path: '/corvane/refresh' });
});

it('tells by a number no more of a stranger than an invitation needs', async () => {
  const lookUp = async (digits: string) => {
    const { token } = await signIn(digits);
    const { body } = await call('POST', '/v4/corvane_auth/user/registered_users', {
      token,
      body: { phones: ['+12003009998', '+12003000002'] },
    });
    return body.registered;
  };

  expect(await lookUp('7777')).toEqual([
    null,
    {
      id: expect.any(Number),
      family_name: 'Osei',
      initials: 'O',
      profile_photo_url: expect.any(String),
      is_active: true,
      directories: [],
      family_members: [],
    },
  ]);
  expect((await lookUp('0001'))[1].directories).not.toEqual([]);
});

it('adds a family for those who share a community with it, or have ever found its number', async () => {
  const [leader, other] = [await signIn('0005'), await signIn('0002')];
  const idOf = ({ user }: typeof leader, name: string) =>
    user.directories.find((directory: { name: string }) => directory.name === name).id;
  const [room, sunflowers] = [idOf(leader, 'Room 12'), idOf(other, 'Sunflowers')];
  const add = async ({ as }: typeof leader, { user }: typeof leader, directory: number) =>
    (await as('POST', '_auth/user/add_existing_user_to_directory', { user: user.id, directory })).status;

  expect(await add(leader, other, room)).toBe(403);
  await leader.as('POST', '_auth/user/registered_users', { phones: ['+12003000002'] });
  expect(await add(leader, other, room)).toBe(204);

  await other.as('POST', `/directories/${room}/leave`);
  expect(await add(other, leader, sunflowers)).toBe(403);
  expect(await add(leader, other, room)).toBe(204);
  expect(await add(other, leader, sunflowers)).toBe(204);
});

it('repeats its answer to a key that it has handled for the same token', async () => {
  const [first, second] = [await signIn('0001'), await signIn('0002')];
  const send = (token: string, key: string, feedback: string) =>
    call('POST', '/v4/corvane/feedback', {
      token,
      body: { feedback, type: 1 },
      headers: { 'idempotency-key': key },
    });

  const answer = await send(first.token, 'a', 'one');
  expect(await send(first.token, 'a', 'again')).toEqual(answer);
  await send(first.token, 'b', 'two');
  await send(second.token, 'a', 'three');

  const { body } = await call('GET', '/dev/feedback');
  expect(body.map(({ feedback }: { feedback: string }) => feedback)).toEqual(['three', 'two', 'one']);
});

it('repeats the answer to a deletion, which would otherwise find nothing to delete', async () => {
  const { token, user } = await signIn('0001');
  const child = user.family_members.find(({ type }: { type: string }) => type === 'C');
  const remove = (key: string) =>
    call('DELETE', `/v4/corvane/family_members/${child.id}`, { token, headers: { 'idempotency-key': key } });

  const answers = [await remove('a'), await remove('a'), await remove('b')];
  expect(answers.map(({ status }) => status)).toEqual([204, 204, 404]);
});

it('dates its answers by the clock that can be moved', async () => {
  await call('POST', '/dev/clock', { body: { ahead_ms: 60_000 } });
  const { headers } = await server.inject('/v4/corvane/translations');

  expect((Date.parse(String(headers.date)) - Date.now()) / 10_000).toBeCloseTo(6, 0);
});
