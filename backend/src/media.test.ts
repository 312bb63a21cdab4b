import { startTestServer } from './testServer';
import { mediaAddress } from './world/files';
import { sampleWorld } from './world/sample';

const { server, call, signIn } = startTestServer();
const { chats: sampleChats, files } = sampleWorld();
const chats = [...sampleChats.values()];
const video = chats.flatMap(({ posts }) => posts).find(({ fileUrl }) => fileUrl?.endsWith('.mp4'))!;

afterAll(() => server.close());

const get = (range?: string) => server.inject({ url: video.fileUrl!, headers: range ? { range } : {} });

it('reads the size of a video from its file', () => {
  expect(video).toMatchObject({ videoWidth: 480, videoHeight: 360 });
});

it.each([
  ['bytes=0-1', 206, [0, 2]],
  ['bytes=100-', 206, [100]],
  ['bytes=-10', 206, [-10]],
  ['bytes=5-99999999', 206, [5]],
  ['bytes=0-1,4-5', 200, [0]],
  ['bytes=99999999-', 416, [0, 0]],
])('answers the range %s', async (range, status, part) => {
  const [whole, answer] = await Promise.all([get(), get(range)]);

  expect(answer.statusCode).toBe(status);
  expect(answer.rawPayload.equals(whole.rawPayload.subarray(...part))).toBe(true);
});

it.each(['/v4/corvane/refresh', video.fileUrl!])('answers a page of another origin at %s', async url => {
  const headers = { origin: 'http://localhost:8081' };
  const [question, answer, ownAnswer] = await Promise.all([
    server.inject({ method: 'OPTIONS', url, headers }),
    server.inject({ url, headers }),
    server.inject({ url }),
  ]);
  const named = {
    'access-control-allow-origin': 'http://localhost:8081',
    'access-control-allow-credentials': 'true',
  };

  expect(question.statusCode).toBe(204);
  expect(question.headers).toMatchObject({
    ...named,
    'access-control-allow-headers': expect.stringMatching(/Authorization.*Content-Type.*Idempotency-Key/),
  });
  expect(answer.headers).toMatchObject({ ...named, 'access-control-expose-headers': 'Date', vary: 'Origin' });
  expect(ownAnswer.headers.vary).toBe('Origin');
});

it('serves e-mails and uploaded files without forms, and without frames that could hold one', async () => {
  const { token } = await signIn('0001');
  const { body: uploaded } = await call('POST', '/v4/corvane/file_upload?upload_to=profile', {
    token,
    body: '<form action="https://evil.example">Your code: <input name="code"></form>',
    headers: { 'content-type': 'text/html', 'content-disposition': 'attachment; filename=form.html' },
  });
  const email = [...files.keys()].find(path => path.endsWith('.html'))!;

  for (const path of [email, `profile/${uploaded as unknown as string}`]) {
    const { statusCode, headers } = await server.inject({ url: mediaAddress(path) });
    expect([statusCode, headers['content-security-policy']]).toEqual([
      200,
      "form-action 'none'; frame-src 'none'",
    ]);
  }
});

it('serves the photos of a family and its members cut to the hexagon, beside their originals', async () => {
  const { user } = await signIn('0002');
  const [member] = user.family_members;
  const read = async (url: string) => (await server.inject({ url: new URL(url).pathname })).payload;

  for (const [cut, original] of [
    [user.profile_photo_url, user.original_profile_photo_url],
    [member.photo_url, member.original_photo_url],
  ]) {
    expect(await read(cut)).toMatch(/<g clip-path="url\(#hexagon\)"><svg /);
    expect(await read(`${cut}_small`)).toBe(await read(cut));
    expect(await read(original)).toMatch(/^<svg (?![^]*clip-path)/);
  }
});

it('starts with the posts of each chat in the order of time, and the chat in the place of its newest', () => {
  for (const { posts, memberships } of chats.filter(chat => chat.posts.length > 0)) {
    const times = posts.map(({ createdTs }) => createdTs);

    expect(times).toEqual(times.toSorted());
    expect(memberships.filter(({ chatListSortKey }) => chatListSortKey !== times.at(-1))).toEqual([]);
  }
});
