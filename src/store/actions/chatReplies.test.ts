import { crashReporter } from '../../platform/crashReporter';
import { BackendService } from '../../services';
import { groupChatSlice } from '../slices';
import { makeGroupChat } from '../testing/factories';
import { makeHttpError } from '../testing/makeHttpError';
import { makeStore } from '../testing/store';
import { refreshChat } from './chatReplies';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('refreshes a chat at once, and then once for the calls of each pause while the chat is stored', () => {
  jest.useFakeTimers();
  const request = jest.spyOn(BackendService, 'getGroupChat').mockReturnValue(new Promise(() => undefined));
  const { dispatch } = makeStore({ groupChats: [7, 8, 9].map(id => makeGroupChat({ id })) });
  const askedAfter = (ms: number) => {
    jest.advanceTimersByTime(ms);
    return request.mock.calls.splice(0).flat();
  };

  for (const id of [7, 7, 7, 8, 9, 9]) dispatch(refreshChat(id));
  dispatch(groupChatSlice.actions.exitGroupChat({ groupChatId: 9 }));
  expect(askedAfter(499)).toEqual([7, 8, 9]);
  expect(askedAfter(1)).toEqual([7]);

  dispatch(refreshChat(7));
  expect(askedAfter(499)).toEqual([]);
  expect(askedAfter(5000)).toEqual([7]);

  dispatch(refreshChat(7));
  expect(askedAfter(0)).toEqual([7]);
});

it.each([
  [404, 0],
  [500, 1],
])('an answer with status %s makes %s crash reports', async (status, reports) => {
  const report = jest.spyOn(crashReporter, 'captureException').mockImplementation();
  jest.spyOn(BackendService, 'getGroupChat').mockRejectedValue(makeHttpError(status));
  makeStore({ groupChats: [makeGroupChat({ id: 10 + reports })] }).dispatch(refreshChat(10 + reports));
  await new Promise(setImmediate);

  expect(report).toHaveBeenCalledTimes(reports);
});
