import { act, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import type { ReactElement } from 'react';

import { ContextMenuProvider, OverlayHost } from '../../../../components';
import { renderOnScreen } from '../../../../components/testing/renderOnScreen';
import type { PhotoItem } from '../../../../store/model';
import { makeUser } from '../../../../store/testing/factories';
import { ChatItemType } from '../../../../types';
import { MultiPhotoChatCard } from './MultiPhotoChatCard';
import { PhotoChatCard } from './PhotoChatCard';

jest.mock('../../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('expo-image', () => ({ Image: 'Picture' }));

const user = makeUser({ id: 1 });

const photo = (id: number, key = `post-${id}`): PhotoItem => ({
  id,
  key,
  chatId: 7,
  type: ChatItemType.PHOTO,
  sender: user,
  sentAt: '2031-03-05T10:00:00.000Z',
  localPhoto: `device/${id}`,
  photo: `server/${id}`,
  extraData: { isDmPost: false },
});

const show = (card: ReactElement) =>
  renderOnScreen(
    <OverlayHost>
      <ContextMenuProvider>{card}</ContextMenuProvider>
    </OverlayHost>,
    { user },
  );

it.each([
  ['post-5', 1],
  ['pendingMessage-5', 0],
])('offers a menu only for a photo that the backend has: %s', (key, menus) => {
  show(<PhotoChatCard data={photo(5, key)} />);

  expect(screen.queryAllByRole('button', { name: /^Show actions/ })).toHaveLength(menus);
});

it("shows the server's copy in a grid when that of the device is gone", () => {
  const posts = [photo(5), photo(6)];
  const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props);
  show(
    <MultiPhotoChatCard
      data={{ id: '5-6', key: '5-6', type: ChatItemType.MULTI_PHOTO, sentAt: '', posts }}
    />,
  );

  act(() => void pictures()[0]?.onError());

  expect(pictures().map(({ source }) => source)).toEqual(['server/5', 'device/6']);
});
