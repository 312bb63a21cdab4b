import type { DevicePermissions } from './contract';

const load = (version: number) => {
  const ask = jest.fn().mockResolvedValue('denied');
  let permissions!: DevicePermissions;

  jest.isolateModules(() => {
    const { Platform } = jest.requireActual<typeof import('react-native')>('react-native');
    Object.defineProperty(Platform, 'OS', { value: 'android' });
    Object.defineProperty(Platform, 'Version', { value: version });
    jest.doMock('react-native-permissions', () => ({
      PERMISSIONS: { ANDROID: { CAMERA: 'camera', WRITE_EXTERNAL_STORAGE: 'album' }, IOS: {} },
      check: ask,
      request: ask,
    }));
    ({ permissions } = jest.requireActual<typeof import('.')>('./index'));
  });

  return { permissions, ask };
};

it.each([
  [29, 'denied', [['album'], ['camera']]],
  [30, 'granted', [['camera']]],
])(
  'on Android %d choosing and saving photos is %s, and the camera is asked for',
  async (version, album, questions) => {
    const { permissions, ask } = load(version);

    expect(await permissions.request('photoLibrary')).toBe(album);
    expect(await permissions.request('camera')).toBe('denied');
    expect(ask.mock.calls).toEqual(questions);
  },
);
