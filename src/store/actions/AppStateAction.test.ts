import { BackendService } from '../../services';
import { select } from '../selectors';
import { makeDirectory, makePost } from '../testing/factories';
import { makeStore } from '../testing/store';
import { AppStateAction } from './AppStateAction';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('keeps what a chat has loaded while its next sync is noted, until the chat goes', () => {
  const { dispatch, getState } = makeStore();
  const historicChatItems = [makePost()];
  dispatch(AppStateAction.setChatViewPaginationData('GC-7', { historicChatItems, cursor: 'next' }));
  dispatch(AppStateAction.setChatViewPaginationData('GC-7', { updateCursorTs: '2026-03-02T09:00:00Z' }));

  const entry = { historicChatItems, cursor: 'next', updateCursorTs: '2026-03-02T09:00:00Z' };
  expect(select.appState.chatViewData(getState(), 7)).toEqual(entry);
  expect(select.appState.chatViewData(getState(), 'GC-7')).toEqual(entry);

  dispatch(AppStateAction.removeChatViewPaginationData('GC-7'));
  expect(getState().tempAppState.chatView).toEqual({});
});

it('adds a translation to those of its chat', () => {
  const { dispatch, getState } = makeStore();
  dispatch(AppStateAction.setPostTranslationData(7, 1, 'Hola', 'es', 'Hello'));
  dispatch(AppStateAction.setPostTranslationData(7, 2, 'Adiós', 'es', 'Bye'));

  expect(select.appState.postTranslationsForChat(getState(), 7)).toEqual({
    1: { text: 'Hola', translatedTo: 'es', original: 'Hello' },
    2: { text: 'Adiós', translatedTo: 'es', original: 'Bye' },
  });
});

it('ends one of two equal requests in flight', () => {
  const { dispatch, getState } = makeStore();
  const names = ['a', 'b', 'a'];
  names.forEach(name => dispatch(AppStateAction.addPendingRequest(name)));
  dispatch(AppStateAction.removePendingRequest('a'));
  dispatch(AppStateAction.removePendingRequest('unknown'));

  expect(select.appState.pendingRequests(getState())).toEqual(['b', 'a']);
});

it('chooses a community at once, whatever becomes of telling the backend', async () => {
  const { dispatch, getState } = makeStore();
  const directory = makeDirectory({ id: 4 });
  const tell = jest.spyOn(BackendService, 'setMetadata').mockRejectedValue(new Error('lost'));

  dispatch(AppStateAction.setSelectedDirectory(directory, true));
  expect(getState().appState.tabsSelectedDirectory).toBe(directory);
  dispatch(AppStateAction.setSelectedDirectory({ id: -1, name: 'All communities' }, false));
  await new Promise(resolve => setTimeout(resolve, 0));

  expect(tell.mock.calls).toEqual([[{ activeDirectory: 4, userSetDirectory: 4 }], [{ activeDirectory: -1 }]]);
  expect(getState().appState.tabsSelectedDirectory?.id).toBe(-1);
});
