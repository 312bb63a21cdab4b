import { act, fireEvent, screen } from '@testing-library/react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { mediaPicker, type Medium } from '../../../platform/mediaPicker';
import { GroupChatAction } from '../../../store/actions';
import { makeGroupChat, makeUser } from '../../../store/testing/factories';
import { ChatViewComposer } from './ChatViewComposer';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-actions-sheet',
  () => jest.requireActual('../../../components/testing/instantSheets').instantSheets,
);

const film: Medium = { path: 'film', mime: 'video/mp4', width: 40, height: 30, duration: 1000 };

const wait = () => act(() => jest.advanceTimersByTimeAsync(2000));

beforeEach(() => void jest.useFakeTimers());

it('takes a double tap on "Send" for one, although the camera has taken its place', async () => {
  renderOnScreen(<ChatViewComposer chatId={7} />);
  fireEvent.changeText(screen.getByLabelText('Message'), 'On our way');

  press('Send');
  press('Camera');
  await wait();

  expect(screen.queryByRole('button', { name: 'Take photo' })).toBeNull();
  expect(screen.getByRole('button', { name: 'Camera' })).toBeEnabled();
});

it.each([[['Add to chat', 'Add a photo or video']], [['Camera']]])(
  'sends a video picked by %j that is still being compressed when the parent begins to type',
  async way => {
    let finish = (_: Medium) => {};
    jest.spyOn(mediaPicker, 'choose').mockResolvedValue([film]);
    jest.spyOn(mediaPicker, 'compressVideo').mockReturnValue(new Promise(resolve => (finish = resolve)));
    const send = jest.spyOn(GroupChatAction, 'sendPhotos').mockReturnValue(async () => {});
    send.mockClear();
    renderOnScreen(<ChatViewComposer chatId={7} />, {
      user: makeUser({ id: 1 }),
      groupChats: [makeGroupChat({ id: 7, s3FilesSubpath: 'garden' })],
    });

    for (const name of [...way, 'Choose video from library']) {
      press(name);
      await wait();
    }
    fireEvent.changeText(screen.getByLabelText('Message'), 'Look at this');
    expect(screen.queryByRole('button', { name: way[0] })).toBeNull();
    finish({ ...film, path: 'compressed' });
    await wait();

    expect(send).toHaveBeenCalledWith(7, 'garden', [expect.objectContaining({ path: 'compressed' })]);
  },
);
