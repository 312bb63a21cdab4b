import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Platform, View } from 'react-native';

import type { PhotoItem } from '../../store/model';
import { makeUser } from '../../store/testing/factories';
import { ChatItemType } from '../../types';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { ExpandableImageContainer, ExpandableImageProvider, ExpandableImageView, HeroImage } from '.';

jest.mock('../../store/store', () => ({}));
jest.mock('expo-image', () => ({ Image: 'Picture' }));

const [local, remote] = ['file:///gone.jpg', 'https://media.example/beans.jpg'];

const show = (thumbnail: ReactElement) => {
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation(answer => (answer as (...frame: number[]) => void)(0, 0, 100, 100));
  renderOnScreen(
    <ExpandableImageProvider>
      {thumbnail}
      <ExpandableImageContainer />
    </ExpandableImageProvider>,
    { user: makeUser({ id: 1 }) },
  );
};

const openPost = (senderId: number, byAdmin = false) => {
  const sender = makeUser({ id: senderId });
  const extraData = { isDmPost: false, byAdmin } as const;
  const post: PhotoItem = {
    id: 5,
    key: '5',
    type: ChatItemType.PHOTO,
    sentAt: '',
    photo: remote,
    sender,
    extraData,
  };
  show(<ExpandableImageView imageUri={[local]} posts={[post]} canDeleteImage={senderId === 1} />);
  press('View photo');
};

const picture = () => screen.getByLabelText('Photo').find(({ type }) => String(type) === 'Picture');
const menu = () => screen.queryByLabelText(/^Show actions/);

afterEach(() => jest.restoreAllMocks());

it('opens a hero image without a menu, and closes', () => {
  show(<HeroImage source={{ uri: remote }} isOriginalPhoto />);
  press('View photo');
  expect(picture()).toHaveProp('source', remote);
  expect(screen.getByLabelText('Photo viewer')).toHaveProp('accessibilityViewIsModal', true);
  expect(menu()).toBeNull();

  fireEvent.press(screen.getByLabelText('Close photo'));
  expect(screen.queryByLabelText('Photo viewer')).toBeNull();
});

it('offers nothing to open without a picture', () => {
  show(<HeroImage source={{}} />);

  expect(screen.queryByRole('button')).toBeNull();
});

it.each([
  ['ios', 1, false, ['Save', 'Copy', 'Delete']],
  ['ios', 2, false, ['Save', 'Copy', 'Report...']],
  ['android', 2, false, ['Save', 'Report...']],
  ['android', 2, true, ['Save']],
] as const)('on %s, a photo of family %d (staff: %s) offers %j', (os, senderId, byAdmin, entries) => {
  jest.replaceProperty(Platform, 'OS', os);
  openPost(senderId, byAdmin);

  expect(
    menu()
      ?.props.accessibilityActions.slice(1)
      .map(({ label }: { label: string }) => label),
  ).toEqual(entries);
});

it('shows the photo on the server when the copy on the device is gone', () => {
  openPost(1);
  expect(picture()).toHaveProp('source', local);

  act(() => void picture().props.onError());
  expect(picture()).toHaveProp('source', remote);
});
