import dayjs from 'dayjs';

import { EReactionType } from './records';
import { startTestServer } from './testServer';
import { acceptCareTool, careKinds, type CareKind } from './world/care';
import { leaveChat, type Actor } from './world/chats';
import { cancelGetTogether, changeHosted, deleteCareTool, leaveGetTogether } from './world/droppingOut';
import type { Push } from './world/events';
import { changeGetTogether } from './world/hosting';
import { deleteHousehold } from './world/households';
import { sampleWorld } from './world/sample';
import { familyNamed } from './world/sample/families';
import type { CareTool, World } from './world/world';

const { server, signIn } = startTestServer();

type Family = Awaited<ReturnType<typeof signIn>>;
type Chat = { id: number; topic: string; posts: { id: number }[] };

let creator: Family, neighbour: Family, third: Family, outsider: Family;
let garden: number;

const chatsOf = async ({ as }: Family) =>
  ((await as('GET', '/group_chats')).body.data as { group_chat: Chat }[]).map(({ group_chat: chat }) => chat);

beforeAll(async () => {
  [creator, neighbour] = [await signIn('0001'), await signIn('0002')];
  [third, outsider] = [await signIn('0004'), await signIn('0003')];
  garden = (await chatsOf(creator)).find(({ topic }) => topic === 'Garden crew')!.id;
});
afterAll(() => server.close());

const dateIn = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const slot = (days: number, side?: 'R' | 'O') => ({
  slot_date: dateIn(days),
  slot_in_day: 1,
  option_type: side,
  label: 'morning',
});
const choice = (days: number, id?: number) => ({
  slot_id: id,
  slot_date: dateIn(days),
  slot_start_time: '09:00',
});
const create = (kind: string, slots: object[], family = creator) =>
  family.as('POST', `/care_${kind}s`, {
    parent_group_chat: garden,
    details: 'Two kids',
    slot_options: slots,
  });
const postOf = async (id: number) =>
  (await chatsOf(third)).find(chat => chat.id === garden)?.posts.find(post => post.id === id);

it.each([
  ['four slots', 'ask', [slot(1), slot(2), slot(3), slot(4)]],
  ['only past slots', 'offer', [slot(-1)]],
  ['a swap with nothing to come in return', 'swap', [slot(1, 'R'), slot(-1, 'O')]],
])('refuses %s, and says why', async (_, kind, slots) => {
  expect(await create(kind, slots)).toEqual({ status: 400, body: { user_error: expect.any(String) } });
});

it('lets only the right families act, and only while the tool is open', async () => {
  const path = `/care_asks/${(await create('ask', [slot(-1), slot(2)])).body.data.id}`;
  const change = { slot_options: [slot(3)] };
  const statuses = [
    await create('ask', [slot(1)], outsider),
    await outsider.as('POST', `${path}/fulfill`, choice(2)),
    await neighbour.as('PUT', path, change),
    await neighbour.as('DELETE', path),
    await creator.as('POST', `${path}/fulfill`, choice(2)),
    await neighbour.as('POST', `${path}/fulfill`, choice(-1)),
    await neighbour.as('POST', `${path}/fulfill`, choice(5)),
    await neighbour.as('POST', `${path}/fulfill`, choice(2)),
    await third.as('POST', `${path}/fulfill`, choice(2)),
    await creator.as('PUT', path, change),
    await creator.as('DELETE', path),
    await creator.as('PUT', path, change),
  ].map(({ status }) => status);

  expect(statuses).toEqual([403, 403, 403, 403, 403, 400, 400, 200, 400, 400, 204, 404]);
});

it('renews the slots and the expiry of the post with a change', async () => {
  const { data, parent_post: post } = (await create('offer', [slot(1)])).body;
  const { body } = await creator.as('PUT', `/care_offers/${data.id}`, { slot_options: [slot(30)] });

  expect(body.data.slot_options).toEqual([{ id: expect.any(Number), slot_date: dateIn(30), slot_in_day: 1 }]);
  expect(body.data.slot_options[0].id).not.toBe(data.slot_options[0].id);
  expect(await postOf(post.id)).toMatchObject({
    tool_metadata: { expiry_ts: expect.stringContaining(dateIn(32)) },
  });
});

it('makes a get-together for each side of a swap, and deletes them with it', async () => {
  const { data, parent_post: post } = (await create('swap', [slot(1, 'R'), slot(2, 'O')])).body;
  const { body } = await neighbour.as('POST', `/care_swaps/${data.id}/fulfill`, {
    request: choice(1, data.slot_options[0].id),
    offer: choice(2, data.slot_options[1].id),
  });
  const hostedBy = ({ user }: Family) => ({ user: user.id, creator: user.id, group_chat: data.tool_chat });

  expect(body.availabilities).toMatchObject([
    { ...hostedBy(neighbour), id: body.data.request_a10y, time_to_be_confirmed: false },
    { ...hostedBy(creator), id: body.data.offer_a10y, time_to_be_confirmed: true },
  ]);
  expect(body.tool_chats).toHaveLength(3);
  expect(await postOf(post.id)).toMatchObject({ tool_metadata: { fulfilled_by: neighbour.user.id } });

  await creator.as('DELETE', `/care_swaps/${data.id}`);
  expect((await neighbour.as('GET', `/availabilitys/${body.data.offer_a10y}`)).status).toBe(404);
  expect((await chatsOf(neighbour)).map(({ id }) => id)).not.toContain(data.tool_chat);
  expect(await postOf(post.id)).toMatchObject({ related_tool: null });
});

describe('agreed care', () => {
  /** The Nguyen-Walshes have said yes to what another family of "Garden crew" has posted. */
  const agree = (kind: CareKind, details: string) => {
    const world = sampleWorld();
    const actor = { household: familyNamed(world, 'Nguyen-Walsh') };
    const tool = [...kind.tools(world).values()].find(posted => posted.details === details)!;
    const choices = kind.sides.map(side => {
      const { id, slotDate } = tool.slotOptions.findLast(({ optionType }) => (optionType ?? side) === side)!;
      return { slotId: id, slotDate, slotStartTime: '09:00:00' };
    });
    acceptCareTool(world, actor, kind, tool.id, [choices[0]!, choices[1]]);

    return { world, actor, tool };
  };
  const alerted = (pushes: Push[], words = '') =>
    pushes.flatMap(({ to, alert }) => (alert?.body.includes(words) ? to : []));
  const announcementOf = (world: World, { id, parentGroupChat }: CareTool) =>
    world.chats.get(parentGroupChat!)!.posts.find(({ relatedTool }) => relatedTool === id)!;

  it.each([
    ['an ask', 'its host calls it off', careKinds.ask, 'Nia naps until three', cancelGetTogether],
    ['an offer', 'its guest leaves', careKinds.offer, 'Two more fit at our table', leaveGetTogether],
    ['an ask', 'its host is gone', careKinds.ask, 'Nia naps until three', deleteHousehold],
    ['an offer', 'its guest is gone', careKinds.offer, 'Two more fit at our table', deleteHousehold],
  ])('is open again as %s when %s', (_, _why, kind, details, dropOut) => {
    const { world, actor, tool } = agree(kind, details);
    const made = world.availabilities.get(tool.a10y!)!;
    const [guest] = made.visibilitySelections!;
    const post = announcementOf(world, tool);
    expect(made.reactions).toMatchObject([
      { type: EReactionType.FINGERS_CROSSED, fromUser: guest!.user, isAuto: true },
    ]);

    expect(alerted(dropOut(world, actor, made.id), 'open again')).toEqual([tool.creator]);
    expect(tool).toMatchObject({ fulfilledBy: null, a10y: null });
    expect(post.toolMetadata?.fulfilledBy).toBeNull();
    expect(world.availabilities.has(made.id)).toBe(false);
  });

  type End = (world: World, poster: Actor, tool: CareTool) => Push[];
  const leave: End = (world, poster, { a10y }) => leaveGetTogether(world, poster, a10y!);
  const callOff: End = (world, poster, { a10y }) => cancelGetTogether(world, poster, a10y!);
  const onlyWordsTo = ({ household }: Actor) => [{ to: [household.id], event: { actionType: 'no-op' } }];
  const alertsOf = (pushes: Push[]) => pushes.filter(({ to, alert }) => alert && to.length > 0);
  const deleteSwap: End = (world, poster, { id }) => deleteCareTool(world, poster, careKinds.swap, id);

  it.each([
    ['an ask', 'leaves', careKinds.ask, 'Nia naps until three', leave],
    ['an offer', 'calls it off', careKinds.offer, 'Two more fit at our table', callOff],
    ['a swap', 'deletes it', careKinds.swap, 'We live next to the park', deleteSwap],
    ['a swap', 'deletes its account', careKinds.swap, 'We live next to the park', deleteHousehold],
  ])(
    'ends with %s whose family %s, and the other one hears of it though it has left the chat',
    (_, _how, kind, details, end) => {
      const { world, actor, tool } = agree(kind, details);
      const post = announcementOf(world, tool);
      leaveChat(world, actor, tool.parentGroupChat!);

      const news = end(world, { household: world.households.get(tool.creator)! }, tool);
      expect(alertsOf(news)).toMatchObject(onlyWordsTo(actor));
      expect(kind.tools(world).has(tool.id)).toBe(false);
      expect(post.relatedTool).toBeNull();
    },
  );

  it('goes on for a family that was invited along, whoever of the others leaves', () => {
    const { world, actor, tool } = agree(careKinds.ask, 'Nia naps until three');
    const [asker, along, third] = ['Osei', 'Marchetti', 'Okonkwo'].map(name => ({
      household: familyNamed(world, name),
    })) as [Actor, Actor, Actor];
    const id = tool.a10y!;
    const visibilitySelections = [asker, along, third].map(({ household }) => ({ user: household.id }));
    changeGetTogether(world, actor, id, { visibilitySelections });

    expect(alerted(leaveGetTogether(world, third, id))).toEqual([]);
    expect(tool.fulfilledBy).toBe(actor.household.id);

    const news = leaveGetTogether(world, asker, id);
    expect(alertsOf(news)).toMatchObject(onlyWordsTo(actor));
    expect(world.availabilities.get(id)?.visibilitySelections).toEqual([{ user: along.household.id }]);
    // Phones would take the get-together away with the ask.
    const deletions = news.filter(({ event }) => event.actionType.endsWith('deleted'));
    expect(deletions.flatMap(({ to }) => to)).not.toContain(along.household.id);
  });

  it.each([
    ['an ask', careKinds.ask, 'Nia naps until three'],
    ['an offer', careKinds.offer, 'Two more fit at our table'],
  ])('ends as %s when its host invites others in place of the other family', (_, kind, details) => {
    const { world, tool } = agree(kind, details);
    const { id, user, visibilitySelections } = world.availabilities.get(tool.a10y!)!;
    const host = { household: world.households.get(user)! };
    const others = { visibilitySelections: [{ user: familyNamed(world, 'Marchetti').id }] };

    const news = changeHosted(world, host, id, others);
    expect(alerted(news, 'called off the care')).toEqual(visibilitySelections!.map(guest => guest.user));
    expect(kind.tools(world).get(tool.id)?.fulfilledBy).toBeFalsy();
    expect(world.availabilities.get(id)).toMatchObject(others);
  });

  it('stays agreed as a swap, of which both families hear', () => {
    const { world, actor, tool } = agree(careKinds.swap, 'We live next to the park');
    const { id } = actor.household;

    expect(alerted(cancelGetTogether(world, actor, tool.requestA10y!)).sort()).toEqual(
      [tool.creator, id].sort(),
    );
    expect(tool.fulfilledBy).toBe(id);

    const poster = { household: familyNamed(world, 'Marchetti') };
    expect(alerted(leaveGetTogether(world, actor, tool.offerA10y!))).toHaveLength(2);
    // Whoever has left it is told no more of it.
    expect(alerted(cancelGetTogether(world, poster, tool.offerA10y!))).toEqual([]);
  });

  it('is no news any more once it is over', () => {
    const { world, actor, tool } = agree(careKinds.ask, 'Nia naps until three');
    world.clock.move(30 * 24 * 60 * 60_000);

    expect(alerted(deleteHousehold(world, actor))).toEqual([]);
    expect(tool.fulfilledBy).toBe(actor.household.id);
  });
});
