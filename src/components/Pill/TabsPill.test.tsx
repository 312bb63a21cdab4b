import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';

import { allActiveChats, allArchivedChats, EDirectoryType, FeedFilter } from '../../constants';
import { createAppNativeStack, navigationRef } from '../../routing';
import { AnalyticsService, BackendService } from '../../services';
import { select } from '../../store/selectors';
import { makeDirectory, makeUser } from '../../store/testing/factories';
import { makeStore } from '../../store/testing/store';
import type { Directory } from '../../types';
import { TabsPill } from './index';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const school = makeDirectory({ id: 1, name: 'Maplewood', isMacroDir: true });
const classroom = makeDirectory({ id: 2, name: 'Sunflowers', parentDir: 1 });
const administrators = makeDirectory({
  id: 3,
  name: 'Administrators',
  parentDir: 1,
  directoryType: EDirectoryType.ADMIN_ONLY,
});
const club = makeDirectory({ id: 4, name: 'Swim Club', directoryType: EDirectoryType.TEAM });

const setMetadata = jest.spyOn(BackendService, 'setMetadata');
const screenEvent = jest.spyOn(AnalyticsService, 'screen');

const show = (Pill: ComponentType, directories: Directory[], selected?: Directory) => {
  const { appState, tempAppState } = makeStore().getState();
  const store = makeStore({
    user: makeUser({ directories }),
    appState: { ...appState, tabsSelectedDirectory: selected },
    tempAppState: {
      ...tempAppState,
      chatTabSelectedFilter: allArchivedChats,
      feedTabSelectedFilter: FeedFilter.PAST_ACTIVITY,
    },
  });

  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Pill />
      </NavigationContainer>
    </Provider>,
  );

  return store;
};

const open = () => fireEvent.press(screen.getByRole('button'));
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const nextFrame = () => act(async () => jest.advanceTimersByTime(20));

beforeEach(() => {
  jest.useFakeTimers();
  setMetadata.mockReset().mockResolvedValue(undefined as never);
  screenEvent.mockReset();
});

afterEach(() => jest.useRealTimers());

it('closes the list, reports the choice at once and stores it on the next frame', async () => {
  const store = show(TabsPill.Chat, [school, classroom, club]);
  open();
  choose('Sunflowers');

  expect(screen.queryByRole('radio')).toBeNull();
  expect(screenEvent).toHaveBeenCalledWith(
    'group-chat-list',
    expect.objectContaining({ directoryName: 'Sunflowers', directoryId: 2 }),
  );
  expect(select.appState.tabsSelectedDirectory(store.getState())).toBeUndefined();

  await nextFrame();

  expect(select.appState.tabsSelectedDirectory(store.getState())?.id).toBe(2);
  expect(select.appState.chatTabSelectedFilter(store.getState())).toEqual(allActiveChats);
  expect(select.appState.pillInstructionalTextNumShown(store.getState())).toBe(1);
  expect(screen.getByRole('button', { name: 'Sunflowers, Active' })).toBeTruthy();
});

it('sends "All communities" as -1, does not count it, and leaves both filters alone on the Directory tab', async () => {
  const store = show(TabsPill.Directory, [school, classroom, club], classroom);
  open();
  choose('All communities');
  await nextFrame();

  expect(setMetadata).toHaveBeenCalledWith({ activeDirectory: -1, userSetDirectory: -1 });
  expect(select.appState.pillInstructionalTextNumShown(store.getState())).toBe(0);
  expect(select.appState.chatTabSelectedFilter(store.getState())).toEqual(allArchivedChats);
  expect(select.appState.feedTabSelectedFilter(store.getState())).toEqual(FeedFilter.PAST_ACTIVITY);
});

it('shows the school on the Feed tab when its administrators are chosen, and never lists them', () => {
  show(TabsPill.Feed, [school, classroom, administrators], administrators);
  open();

  expect(screen.getByRole('radio', { name: 'Maplewood', checked: true })).toBeTruthy();
  expect(screen.queryByRole('radio', { name: 'Administrators' })).toBeNull();
  // One school is no choice.
  expect(screen.queryByRole('radio', { name: 'All communities' })).toBeNull();
});

it('tells classes of one name apart for those who only hear the list', () => {
  show(TabsPill.Directory, [school, classroom, club, { ...classroom, id: 5, parentDir: club.id }]);
  open();

  expect(screen.getByRole('radio', { name: 'Sunflowers (Maplewood)' })).toBeTruthy();
  expect(screen.getByRole('radio', { name: 'Sunflowers (Swim Club)' })).toBeTruthy();
});

it('falls back to "All communities" on the Chats tab when nothing above the choice is joined', () => {
  show(TabsPill.Chat, [school, club], makeDirectory({ id: 9, parentDir: 8 }));

  expect(screen.getByRole('button', { name: 'Archived chats' })).toBeTruthy();
});

it('closes the list when another screen opens, which it would cover', () => {
  const Stack = createAppNativeStack();
  const Screens = () => (
    <Stack.Navigator>
      <Stack.Screen name="tab" component={TabsPill.Chat} />
      <Stack.Screen name="above">{() => null}</Stack.Screen>
    </Stack.Navigator>
  );
  show(Screens, [school, club]);
  open();
  expect(screen.getAllByRole('radio')).not.toHaveLength(0);

  act(() => navigationRef.dispatch({ type: 'PUSH', payload: { name: 'above' } }));

  expect(screen.queryByRole('radio', { includeHiddenElements: true })).toBeNull();
});
