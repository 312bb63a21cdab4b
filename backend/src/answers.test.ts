import { EReactionType, GroupChatMuteType } from './records';
import { startTestServer } from './testServer';
import { answerGetTogether } from './world/answers';
import { muteChat } from './world/chats';
import { changeGetTogether } from './world/hosting';
import { joinCommunity } from './world/households';
import { sampleWorld } from './world/sample';
import { communityNamed } from './world/sample/communities';
import { familyNamed } from './world/sample/families';
import { toolList } from './world/tools';

const { server, signIn } = startTestServer();

afterAll(() => server.close());

type Family = Awaited<ReturnType<typeof signIn>>;

const eventOf = async ({ as }: Family, title: string) =>
  ((await as('GET', '/availabilitys')).body.data as { id: number; description: string }[]).find(
    ({ description }) => description === title,
  )!.id;

it('takes answers only from invited families, and only until the end', async () => {
  const [host, invitee, stranger] = [await signIn('0001'), await signIn('0002'), await signIn('0004')];
  const [coming, over] = [
    await eventOf(host, 'Splash pad morning'),
    await eventOf(host, 'Pizza in the park'),
  ];
  const join = ({ as }: Family, id: number) => as('POST', `/availabilitys/${id}/fingers_crossed`, {});

  const refused = [await join(host, coming), await join(stranger, coming), await join(invitee, 1)];
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 404]);
  expect(await join(invitee, over)).toEqual({ status: 400, body: { user_error: expect.any(String) } });
});

it.each([
  ['0002', 'Splash pad morning', 'REACTED_WAVE_GROUP', true],
  ['0001', 'Painting at our place', 'REACTED_WAVE', false],
])(
  'replaces the answer of %s to "%s", and dates its line after it',
  async (digits, title, action, isMuted) => {
    const family = await signIn(digits);
    const path = `/availabilitys/${await eventOf(family, title)}`;
    const { muting } = (await family.as('POST', `${path}/fingers_crossed`, {})).body.tool_chats[0];
    const { data, tool_chats: chats } = (await family.as('POST', `${path}/wave`, { comment: ' Sorry! ' }))
      .body;

    const own = (data.reactions as { from_user: number; ts: string }[]).filter(
      ({ from_user }) => from_user === family.user.id,
    );
    const [line] = chats[0].group_chat.posts;
    expect(own).toMatchObject([{ type: 'W', comment: 'Sorry!' }]);
    expect(line).toMatchObject({ type: 'EA', event_action: { type: action } });
    expect(line.created_ts > own[0]!.ts).toBe(true);
    expect(chats[0].muting !== muting).toBe(isMuted);
  },
);

it('tells who cannot come of no change until they can, and names the new day', () => {
  const world = sampleWorld();
  const actor = (name: string) => ({ household: familyNamed(world, name) });
  const { id, toolChat } = [...world.availabilities.values()].find(
    ({ description }) => description === 'Planting day',
  )!;
  const answer = (type: EReactionType) => answerGetTogether(world, actor('Osei'), id, { type });
  const moveTo = (slotDate: string) =>
    changeGetTogether(world, actor('Marchetti'), id, { slotDate }).flatMap(({ to, alert }) =>
      alert ? to.map(family => [world.households.get(family)?.familyName, alert.body]) : [],
    );
  muteChat(world, actor('Okonkwo').household, toolChat!, GroupChatMuteType.ALWAYS);

  answer(EReactionType.WAVE);
  expect(moveTo('2099-05-04')).toEqual([
    ['Okonkwo', 'Marchetti changed the day to Mon, May 4.'],
    ['Nguyen-Walsh', 'Marchetti changed the day to Mon, May 4.'],
  ]);

  answer(EReactionType.FINGERS_CROSSED);
  expect(moveTo('2099-05-05').map(([name]) => name)).toContain('Osei');
  expect(world.chats.get(toolChat!)?.memberships).toContainEqual(
    expect.objectContaining({ user: actor('Osei').household.id, muting: GroupChatMuteType.NONE }),
  );
});

it('names the chat of an FYI to an administrator only once she has entered it', async () => {
  const administrator = await signIn('0001');
  const world = sampleWorld();
  const fyis = (await administrator.as('GET', '/community_fyis')).body.data as {
    id: number;
    directory: number;
  }[];
  const { id } = fyis.find(({ directory }) => directory === communityNamed(world, 'Room 4').id)!;
  const neighbour = [...world.households.values()].find(
    ({ isActive, joined }) =>
      isActive && joined.some(({ directory }) => directory === communityNamed(world, 'Room 4').id),
  )!;
  const parent = await signIn(neighbour.members[0]!.approvedPhone!.slice(-4));
  const open = async ({ as }: Family) =>
    (await as('POST', '/group_chats/initialize_fyi_chat', { fyi_id: id })).body.data.group_chat.id;
  const read = async () => (await administrator.as('GET', `/community_fyis/${id}`)).body;

  const chat = await open(parent);
  const before = await read();
  expect(before.data.tool_chat).toBeNull();

  expect(await open(administrator)).toBe(chat);
  const after = await read();
  expect(after.data.tool_chat).toBe(chat);
  expect(after.data._ns_version).toBeGreaterThan(before.data._ns_version);
});

it('takes a family that joins a community into the chats of its FYIs', () => {
  const world = sampleWorld();
  const family = familyNamed(world, 'Dunne');
  joinCommunity(world, family, communityNamed(world, 'Sunflowers').id);

  const fyi = toolList(world, family, world.fyis).data.find(({ title }) => title === 'Early release');
  expect(world.chats.get(fyi?.toolChat ?? 0)?.memberships).toContainEqual(
    expect.objectContaining({ user: family.id }),
  );
});
