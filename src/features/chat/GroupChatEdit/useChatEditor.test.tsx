import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { BackendService } from '../../../services';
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
const chatWith = (ids: number[], fields = {}) =>
  makeGroupChat({ id: 7, memberships: membersOf(ids), ...fields });

it.each([
  ['new families', { addedIds: [5, 4] }, { topic: 'Garden gang', memberships: membersOf([5, 4, 1, 3]) }],
  ['a new topic', { topic: 'Lunch' }, { topic: 'Lunch', memberships: membersOf([1, 3, 5]) }],
])('%s undo nothing that others have changed meanwhile', async (_, changes, sent) => {
  const newest = chatWith([1, 3, 5], { topic: 'Garden gang', _nsVersion: 2 });
  jest.spyOn(BackendService, 'getGroupChat').mockResolvedValue({
    data: { user: 1, _nsVersion: 2, groupChat: newest },
    minimalUsers: [],
    _nsVersion: 2,
  });
  const update = jest.spyOn(BackendService, 'updateGroupChat').mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  const store = makeStore({ user: makeUser({ id: 1 }), groupChats: [chatWith([1, 2, 3])] });
  const { result } = renderHook(() => useChatEditor(7, new Sketch()), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

  await act(() => result.current.save(changes));

  expect(update).toHaveBeenCalledWith(7, sent);
});
