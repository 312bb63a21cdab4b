import { BackendService } from '../../src/services/backend/BackendService';
import { BackendInstance, connection } from '../../src/services/backend/client';
import { startTestServer } from './testServer';

jest.mock('../../src/platform/files', () => ({ files: { readFile: async () => new ArrayBuffer(1) } }));

/** The real backend has them, but no screen leads to them. */
const unrouted = [
  'addApprovedPhone',
  'createFriendRequest',
  'deleteFriendRequest',
  'getIncomingFriendRequests',
  'getOutgoingFriendRequests',
  'multiAddApprovedPhone',
  'revokeFingersCrossed',
  'updateFriendRequest',
  'uploadAvailabilityImage',
  'uploadProfileImage',
];

const takeRecords = ['updateAvailability', 'updateCommunityFyi'];

it('has a route for every request of the app', async () => {
  const { server, signIn } = startTestServer();
  const withoutRoute: string[] = [];
  jest.spyOn(console, 'debug').mockImplementation();

  for (const [name, operation] of Object.entries(BackendService)) {
    if (name in connection) continue;
    BackendInstance.defaults.adapter = async config => {
      // A sign-in for each, as some of them end it.
      const headers = { authorization: `Token ${(await signIn('0002')).token}` };
      const method = config.method?.toUpperCase() as 'GET';
      const { body } = await server.inject({ method, url: `/v4/${config.url}`, headers });
      if (body.includes('no such address')) withoutRoute.push(name);
      return { status: 200, statusText: '', data: '', headers: {}, config };
    };
    await (operation as (...values: unknown[]) => unknown)(takeRecords.includes(name) ? { id: 1 } : '1', {});
  }

  expect(withoutRoute.sort()).toEqual(unrouted);
  await server.close();
});
