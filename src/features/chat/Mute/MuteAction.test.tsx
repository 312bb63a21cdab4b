import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { BackendService } from '../../../services';
import { groupChatSlice } from '../../../store/slices';
import { makeGroupChat, makeMembership, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { GroupChatMuteType } from '../../../types';
import { MuteAction } from './MuteAction';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('./MuteActionSheet', () => ({ MuteActionSheet: () => null }));

const { ALWAYS, EIGHT_HOURS, NONE } = GroupChatMuteType;

const chatWith = (muting: GroupChatMuteType, version = 1) =>
  makeGroupChat({ id: 7, _nsVersion: version, membership: makeMembership({ user: 1, muting }) });

const show = (muting?: GroupChatMuteType) => {
  const store = makeStore({ user: makeUser({ id: 1 }), groupChats: muting ? [chatWith(muting)] : [] });
  render(
    <Provider store={store}>
      <MuteAction chatId={7} />
    </Provider>,
  );

  return store;
};

const button = (name: string) => screen.getByRole('button', { name });

it('shows the change at once, and turns back when it fails', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  let fail = (_: Error) => {};
  const request = jest
    .spyOn(BackendService, 'updateGroupMuteStatus')
    .mockReturnValue(new Promise((_, reject) => (fail = reject)));
  show(ALWAYS);

  fireEvent.press(button('Unmute'));
  expect(request).toHaveBeenCalledWith(7, NONE);
  expect(button('Mute')).toBeDisabled();

  await act(async () => fail(new Error('offline')));
  expect(button('Unmute')).toBeEnabled();
});

it('follows a change made elsewhere', () => {
  const store = show(NONE);
  act(() => {
    store.dispatch(groupChatSlice.actions.updateGroupChat({ data: chatWith(EIGHT_HOURS, 2) }));
  });

  expect(button('Unmute')).toBeEnabled();
});

it('is out of use without its chat', () => {
  show();

  expect(button('Unmute')).toBeDisabled();
});
