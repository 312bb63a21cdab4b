import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { BackendService } from '../../../services';
import { makeGroupChat, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import type { GroupChat } from '../../../types';
import { GlobalSpinner, Sketch } from '../../../utils';
import type { ChatChanges } from '../ParticipantPicker';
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

const answerWith = (newest: GroupChat) =>
  jest.spyOn(BackendService, 'getGroupChat').mockResolvedValue({
    data: { user: 1, _nsVersion: newest._nsVersion, groupChat: newest },
    minimalUsers: [],
    _nsVersion: newest._nsVersion,
  });

const renderEditor = () => {
  const store = makeStore({ user: makeUser({ id: 1 }), groupChats: [chatWith([1, 2, 3])] });
  const sketch = new Sketch<ChatChanges>();

  return renderHook(() => useChatEditor(7, sketch), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  }).result;
};

let update: jest.SpyInstance;
beforeEach(() => {
  update = jest.spyOn(BackendService, 'updateGroupChat').mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
});

it.each([
  ['new families', { chosenIds: [5, 4] }, { topic: 'Garden gang', memberships: membersOf([5, 4, 1, 3]) }],
  ['a new topic', { topic: 'Lunch' }, { topic: 'Lunch', memberships: membersOf([1, 3, 5]) }],
])('%s undo nothing that others have changed meanwhile', async (_, changes, sent) => {
  answerWith(chatWith([1, 3, 5], { topic: 'Garden gang', _nsVersion: 2 }));
  const editor = renderEditor();

  await act(() => editor.current.save(changes));

  expect(update).toHaveBeenCalledWith(7, sent);
});

it('leaves a family out again that a save without an answer has added', async () => {
  answerWith(chatWith([1, 2, 3], { _nsVersion: 2 }));
  const editor = renderEditor();
  await act(() => editor.current.save({ chosenIds: [4, 5] }));
  answerWith(chatWith([1, 3, 4, 5], { _nsVersion: 3 }));

  await act(() => editor.current.save({ chosenIds: [5] }));

  expect(update).toHaveBeenLastCalledWith(7, expect.objectContaining({ memberships: membersOf([5, 1, 3]) }));
  expect(editor.current.memberIds).toEqual([1, 3]);
});
