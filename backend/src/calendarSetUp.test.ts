import { startTestServer } from './testServer';

type Named = { id: number; name: string };
const named = (wanted: string, { directories }: Record<string, Named[]>) =>
  directories!.find(({ name }) => name === wanted)!;

it('opens one review channel for the first buddy, and lets the leader in', async () => {
  const { signIn } = startTestServer();
  const { user, as } = await signIn('0004');
  const role = { directory: named('Room 5', user).id, type: 'RP' };
  for (const adult of user.family_members.slice(0, 2)) {
    await as('POST', `/family_members/${adult.id}/add_directory_role`, role);
  }

  const { body } = await as('GET', '/refresh');
  const channels = body.group_chat_memberships
    .map(({ group_chat: chat }: { group_chat: object }) => chat)
    .filter(
      (chat: Record<string, unknown>) => chat.directory === role.directory && !chat.is_explicit_everyone_chat,
    );
  expect(channels).toMatchObject([
    { posts: [{ from_user: body.quillet_user_id }], memberships: [expect.anything(), expect.anything()] },
  ]);
  expect(named('Room 5', body.user)).toMatchObject({ review_channel_id: channels[0].id });
});

it('keeps the marks for each family, and completes a class by the skip at its root', async () => {
  const { call, signIn } = startTestServer();
  const [member, classmate, stranger] = [await signIn('0006'), await signIn('0052'), await signIn('0005')];
  const [room, root] = [named('Room 4', member.user).id, named('Maplewood Elementary', member.user).id];
  const classmatesRoom = async () => named('Room 4', (await classmate.as('GET', '/refresh')).body.user);
  const paths = {
    started: `/directories/${room}/mark_has_started_calendar_setup`,
    finished: `/directories/${room}/mark_has_finished_calendar_setup`,
    skip: `/directories/${root}/skip_directory_import`,
  };
  for (const path of Object.values(paths)) expect((await stranger.as('POST', path)).status).toBe(403);
  expect((await member.as('POST', `/directories/${room}/skip_directory_import`)).status).toBe(400);

  await member.as('POST', paths.started);
  expect((await member.as('POST', paths.finished)).body).toMatchObject({
    directory_type: expect.any(String),
    has_started_calendar_setup: true,
    has_finished_calendar_setup: true,
  });
  await call('POST', '/dev/calendar_setup', {
    body: {
      directory: room,
      first_newsletter_email: { is_processed: true, is_fully_reviewed: true },
      has_someone_setup_auto_forwarding: true,
    },
  });
  expect(await classmatesRoom()).toMatchObject({
    has_started_calendar_setup: false,
    is_calendar_setup_complete: false,
  });

  expect((await member.as('POST', paths.skip)).body).toMatchObject({
    directory_import_skipped: true,
    profile: {},
  });
  expect(await classmatesRoom()).toMatchObject({ is_calendar_setup_complete: true });
});
