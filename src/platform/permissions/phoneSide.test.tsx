import type { DevicePermissions } from './contract';

const ALL = 'android.permission.READ_MEDIA_IMAGES';
const CHOSEN = 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED';

const load = (version: number, answers: object[]) => {
  const next = async () => answers.shift();
  const requestMultiple = jest.fn(next);
  let permissions!: DevicePermissions;

  jest.isolateModules(() => {
    const { Platform } = jest.requireActual<typeof import('react-native')>('react-native');
    Object.defineProperty(Platform, 'OS', { value: 'android' });
    Object.defineProperty(Platform, 'Version', { value: version });
    jest.doMock('react-native-permissions', () => ({
      PERMISSIONS: { ANDROID: { READ_MEDIA_IMAGES: ALL, READ_MEDIA_VISUAL_USER_SELECTED: CHOSEN }, IOS: {} },
      request: async () => 'denied',
      checkMultiple: next,
      requestMultiple,
    }));
    ({ permissions } = jest.requireActual<typeof import('.')>('./index'));
  });

  return { permissions, requestMultiple };
};

const none = { [ALL]: 'denied', [CHOSEN]: 'denied' };
const some = { [ALL]: 'denied', [CHOSEN]: 'granted' };
const all = { [ALL]: 'granted', [CHOSEN]: 'granted' };

it.each([
  ['takes single photos for a permission', 34, [none, some], 'limited', 1],
  ['does not have them chosen again each time', 34, [some], 'limited', 0],
  ['asks for all photos', 34, [none, all], 'granted', 1],
  ['hears a refusal', 34, [none, none], 'denied', 1],
  ['leaves the second question to the systems that know it', 33, [], 'denied', 0],
])('on Android, %s', async (_, version, answers, expected, questions) => {
  const { permissions, requestMultiple } = load(version, answers);

  expect(await permissions.request('photoLibrary')).toBe(expected);
  expect(requestMultiple).toHaveBeenCalledTimes(questions);
});
