import { startTestServer } from './testServer';

it('takes a picture of a grid only from a member who has uploaded it, and shows it to members only', async () => {
  const { server, signIn } = startTestServer();
  const [member, neighbour] = [await signIn('0006'), await signIn('0002')];
  const isRoom4 = ({ name }: { name: string }) => name === 'Room 4';
  const { id } = member.user.directories.find(isRoom4);
  const path = `/directories/${id}/update_directory_snapshot`;
  const { payload: name } = await server.inject({
    method: 'POST',
    url: `/v4/corvane/file_upload?upload_to=directory_snapshots/${id}`,
    headers: {
      authorization: `Token ${member.token}`,
      'content-disposition': 'attachment; filename=grid.png',
      'content-type': 'image/png',
    },
    payload: Buffer.from('picture'),
  });
  const picture = { file_url: name.replace(/"/g, '') };

  expect((await neighbour.as('POST', path, picture)).status).toBe(403);
  expect((await member.as('POST', path, { file_url: 'other.png' })).status).toBe(400);
  expect((await member.as('POST', path, {})).status).toBe(400);
  expect((await member.as('POST', path, picture)).body).toMatchObject({
    id,
    joined_ts: expect.any(String),
    directory_tab_snapshot_url: expect.stringContaining(`directory_snapshots/${id}/${picture.file_url}`),
  });

  const { body } = await neighbour.as('GET', `/friends/${member.user.id}`);
  const shown = body.data.user.directories.find(isRoom4);
  expect(shown).toHaveProperty('joined_ts');
  expect(shown).not.toHaveProperty('directory_tab_snapshot_url');
});
