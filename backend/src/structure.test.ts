/*
 * Exercises the directory tree through the HTTP interface: setting up a school, refusing malformed
 * trees, rights over changes, and what disappears when a family leaves or a class is deleted.
 * Tests start a server, sign families in by digits and compare what those families see of
 * themselves afterwards. Families signed in from one start() share a server, which is how one can
 * observe what another did.
 */
import { startTestServer } from './testServer';

type Entry = { id: number; name: string };

/**
 * The exclamation mark only silences the compiler: a name that is not in the list gives undefined,
 * and the test fails at the first use of it.
 */
const named = <Item extends Entry>(list: Item[], name: string) => list.find(each => each.name === name)!;

const start = () => {
  const { call, signIn } = startTestServer();
  const family = async (digits: string) => {
    const { token, user, as } = await signIn(digits);
    const auth = (method: 'GET' | 'POST', path: string, body?: object) =>
      call(method, `/v4/corvane_auth/user/${path}`, { token, body });
    // Lists the caller's memberships and unwraps the chat in each, keeping those that belong to
    // the given directory.
    const chatsIn = async (id: number) =>
      (await as('GET', '/group_chats')).body.data
        .map((membership: { group_chat: object }) => membership.group_chat)
        .filter(({ directory }: { directory?: number }) => directory === id);
    // user is fixed at sign-in, while me() asks again, so checks after a change have to use me().
    return { user, as, auth, chatsIn, me: async () => (await auth('GET', 'me')).body };
  };
  return family;
};

const setUp = '/directories/setup_directory_structure';
/**
 * A path from the root down to a community: school, grade, class.
 */
const owls = ['Oak', 'TK', 'Owls'];

it('sets up a school whose founder is its administrator, a member and a buddy', async () => {
  const founder = await start()('0077');
  // Two classes are created but only Owls is listed for membership and the buddy, so the founder
  // should end up outside Foxes.
  const { body: root } = await founder.as('POST', setUp, {
    subdirectories: [owls, ['Oak', 'TK', 'Foxes']],
    subdirectories_with_membership: [owls],
    subdirectories_with_ai_buddy: [owls],
    directory_type: 'E',
    zipcode: '97205',
    default_terminal_opportunity_size: '18',
    source_type: 'NSF',
  });
  // No root size was sent, so the default of -1 applies. The "18" belongs to the communities at
  // the ends of the paths.
  expect(root).toMatchObject({
    name: 'Oak',
    type: 'E',
    opportunity_size: -1,
    zipcode: '97205',
    directory_creator: founder.user.id,
    directory_profile_enabled: false,
  });

  const me = await founder.me();
  const [own, administrators] = [named(me.directories, 'Owls'), named(me.directories, 'Administrators')];
  expect(me.data_source).toBe('N');
  // Foxes was not joined and has the default size, which arrived as the text "18" and comes back
  // as a number.
  expect(me.directories_not_part_of).toMatchObject([{ name: 'Foxes', opportunity_size: 18 }]);
  expect(own).toMatchObject({ enable_calendar_nux: true, directory_invite_link: expect.any(String) });
  expect(me.family_members[0].directory_roles).toEqual([
    { directory: administrators.id, type: 'AR' },
    { directory: own.id, type: 'RP' },
  ]);
  // Owls has two chats for its founder, while the administrators' directory has none.
  expect(await founder.chatsIn(own.id)).toHaveLength(2);
  expect(await founder.chatsIn(administrators.id)).toEqual([]);
});

// In the fourth case Oak/TK is itself the end of a path, so Owls can't lie below it. The last case
// differs from Owls in capitals alone, which shows that siblings are compared without regard to
// case.
it.each([
  ['no paths', []],
  ['a blank name', [['Oak', ' ']]],
  ['two roots', [['Oak'], ['Elm']]],
  ['something below a community', [['Oak', 'TK'], owls]],
  ['siblings of one name', [owls, ['Oak', 'TK', 'owls']]],
])('refuses a set-up with %s', async (_, subdirectories) => {
  const founder = await start()('0077');

  expect((await founder.as('POST', setUp, { subdirectories, directory_type: 'E' })).status).toBe(400);
  // A refused set-up must leave nothing half built behind.
  expect((await founder.me()).directories).toEqual([]);
});

it('lets only administrators change a tree, and nobody break it', async () => {
  const family = start();
  const [admin, parent] = [await family('0005'), await family('0002')];
  const idOf = (name: string) => named(admin.user.directories, name).id;
  const room = `/directories/${idOf('Room 12')}`;
  // Room 12 already lies below 3rd grade, so this name in small letters is a duplicate even for an
  // administrator.
  const addition = { name: 'room 12', parent_dir: idOf('3rd grade') };

  // The parent lacks the right, so the answer is 403 throughout, even for the duplicate name that
  // would earn an administrator 400.
  for (const refused of [
    await parent.as('POST', '/directories', addition),
    await parent.as('PATCH', room, { name: 'Mine' }),
    await parent.as('DELETE', room),
    await parent.as('POST', `${room}/reset_invite_link`),
    await parent.as('POST', `${room}/join`),
  ]) {
    expect(refused.status).toBe(403);
  }
  // Here the right is there but the tree forbids the change, hence 400 with a text for the user.
  for (const refused of [
    await admin.as('POST', '/directories', addition),
    await admin.as('PATCH', `/directories/${idOf('3rd grade')}`, { name: 'administrators' }),
    await admin.as('DELETE', room),
    await admin.as('DELETE', `/directories/${idOf('3rd grade')}`),
    await admin.as('DELETE', `/directories/${idOf('Alder Creek School')}`),
  ]) {
    expect(refused).toMatchObject({ status: 400, body: { user_error: expect.any(String) } });
  }

  // Renaming alone keeps the size of 24; in the next call "many" is no number and turns into -1.
  expect((await admin.as('PATCH', room, { name: 'Rooks' })).body.opportunity_size).toBe(24);
  expect((await admin.as('PATCH', room, { opportunity_size: 'many' })).body.opportunity_size).toBe(-1);

  // The code is the last part of the invite link, so it is cut off after the final slash.
  const code = (await admin.as('POST', `${room}/reset_invite_link`)).body.directory_invite_link
    .split('/')
    .at(-1);
  await parent.auth('POST', 'add_existing_user_to_directory', {
    user: parent.user.id,
    directory_by_code: code,
  });
  // The same call was refused with 403 above; entering with the code is what opened it. The
  // administrators' directory stays shut to this parent.
  expect((await parent.as('POST', `${room}/join`)).status).toBe(200);
  expect((await parent.as('POST', `/directories/${idOf('Administrators')}/join`)).status).toBe(403);
});

it('takes children, roles and chats out with a family that leaves, and invited families with a class', async () => {
  const family = start();
  const admin = await family('0005');
  const { id } = named(admin.user.directories, 'Room 12');
  await admin.auth('POST', 'add_new_user_to_directory', {
    first_name: 'Joanna',
    last_name: 'Lind',
    phone: '+12003000078',
    directory: id,
  });
  const invited = await family('0078');
  // Being added by an administrator is enough to be in one chat of the class, without a call to
  // join.
  expect(await invited.chatsIn(id)).toHaveLength(1);

  await admin.as('POST', `/directories/${id}/leave`);
  const child = named(admin.user.family_members, 'Yusuf');
  // After the family has left, adding the child is still answered with 200, yet the next check
  // expects no trace of the class in the family.
  expect((await admin.as('POST', `/family_members/${child.id}/add_directory`, { id })).status).toBe(200);
  // Searches the whole JSON text for the id, which covers children and roles in one go.
  expect(JSON.stringify((await admin.me()).family_members)).not.toContain(String(id));
  expect(await admin.chatsIn(id)).toEqual([]);

  // An administrator can delete the class without being a member of it, and the family that was
  // still in it loses both the directory and the chat.
  expect((await admin.as('DELETE', `/directories/${id}`)).status).toBe(204);
  expect((await invited.me()).directories).toEqual([]);
  expect(await invited.chatsIn(id)).toEqual([]);
});
