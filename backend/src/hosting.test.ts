import { changeGetTogether, proposeGetTogether } from './world/hosting';
import { deleteHousehold } from './world/households';
import { sampleWorld } from './world/sample';
import { familyNamed } from './world/sample/families';
import { dateIn } from './world/sample/times';
import { startTestServer } from './testServer';

const { server, call, signIn } = startTestServer();

afterAll(() => server.close());

type Family = Awaited<ReturnType<typeof signIn>>;
let marchetti: Family, osei: Family, lindholm: Family;

const propose = (changes?: object, { as } = marchetti) =>
  as('POST', '/availabilitys', {
    description: 'Kite afternoon',
    location: 'North meadow',
    slot_date: '2099-05-04',
    slot_start_time: '15:00',
    slot_end_time: '17:00',
    visibility_selections: [{ user: osei.user.id }],
    ...changes,
  });

const gardenCrew = async () =>
  (
    (await marchetti.as('GET', '/group_chats')).body.data as { group_chat: { id: number; topic: string } }[]
  ).find(chat => chat.group_chat.topic === 'Garden crew')!.group_chat.id;

beforeAll(async () => {
  [marchetti, osei, lindholm] = [await signIn('0001'), await signIn('0002'), await signIn('0003')];
});

it.each([
  [400, { description: ' ' }],
  [400, { visibility_selections: [] }],
  [400, { slot_end_time: '15:00:00' }],
  [400, { slot_date: '2020-01-01' }],
  [400, { slot_date: '2099-02-30' }],
  [400, { slot_start_time: '25:00' }],
  [403, { visibility_selections: [{ user: 1 }] }],
  [403, { user: 1 }],
])('answers %i to a proposal with %j', async (status, changes) => {
  expect((await propose(changes)).status).toBe(status);
});

it('announces a get-together in its chat, and keeps that post in step until it is deleted', async () => {
  const chat = await gardenCrew();
  const announcement = async () =>
    (await osei.as('GET', `/group_chat_posts?group_chat_id=${chat}`)).body.data[0];
  expect((await propose({ group_chat: chat }, lindholm)).status).toBe(403);

  const { data, parent_post: post } = (
    await propose({
      group_chat: chat,
      user: osei.user.id,
      visibility_selections: [{ user: marchetti.user.id }],
    })
  ).body;
  const path = `/availabilitys/${data.id}`;
  expect(data).toMatchObject({ creator: osei.user.id, slot_start_time: '15:00:00' });
  expect(data.host_family_member).toBeUndefined();
  expect(post).toMatchObject({ type: 'E', related_tool: data.id });
  expect([(await marchetti.as('PUT', path, {})).status, (await marchetti.as('DELETE', path)).status]).toEqual(
    [403, 403],
  );

  const changed = (
    await osei.as('PUT', path, { description: 'Kites', location: null, slot_start_time: '16:00' })
  ).body;
  expect(changed.data).toMatchObject({ location: null, slot_end_time: '17:00:00' });
  expect(changed.tool_chats[0].group_chat.posts).toMatchObject([
    { event_action: { type: 'UPDATED_LOCATION_AND_DESC_AND_TIME' } },
    { event_action: { type: 'CREATED' } },
  ]);
  expect((await announcement()).tool_metadata.description).toBe('Kites');

  expect([(await osei.as('DELETE', path)).status, (await osei.as('DELETE', path)).status]).toEqual([
    204, 404,
  ]);
  expect((await announcement()).related_tool).toBeNull();
  expect((await osei.as('GET', `/group_chats/${data.tool_chat}`)).status).toBe(404);
});

it('lets a get-together that has begun get guests, but not move into the past', async () => {
  const { data } = (await propose()).body;
  await call('POST', '/dev/clock', {
    body: { ahead_ms: new Date('2099-05-04T16:00').getTime() - Date.now() },
  });
  const change = async (body: object) =>
    (await marchetti.as('PUT', `/availabilitys/${data.id}`, body)).status;

  expect(
    await change({ slot_start_time: '15:00', visibility_selections: [{ user: lindholm.user.id }] }),
  ).toBe(200);
  expect(await change({ slot_start_time: '15:30' })).toBe(400);
});

it('can be changed once its only guest has left, but not by uninviting that guest', async () => {
  const { data } = (await propose({ slot_date: '2099-06-01' })).body;
  const path = `/availabilitys/${data.id}`;
  const change = async (body: object) => (await marchetti.as('PUT', path, body)).status;

  expect(await change({ visibility_selections: [] })).toBe(400);
  await osei.as('POST', `${path}/exit_availability`);
  expect(await change({ description: 'Kites', visibility_selections: [] })).toBe(200);
});

it('alerts every other family once, and drops the answer of one that is no longer invited', () => {
  const world = sampleWorld();
  const idOf = (name: string) => familyNamed(world, name).id;
  const actor = { household: familyNamed(world, 'Marchetti') };
  const invite = (...names: string[]) => names.map(name => ({ user: idOf(name) }));
  const alerted = (pushes: ReturnType<typeof changeGetTogether>) =>
    pushes.flatMap(({ to, alert }) => (alert ? to : []));

  const { pushes } = proposeGetTogether(world, actor, {
    user: idOf('Osei'),
    description: 'Kite afternoon',
    slotDate: dateIn(world, 1),
    slotStartTime: '15:00:00',
    groupChat: [...world.chats.values()].find(({ topic }) => topic === 'Garden crew')?.id,
    visibilitySelections: invite('Okonkwo', 'Marchetti'),
  });
  expect(alerted(pushes)).toEqual([idOf('Osei'), idOf('Okonkwo')]);
  const named = pushes.filter(({ event }) => event.actionRelatedToolId).flatMap(({ to }) => to);
  expect(named.sort()).toEqual([idOf('Marchetti'), idOf('Osei'), idOf('Okonkwo')].sort());

  const { id } = [...world.availabilities.values()].find(
    ({ description }) => description === 'Splash pad morning',
  )!;
  const changes = { location: 'Lakeside', visibilitySelections: invite('Castillo', 'Mehta') };
  expect(alerted(changeGetTogether(world, actor, id, changes))).toEqual([idOf('Castillo'), idOf('Mehta')]);
  expect(world.availabilities.get(id)?.reactions?.map(({ fromUser }) => fromUser)).toEqual([
    idOf('Castillo'),
  ]);
});

it('takes a family whose account ends out of what it was invited to, and tells the others', () => {
  const world = sampleWorld();
  const household = familyNamed(world, 'Osei');
  const eventNamed = (title: string) =>
    [...world.availabilities.values()].find(({ description }) => description === title)!;
  const { id, user: host } = eventNamed('Splash pad morning');
  const told = deleteHousehold(world, { household }).filter(
    ({ event }) => event.actionType === 'availability-updated' && event.actionAvailabilityId === id,
  );

  expect(told.flatMap(({ to }) => to)).toEqual([
    host,
    ...['Lindholm', 'Okonkwo', 'Castillo', 'Brennan'].map(name => familyNamed(world, name).id),
  ]);
  expect(JSON.stringify(eventNamed('Splash pad morning'))).not.toContain(String(household.id));
});
