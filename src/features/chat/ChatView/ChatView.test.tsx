import { act, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { chatScreen } from '../../../routing';
import { AppStateAction } from '../../../store/actions';
import type { ChatItem } from '../../../store/model';
import { makeUser } from '../../../store/testing/factories';
import { ChatItemType, ChatType } from '../../../types';
import { ChatView } from './ChatView';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-actions-sheet',
  () => jest.requireActual('../../../components/testing/instantSheets').instantSheets,
);

const evening = new Date('2026-12-31T21:42');
const chatItems: ChatItem[] = [{ id: 1, key: '1', type: ChatItemType.NULL, sentAt: evening.toISOString() }];
const noPosts = { fetchMorePosts: jest.fn(), formatResponseData: jest.fn() };

it('labels the days anew after a night in the background', () => {
  jest.useFakeTimers({ now: evening });
  const store = renderInStack(
    () => <ChatView {...noPosts} screen={chatScreen[ChatType.DEFAULT](7)} chatItems={chatItems} hideFooter />,
    {
      user: makeUser({ id: 1 }),
    },
  );
  expect(screen.getByText('Today')).toBeOnTheScreen();

  const morning = new Date('2027-01-01T07:30');
  jest.setSystemTime(morning);
  const refreshed = { lastTimeForegroundingRefreshHappened: morning.toISOString() };
  act(() => void store.dispatch(AppStateAction.setTempVars(refreshed)));

  expect(screen.getByText('Yesterday')).toBeOnTheScreen();
});
