import { act, screen } from '@testing-library/react-native';

import { renderOnScreen } from '../../../components/testing/renderOnScreen';
import { makeGroupChat, makeMembership, makeMinimalUser, makeUser } from '../../../store/testing/factories';
import { ChatType } from '../../../types';
import { ChatRow } from './ChatRow';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('tells of yesterday after a night in the background', () => {
  jest.useFakeTimers({ now: new Date('2026-12-31T21:45') });
  const chatListSortKey = new Date('2026-12-31T21:42').toISOString();
  renderOnScreen(<ChatRow id={7} />, {
    user: makeUser({ id: 1 }),
    groupChats: [
      makeGroupChat({ id: 7, membership: makeMembership({ user: 1, groupChat: 7, chatListSortKey }) }),
    ],
  });
  expect(screen.getByText('9:42 PM')).toBeOnTheScreen();

  jest.setSystemTime(new Date('2027-01-01T07:30'));
  act(() => jest.advanceTimersByTime(1000));

  expect(screen.getByText('Yesterday')).toBeOnTheScreen();
});

it('takes no title apart, but the names of a family', () => {
  const written = 'יום הולדת: בפארק, לא בבית';
  const familyName = 'כהן, לוי';
  const memberships = [1, 2].map(user => makeMembership({ user }));
  renderOnScreen(
    <>
      <ChatRow id={7} />
      <ChatRow id={8} />
    </>,
    {
      user: makeUser({ id: 1 }),
      minimalUser: { 2: makeMinimalUser({ id: 2, familyName }) },
      groupChats: [
        makeGroupChat({ id: 7, topic: written }),
        makeGroupChat({ id: 8, type: ChatType.GCDM, memberships }),
      ],
    },
  );

  expect(screen.getByText(written)).toBeOnTheScreen();
  expect(screen.getByText('\u200e\u2068כהן\u2069, \u200e\u2068לוי\u2069')).toBeOnTheScreen();
});
