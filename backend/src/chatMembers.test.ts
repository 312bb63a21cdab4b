import { EDirectoryRole } from './records';
import { startTestServer } from './testServer';
import { changeChat, leaveChat, ownChats } from './world/chats';
import type { Push } from './world/events';
import { changeHosted, leaveGetTogether } from './world/droppingOut';
import { deleteHousehold, joinCommunity } from './world/households';
import { giveRole, takeRole } from './world/members';
import { householdOf } from './world/profiles';
import { sampleWorld } from './world/sample';
import { communityChat, communityNamed } from './world/sample/communities';
import { familyNamed } from './world/sample/families';
import { leaveDirectory } from './world/structure';
import type { Chat, World } from './world/world';

const { AI_BUDDY, PARENT_LEADER } = EDirectoryRole;

let world: World;
beforeEach(() => {
  world = sampleWorld();
});

const actor = (name: string) => ({ household: familyNamed(world, name) });
const chatAbout = (topic: string) => [...world.chats.values()].find(chat => chat.topic === topic)!;
const chatIdsOf = (name: string) =>
  ownChats(world, familyNamed(world, name)).memberships.map(({ groupChat }) => groupChat.id);

const heardBy = (name: string, pushes: Push[]) =>
  pushes.filter(({ to }) => to.includes(familyNamed(world, name).id)).map(({ event }) => event.actionType);

const changeRole = (change: typeof giveRole, name: string, community: string, role = AI_BUDDY) => {
  const family = familyNamed(world, name);
  return change(world, family, family.members[0]!.id, communityNamed(world, community).id, role).pushes;
};

const refusal = (status: number) => expect.objectContaining({ status });

it('keeps the creator in a chat', () => {
  expect(() => leaveChat(world, actor('Marchetti'), chatAbout('Garden crew').id)).toThrow(refusal(403));
});

it('lets a family opt out of a chat for good', () => {
  const { id } = chatAbout('Sunflowers social');
  leaveChat(world, actor('Osei'), id);
  changeRole(giveRole, 'Osei', 'Sunflowers');
  joinCommunity(world, familyNamed(world, 'Osei'), communityNamed(world, 'Room 4').id);
  joinCommunity(world, familyNamed(world, 'Zhao'), communityNamed(world, 'Sunflowers').id);

  expect(chatIdsOf('Osei')).not.toContain(id);
  expect(chatIdsOf('Zhao')).toContain(id);
});

it('takes a family into and out of the care chats along with their group chat', () => {
  const garden = chatAbout('Garden crew');
  const careChats = [...world.careAsks.values(), ...world.careOffers.values(), ...world.careSwaps.values()]
    .filter(({ parentGroupChat }) => parentGroupChat === garden.id)
    .map(({ toolChat }) => toolChat);
  const careChatsOf = (name: string) => chatIdsOf(name).filter(id => careChats.includes(id));
  const users = [...garden.memberships.map(({ user }) => user), familyNamed(world, 'Lindholm').id];

  changeChat(world, actor('Marchetti'), garden.id, { users });
  expect(careChatsOf('Lindholm')).toHaveLength(5);

  const pushes = leaveChat(world, actor('Lindholm'), garden.id);
  expect(careChatsOf('Lindholm')).toEqual([]);
  expect(heardBy('Lindholm', pushes)).toEqual(Array(6).fill('group-chat-deleted'));
});

it('refuses a buddy beside two others, until one of them steps back', () => {
  expect(() => changeRole(giveRole, 'Marchetti', 'Room 9')).toThrow(refusal(400));
  expect(() => changeRole(giveRole, 'Marchetti', 'Room 9', PARENT_LEADER)).not.toThrow();

  changeRole(takeRole, 'Zhao', 'Room 9');
  expect(() => changeRole(giveRole, 'Marchetti', 'Room 9')).not.toThrow();
});

it('brings the review channel with the first role, and takes it with the last', () => {
  const before = chatIdsOf('Osei');
  const news = (change: typeof giveRole, role: EDirectoryRole) =>
    heardBy('Osei', changeRole(change, 'Osei', 'Sunflowers', role)).filter(type =>
      type.startsWith('group-chat'),
    );

  expect(news(giveRole, AI_BUDDY)).toEqual(['group-chat-created']);
  expect(news(giveRole, PARENT_LEADER)).toEqual([]);
  expect(news(takeRole, AI_BUDDY)).toEqual([]);
  expect(chatIdsOf('Osei')).toHaveLength(before.length + 1);
  expect(news(takeRole, PARENT_LEADER)).toEqual(['group-chat-deleted']);
  expect(chatIdsOf('Osei')).toEqual(before);
});

it('shows the album of a chat, with its topic as plain text', async () => {
  const { server, signIn } = startTestServer();
  const [{ as }, member] = [await signIn('0001'), await signIn('0002')];
  const { body } = await as('GET', '/group_chats');
  const {
    id,
    memberships,
    shareable_album_url: address,
  } = body.data.find(
    ({ group_chat: chat }: { group_chat: { topic: string } }) => chat.topic === 'Garden crew',
  ).group_chat;
  await as('PUT', `/group_chats/${id}`, { topic: '<i>Beans</i>', memberships });

  expect((await server.inject(address)).payload).toContain('<h1>&#60;i&#62;Beans');

  await member.as('POST', `/group_chats/${id}/exit_chat`);
  expect((await server.inject(address)).statusCode).toBe(404);
});

const gardenCrew = () => chatAbout('Garden crew');
const outing = () =>
  [...world.availabilities.values()].find(({ description }) => description === 'Splash pad morning')!;

it.each<[string, () => Chat, (chat: Chat) => Push[]]>([
  ['leaves the chat', gardenCrew, ({ id }) => leaveChat(world, actor('Osei'), id)],
  [
    'is removed',
    gardenCrew,
    ({ id, memberships }) => {
      const users = memberships
        .map(({ user }) => user)
        .filter(user => user !== familyNamed(world, 'Osei').id);
      return changeChat(world, actor('Marchetti'), id, { users }).pushes;
    },
  ],
  ['deletes its account', gardenCrew, () => deleteHousehold(world, actor('Osei'))],
  [
    'leaves the community',
    () => communityChat(world, 'Sunflowers'),
    () => leaveDirectory(world, familyNamed(world, 'Osei'), communityNamed(world, 'Sunflowers').id),
  ],
  [
    'leaves the get-together',
    () => world.chats.get(outing().toolChat!)!,
    () => leaveGetTogether(world, actor('Osei'), outing().id),
  ],
  [
    'is uninvited',
    () => world.chats.get(outing().toolChat!)!,
    () => {
      const { id, user, visibilitySelections = [] } = outing();
      const others = visibilitySelections.filter(guest => guest.user !== familyNamed(world, 'Osei').id);
      return changeHosted(world, { household: householdOf(world, user) }, id, {
        visibilitySelections: others,
      });
    },
  ],
])('moves the album when a family %s, and tells those who stay', (_, find, part) => {
  const chat = find();
  chat.shareableAlbumUrl = '/albums/before';
  const pushes = part(chat);

  expect(chat.shareableAlbumUrl).toMatch(/^\/albums\/[\w-]{36}$/);
  expect(
    pushes
      .filter(({ event }) => event.actionType === 'group-chat-updated' && event.actionGroupChatId === chat.id)
      .map(({ to }) => to),
  ).toEqual([chat.memberships.map(({ user }) => user)]);
});

it('takes a family that joins a community into the care chats of its chat', () => {
  const { toolChat } = [...world.careOffers.values()].find(
    ({ creator }) => creator === familyNamed(world, 'Castillo').id,
  )!;
  expect(chatIdsOf('Zhao')).not.toContain(toolChat);

  joinCommunity(world, familyNamed(world, 'Zhao'), communityNamed(world, 'Sunflowers').id);
  expect(chatIdsOf('Zhao')).toContain(toolChat);
});
