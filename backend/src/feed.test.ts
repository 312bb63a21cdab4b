import { startTestServer } from './testServer';

const { server, signIn } = startTestServer();

afterAll(() => server.close());

type Family = Awaited<ReturnType<typeof signIn>>;
type Fyi = { id: number; title: string; directory: number };

const bookFairsOf = async ({ as }: Family) =>
  ((await as('GET', '/community_fyis')).body.data as Fyi[]).filter(({ title }) => title === 'Book fair');

it('shows an administrator the FYIs of her whole school, and lets her open their chats', async () => {
  const [administrator, parent] = [await signIn('0001'), await signIn('0002')];
  const joined = (administrator.user.directories as { id: number }[]).map(({ id }) => id);
  const copies = await bookFairsOf(administrator);
  const openChat = async (isJoined: boolean) => {
    const copy = copies.find(({ directory }) => joined.includes(directory) === isJoined);
    return (await administrator.as('POST', '/group_chats/initialize_fyi_chat', { fyi_id: copy?.id })).status;
  };

  expect(copies).toHaveLength(6);
  expect(await bookFairsOf(parent)).toHaveLength(1);
  expect([await openChat(true), await openChat(false)]).toEqual([200, 200]);
});

it('lets only an invitee leave a get-together, and writes that into its chat without counting it', async () => {
  const [host, invitee, stranger] = [await signIn('0001'), await signIn('0003'), await signIn('0004')];
  const all = (await host.as('GET', '/availabilitys')).body.data as { id: number; description: string }[];
  const { id } = all.find(({ description }) => description === 'Splash pad morning')!;
  const exit = async ({ as }: Family, which: number | string = id) =>
    (await as('POST', `/availabilitys/${which}/exit_availability`)).status;

  expect([await exit(host), await exit(stranger), await exit(invitee, 'none')]).toEqual([403, 403, 404]);
  expect([await exit(invitee), await exit(invitee)]).toEqual([204, 403]);

  const { data, tool_chats: chats } = (await host.as('GET', `/availabilitys/${id}`)).body;
  const { memberships, posts, post_count: postCount } = chats[0].group_chat;
  const families = [...data.visibility_selections, ...data.reactions, ...memberships].map(
    entry => entry.user ?? entry.from_user,
  );
  expect(families).not.toContain(invitee.user.id);
  expect(posts[0]).toMatchObject({
    type: 'EA',
    event_action: { type: 'MEMBER_EXITED', action_user: invitee.user.id, a10y: id },
  });
  expect(postCount).toBe(1);
});
