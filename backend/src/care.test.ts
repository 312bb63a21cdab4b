import dayjs from 'dayjs';

import { EReactionType } from './records';
import { startTestServer } from './testServer';
import { acceptCareTool, careKinds, type CareKind } from './world/care';
import { cancelGetTogether, leaveGetTogether } from './world/droppingOut';
import type { Push } from './world/events';
import { changeGetTogether } from './world/hosting';
import { deleteHousehold } from './world/households';
import { sampleWorld } from './world/sample';
import { familyNamed } from './world/sample/families';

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
  const alerted = (pushes: Push[]) => pushes.flatMap(({ to, alert }) => (alert ? to : []));

  it.each([
    ['an ask', 'its host calls it off', careKinds.ask, 'Nia naps until three', cancelGetTogether],
    ['an offer', 'its guest leaves', careKinds.offer, 'Two more fit at our table', leaveGetTogether],
    ['an ask', 'its host is gone', careKinds.ask, 'Nia naps until three', deleteHousehold],
    ['an offer', 'its guest is gone', careKinds.offer, 'Two more fit at our table', deleteHousehold],
  ])('is open again as %s when %s', (_, _why, kind, details, dropOut) => {
    const { world, actor, tool } = agree(kind, details);
    const made = world.availabilities.get(tool.a10y!)!;
    const [guest] = made.visibilitySelections!;
    const post = world.chats
      .get(tool.parentGroupChat!)!
      .posts.find(({ relatedTool }) => relatedTool === tool.id);
    expect(made.reactions).toMatchObject([
      { type: EReactionType.FINGERS_CROSSED, fromUser: guest!.user, isAuto: true },
    ]);

    expect(alerted(dropOut(world, actor, made.id))).toEqual([tool.creator]);
    expect(tool).toMatchObject({ fulfilledBy: null, a10y: null });
    expect(post?.toolMetadata?.fulfilledBy).toBeNull();
    expect(world.availabilities.has(made.id)).toBe(false);
  });

  it('is over when the family that had asked for it drops out, and the other one hears of it', () => {
    const { world, actor, tool } = agree(careKinds.ask, 'Nia naps until three');
    const asker = { household: familyNamed(world, 'Osei') };
    const id = tool.a10y!;
    const announcement = world.chats.get(tool.toolChat!)?.posts.find(({ relatedTool }) => relatedTool === id);

    expect(alerted(leaveGetTogether(world, asker, id))).toEqual([actor.household.id]);
    expect(world.availabilities.has(id)).toBe(false);
    expect(announcement).toMatchObject({ relatedTool: null, fromUser: asker.household.id });
  });

  it('stays agreed when a family leaves that was only invited along', () => {
    const { world, actor, tool } = agree(careKinds.ask, 'Nia naps until three');
    const along = { household: familyNamed(world, 'Marchetti') };
    const visibilitySelections = [tool.creator, along.household.id].map(user => ({ user }));
    changeGetTogether(world, actor, tool.a10y!, { visibilitySelections });

    expect(alerted(leaveGetTogether(world, along, tool.a10y!))).toEqual([]);
    expect(tool.fulfilledBy).toBe(actor.household.id);
  });

  it('stays agreed as a swap, of which both families hear', () => {
    const { world, actor, tool } = agree(careKinds.swap, 'We live next to the park');
    const { id } = actor.household;

    expect(alerted(cancelGetTogether(world, actor, tool.requestA10y!)).sort()).toEqual(
      [tool.creator, id].sort(),
    );
    expect(tool.fulfilledBy).toBe(id);
    expect(world.availabilities.has(tool.offerA10y!)).toBe(true);
  });

  it('is no news any more once it is over', () => {
    const { world, actor, tool } = agree(careKinds.ask, 'Nia naps until three');
    world.clock.move(30 * 24 * 60 * 60_000);

    expect(alerted(deleteHousehold(world, actor))).toEqual([]);
    expect(tool.fulfilledBy).toBe(actor.household.id);
  });
});
