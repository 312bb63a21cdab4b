import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { BackendService } from '../../../services';
import { groupChatSlice } from '../../../store/slices';
import { makeGroupChat, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { GlobalSpinner, Sketch } from '../../../utils';
import { useChatEditor } from './useChatEditor';

jest.mock('../../../store/store', () => ({}));
jest.mock('../../../routing', () => ({
  useCancelOnBack: jest.fn(),
  useCloseScreens: jest.fn(),
  useGuard: jest.fn(),
}));

const membersOf = (ids: number[]) => ids.map(user => ({ user }));
const chatWith = (ids: number[], _nsVersion: number) =>
  makeGroupChat({ id: 7, memberships: membersOf(ids), _nsVersion });

it('saves the members of the moment, also those whose family is unknown', async () => {
  const update = jest.spyOn(BackendService, 'updateGroupChat').mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  const store = makeStore({ user: makeUser({ id: 1 }), groupChats: [chatWith([1, 2, 3], 1)] });
  const { result } = renderHook(() => useChatEditor(7, new Sketch()), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

  act(() => {
    store.dispatch(groupChatSlice.actions.updateGroupChat({ data: chatWith([1, 3], 2) }));
  });
  await result.current.save({ addedIds: [4] });

  expect(update).toHaveBeenCalledWith(7, { topic: 'Picnic', memberships: membersOf([4, 1, 3]) });
});
