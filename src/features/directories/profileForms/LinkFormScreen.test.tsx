import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard, Platform } from 'react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { links } from '../../../platform/links';
import { makeDirectory, makeUser } from '../../../store/testing/factories';
import { UrlUtil } from '../../../utils';
import { LinkFormScreen } from './LinkFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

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
