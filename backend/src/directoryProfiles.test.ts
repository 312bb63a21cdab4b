import {
  directoryInfoFileFormValidationSchema,
  directoryInfoLinkFormValidationSchema,
} from '../../src/validation/communityForms';
import { startTestServer } from './testServer';
import { sampleWorld } from './world/sample';
import { communityNamed } from './world/sample/communities';

const sample = sampleWorld();
const idOf = (name: string) => communityNamed(sample, name).id;
const school = communityNamed(sample, 'Maplewood Elementary');
const profile = school.profile!;
const path = `/directory_profiles/${profile.id}`;
const [admin, parent, outsider] = ['0001', '0002', '0005'];

const link = {
  url: 'https://example.com/bus',
  description: 'Bus times',
  target_directory: idOf('Sunflowers'),
};
const linkId = (description: string) => profile.links.find(each => each.description === description)!.id;
const refusal = { user_error: expect.any(String) };

it.each([
  ['a parent, for the own class', parent, {}, 200],
  ['an administrator, for any class', admin, { target_directory: idOf('Ladybugs') }, 200],
  ['a parent, for another class', parent, { target_directory: idOf('Ladybugs') }, 403],
  ['a family of another school', outsider, {}, 403],
  ['a parent, for a team of another tree', parent, { target_directory: idOf('Minnows') }, 400],
  ['a parent, to a script', parent, { url: 'javascript:alert(1)' }, 400],
])('answers a link by %s', async (_, digits, changes, status) => {
  const { as, user } = await startTestServer().signIn(digits);
  const answer = await as('POST', `${path}/add_link`, { ...link, ...changes });

  expect(answer.status).toBe(status);
  expect(status === 200 ? answer.body.profile.links.at(-1) : answer.body).toMatchObject(
    status === 200 ? { ...link, ...changes, creator: user.id, created_ts: expect.any(String) } : refusal,
  );
});

it('lets a family change its own entries and an administrator all, in description and pin only', async () => {
  const { signIn } = startTestServer();
  const [{ as: asAdmin }, { as }] = [await signIn(admin), await signIn(parent)];
  const [own, other] = [linkId('Swim lessons after school'), linkId('Garden volunteers')];

  const { body } = await as('PATCH', `${path}/edit_link?link_id=${own}`, { ...link, pinned: true });
  const edited = body.profile.links.find(({ id }: { id: number }) => id === own);
  expect(edited).toMatchObject({
    description: link.description,
    pinned: true,
    url: 'https://example.com/swim-lessons',
    target_directory: idOf('Kindergarten'),
  });
  expect(edited.updated_ts > edited.created_ts).toBe(true);

  const deletion = `${path}/delete_link?link_id=${other}`;
  expect(await as('DELETE', deletion)).toMatchObject({ status: 403, body: refusal });
  expect((await asAdmin('DELETE', deletion)).body.profile.links).toHaveLength(profile.links.length - 1);
  expect((await asAdmin('DELETE', deletion)).status).toBe(404);
});

it('takes a file that a member has uploaded into the folder of the profile', async () => {
  const { server, signIn } = startTestServer();
  const [member, stranger] = [await signIn(parent), await signIn(outsider)];
  const upload = (token: string, folder: number) =>
    server.inject({
      method: 'POST',
      url: `/v4/corvane/file_upload?upload_to=directory_profile/${folder}`,
      headers: { authorization: `Token ${token}`, 'content-disposition': 'attachment; filename=map.pdf' },
      payload: Buffer.from('%PDF'),
    });
  const add = (filename: string) =>
    member.as('POST', `${path}/add_file`, { ...link, name: 'Map.pdf', filename });

  expect((await upload(stranger.token, profile.id)).statusCode).toBe(403);
  expect((await upload(member.token, school.id)).statusCode).toBe(403);
  expect(await add('')).toMatchObject({ status: 400, body: refusal });

  const stored = (await upload(member.token, profile.id)).json<string>();
  expect((await add(stored)).body.profile.files.at(-1)).toMatchObject({
    name: 'Map.pdf',
    file_url: expect.stringMatching(new RegExp(`/directory_profile/${profile.id}/\\w+-map\\.pdf$`)),
  });
});

it('does not hand a profile on with the record of one of its families', async () => {
  const { signIn } = startTestServer();
  const [member, classmate] = [await signIn(parent), await signIn(admin)];
  const { body } = await classmate.as('GET', `/friends/${member.user.id}`);

  const club = body.data.user.directories.find(
    ({ id }: { id: number }) => id === idOf('Riverside Swim Club'),
  );
  expect(club).not.toHaveProperty('profile');
});

it('has only sample entries that their forms can save', () => {
  expect(profile.links.filter(each => !directoryInfoLinkFormValidationSchema.isValidSync(each))).toEqual([]);
  expect(profile.files.filter(each => !directoryInfoFileFormValidationSchema.isValidSync(each))).toEqual([]);
});
