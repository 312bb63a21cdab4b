import { ObjectSchema } from 'yup';

import { drawnPath } from './pictures/drawnPath';
import { EUploadToDirectory } from './records';
import { startTestServer } from './testServer';
import { mediaAddress } from './world/files';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

const { server, call, signIn } = startTestServer();

const routes: { method: Method; url: string }[] = [];
server.addHook('onRoute', ({ method, url }) => {
  const isOfApi = url.startsWith('/v4/') && !url.includes('*');
  if (isOfApi && typeof method === 'string' && method !== 'HEAD')
    routes.push({ method: method as Method, url });
});

afterAll(() => server.close());

const oddValues: unknown[] = [[], [null], [{}], {}, { constructor: 1 }, null, -1, 1e20, '', 'constructor'];
const oddQuery = 'upload_to=a&upload_to=b&text=a&text=b&cursor=x&target=constructor';

it('no route fails on bad input', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const validations = jest.spyOn(ObjectSchema.prototype, 'validateSync');
  const { token, user, as } = await signIn('0001');
  const { body: chats } = await as('GET', '/group_chats');
  const ids = [
    'constructor',
    user.id,
    user.family_members[0].id,
    user.directories[0].id,
    chats.data[0].group_chat.id,
  ];
  const failures = new Set<string>();

  // What is deleted is deleted last, and the caller's own sign-in and account not at all.
  const deletions = routes.filter(({ method, url }) => method === 'DELETE' && url.includes(':'));
  for (const { method, url } of [...routes.filter(route => route.method !== 'DELETE'), ...deletions]) {
    for (const path of new Set(ids.map(id => url.replace(/:\w+/g, id)))) {
      const send = async (body?: unknown, query = '') => {
        const { status } = await call(method, path + query, {
          token,
          ...(body !== undefined && {
            body: JSON.stringify(body),
            headers: { 'content-type': 'application/json' },
          }),
        });
        if (status >= 500) failures.add(`${method} ${url}${query} ${JSON.stringify(body)}`);
      };

      validations.mockClear();
      await send();
      // The route tells its fields by the schema that it asks.
      const fields = validations.mock.contexts.flatMap(schema => Object.keys(schema.fields));
      await send(undefined, `?${oddQuery}`);
      if (method === 'GET' || method === 'DELETE') continue;
      for (const value of oddValues) {
        await send(value);
        for (const field of fields) await send({ [field]: value });
      }
    }
  }

  expect(routes.length).toBeGreaterThan(30);
  expect([...failures]).toEqual([]);
}, 120_000);

describe('files', () => {
  const folder = EUploadToDirectory.CORVANE_USER;
  const upload = async (type: string, query = `upload_to=${folder}`) =>
    call('POST', `/v4/corvane/file_upload?${query}`, {
      token: (await signIn('0002')).token,
      body: Buffer.from('bytes'),
      headers: { 'content-type': type, 'content-disposition': 'attachment; filename=a.png' },
    });
  const statusOf = async (path: string) => (await server.inject(mediaAddress(path))).statusCode;

  it.each([
    ['image/png', 200],
    ['image/png;a="/><script>alert(1)</script>"', 404],
    ['image/svg+xml', 404],
  ])('the small picture of an upload of type %s: %s', async (type, status) => {
    const { body: name } = await upload(type);
    expect(await statusOf(`${folder}/${name}`)).toBe(200);
    expect(await statusOf(`${folder}/${name}_small`)).toBe(status);
  });

  it('refuses a doubled folder, and knows no drawing by an inherited name', async () => {
    expect((await upload('image/png', 'upload_to=a&upload_to=b')).status).toBe(400);
    expect(await statusOf(drawnPath.scene('constructor'))).toBe(404);
  });
});
