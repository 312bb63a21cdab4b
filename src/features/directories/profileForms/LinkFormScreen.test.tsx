import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard, Platform } from 'react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { links } from '../../../platform/links';
import { BackendService } from '../../../services';
import { makeDirectory, makeUser } from '../../../store/testing/factories';
import { GlobalSpinner, UrlUtil } from '../../../utils';
import { LinkFormScreen } from './LinkFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

afterEach(() => jest.restoreAllMocks());

it('fetches the preview of an address when the back button of Android hides the keyboard', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(links, 'canOpen').mockResolvedValue(true);
  const load = jest
    .spyOn(UrlUtil, 'loadLinkPreview')
    .mockResolvedValue({ linkDescription: 'Lunch menu', linkImage: '' });
  const school = makeDirectory({ id: 1, profile: { id: 4, links: [], files: [] } });
  renderInStack(
    LinkFormScreen,
    { user: makeUser({ directories: [school] }) },
    { rootDirectoryId: 1, directoryId: 1, directoryProfileId: 4 },
  );
  const field = screen.getByLabelText('Link');
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => field.props.onBlur());

  for (const typed of ['not a link', 'oak.example/menu']) {
    await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
    fireEvent.changeText(field, typed);
    await act(async () => DeviceEventEmitter.emit('keyboardDidHide'));
  }

  expect(load.mock.calls).toEqual([['https://oak.example/menu']]);
  expect(screen.getByText('Lunch menu')).toBeOnTheScreen();
});

it('pins a link, whatever its address, without undoing the description that it has got meanwhile', async () => {
  const link = {
    id: 5,
    url: 'HTTPS://our office',
    description: 'Menu',
    targetDirectory: 1,
    createdTs: '2031-03-01T00:00:00Z',
    updatedTs: '2031-03-01T00:00:00Z',
  };
  const schoolWith = (links: (typeof link)[]) =>
    makeDirectory({ id: 1, profile: { id: 4, links, files: [] } });
  const changed = schoolWith([{ ...link, description: 'Lunch menu' }]);
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  jest
    .spyOn(BackendService, 'getMyUserInfo')
    .mockResolvedValue(makeUser({ directories: [changed], _nsVersion: 2 }));
  const edit = jest.spyOn(BackendService, 'editProfileLink').mockResolvedValue(changed);
  renderInStack(
    LinkFormScreen,
    { user: makeUser({ directories: [schoolWith([link])] }) },
    { rootDirectoryId: 1, directoryId: 1, directoryProfileId: 4, linkId: 5 },
  );

  fireEvent.press(screen.getByRole('switch', { name: 'Pin to the top' }));
  await act(async () => {});
  await act(async () => press('Save'));
  expect(edit).toHaveBeenCalledWith(
    4,
    5,
    expect.objectContaining({ url: link.url, description: 'Lunch menu', pinned: true }),
  );
});
