import { startTestServer } from './testServer';

const { server, signIn } = startTestServer();

afterAll(() => server.close());

type Family = Awaited<ReturnType<typeof signIn>>;
type Fyi = Record<string, unknown> & { id: number; title: string };

const fyisOf = async ({ as }: Family, wanted: string) =>
  ((await as('GET', '/community_fyis')).body.data as Fyi[]).filter(({ title }) => title === wanted);

const idOf = ({ user }: Family, wanted: string) =>
  (user.directories as { id: number; name: string }[]).find(({ name }) => name === wanted)?.id;

const postsOf = async ({ as }: Family, chat: unknown) =>
  (await as('GET', `/group_chat_posts?group_chat_id=${chat}`)).body.data as Record<string, unknown>[];

const start_date = '2031-03-01';
const weekly = 'DTSTART:20310301T000000Z\nRRULE:FREQ=WEEKLY;INTERVAL=1;UNTIL=20310315T000000Z';

it('refuses strangers, and what cannot be an FYI', async () => {
  const [parent, stranger] = [await signIn('0002'), await signIn('0005')];
  const fyi = { directory: idOf(parent, 'Sunflowers'), title: 'Picnic', start_date };
  const [pictureDay] = await fyisOf(parent, 'Picture day');

  const refused = [
    await stranger.as('POST', '/community_fyis', fyi),
    await stranger.as('PATCH', `/community_fyis/${pictureDay?.id}`, { title: 'Mine' }),
    await stranger.as('DELETE', `/community_fyis/${pictureDay?.id}`),
  ];
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 403]);

  for (const fault of [
    { end_date: '2031-02-28' },
    { start_date: '2031-02-30' },
    { start_time: '10:00', end_time: '09:00' },
    { recurrence_str: weekly.replace('20310315', '20410315') },
    { recurrence_str: weekly.replace('20310315', '20210315') },
  ]) {
    expect((await parent.as('POST', '/community_fyis', { ...fyi, ...fault })).status).toBe(400);
  }
});

it('changes and deletes a series in all its communities, and leaves it its dates', async () => {
  const [parent, administrator] = [await signIn('0002'), await signIn('0001')];
  const { body } = await parent.as('POST', '/community_fyis', {
    directory: idOf(parent, 'Kindergarten'),
    title: 'Camp',
    start_date,
    end_date: '2031-03-02',
    recurrence_str: weekly,
  });
  const path = `/community_fyis/${body.data.id}`;
  const chat = await parent.as('POST', '/group_chats/initialize_fyi_chat', { fyi_id: body.data.id });
  await parent.as('PATCH', path, {
    directory: idOf(parent, 'Sunflowers'),
    title: 'Forest camp',
    start_date,
    start_time: '09:00',
    location: 'Forest',
    should_update_recurrent_series: true,
  });

  expect((await fyisOf(parent, 'Forest camp')).map(fyi => fyi.end_date)).toEqual([
    '2031-03-02',
    '2031-03-09',
    '2031-03-16',
  ]);
  expect(await fyisOf(administrator, 'Forest camp')).toHaveLength(6);
  expect((await postsOf(parent, chat.body.data.group_chat.id))[0]).toMatchObject({
    fyi_action: { type: 'UPDATED_TITLE_AND_TIME_AND_LOCATION' },
  });

  await parent.as('DELETE', `${path}?delete_recurrent_series=true`);
  expect(await fyisOf(administrator, 'Forest camp')).toEqual([]);
  expect((await parent.as('GET', `/group_chats/${chat.body.data.group_chat.id}`)).status).toBe(404);
});

it('keeps drafts to their reviewers, who publish each once and anywhere in the school', async () => {
  const [buddy, parent] = [await signIn('0003'), await signIn('0002')];
  const [draft] = await fyisOf(buddy, 'Storyteller visit');
  const directory = idOf(buddy, 'Maplewood Elementary');
  const fyi = { directory, title: 'Stories', start_date, draft_version: draft?.id };

  expect(await fyisOf(parent, 'Storyteller visit')).toEqual([]);
  const refused = [
    await parent.as('POST', '/community_fyis', fyi),
    await parent.as('PATCH', `/community_fyis/${draft?.id}`, { is_rejected: true }),
    await parent.as('POST', '/community_fyis/publish_email', { email_id: draft?.source_email }),
    await buddy.as('POST', '/community_fyis', { ...fyi, directory: idOf(parent, 'Minnows') }),
  ];
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 403, 403]);

  const { data: live } = (await buddy.as('POST', '/community_fyis', fyi)).body;
  expect(live).toMatchObject({ source_type: 'D', reviewed_by: buddy.user.id, directory: draft?.directory });
  expect(await fyisOf(buddy, 'Storyteller visit')).toMatchObject([{ published_version: live.id }]);
  expect((await buddy.as('POST', '/community_fyis', fyi)).status).toBe(400);

  await parent.as('DELETE', `/community_fyis/${live.id}`);
  expect(await fyisOf(buddy, 'Storyteller visit')).toMatchObject([
    { is_published: true, published_version: null },
  ]);
});

it('lets a reviewer correct what she has published in a class that she is not in', async () => {
  const { server: ownServer, signIn: signInThere } = startTestServer();
  const [buddy, parent] = [await signInThere('0003'), await signInThere('0004')];
  const [draft] = await fyisOf(buddy, 'Seed swap');
  const directory = idOf(parent, 'Room 5');
  await buddy.as('POST', '/community_fyis', {
    directory,
    title: 'Seeds',
    start_date,
    draft_version: draft?.id,
  });
  const [live] = await fyisOf(parent, 'Seeds');

  const { body } = await buddy.as('PATCH', `/community_fyis/${live?.id}`, { location: 'Main hall' });
  expect(body.data).toMatchObject({ id: draft?.id, published_version: live?.id });
  expect(await fyisOf(parent, 'Seeds')).toMatchObject([{ location: 'Main hall' }]);
  await ownServer.close();
});

it('publishes the open drafts of an e-mail with it', async () => {
  const [buddy, parent] = [await signIn('0003'), await signIn('0002')];
  const [draft] = await fyisOf(buddy, 'Seed swap');
  const [live] = await fyisOf(parent, 'Early release');
  await parent.as('PATCH', `/community_fyis/${live?.id}`, { location: 'Main hall' });
  await buddy.as('POST', '/community_fyis/publish_email', { email_id: draft?.source_email });

  expect(await fyisOf(parent, 'Seed swap')).toHaveLength(1);
  expect(await fyisOf(parent, 'Early release for conferences')).toMatchObject([
    { start_time: '11:45:00', location: 'Main hall' },
  ]);
});

it('replaces the FYIs of an earlier import', async () => {
  const [parent, stranger] = [await signIn('0002'), await signIn('0005')];
  const directory = idOf(parent, 'Maplewood Elementary');
  const bring = async ({ as }: Family, calendar_id: string) =>
    (await as('POST', '/directories/import_google_calendar_v2', { directory, calendar_id })).status;

  expect(await bring(stranger, 'maplewood@calendar.test')).toBe(403);
  await bring(parent, 'maplewood@calendar.test');
  expect(await fyisOf(parent, 'Open house')).toHaveLength(1);
  await bring(parent, 'maplewood-pta@calendar.test');
  expect(await fyisOf(parent, 'Open house')).toEqual([]);
  expect(await fyisOf(parent, 'Silent auction')).toHaveLength(1);
});
