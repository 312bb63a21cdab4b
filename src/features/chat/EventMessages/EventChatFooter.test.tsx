import { act, screen } from '@testing-library/react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { chatScreen, keyOfChat, readingBack } from '../../../routing';
import { ReactionAction } from '../../../store/actions';
import { makeAvailability, makeUser } from '../../../store/testing/factories';
import { ChatType } from '../../../types';
import { EventChatFooter } from './EventChatFooter';

const mockParams = {};

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('../../../routing/useRouteParams', () => ({ useRouteParams: () => mockParams }));
jest.mock(
  'react-native-actions-sheet',
  () => jest.requireActual('../../../components/testing/instantSheets').instantSheets,
);

const showAt = (time: string) => {
  jest.useFakeTimers({ now: new Date(`2031-03-07T${time}`) });
  const event = makeAvailability({
    user: 2,
    slotDate: '2031-03-07',
    slotStartTime: '10:00:00',
    slotEndTime: '16:00:00',
  });
  renderOnScreen(<EventChatFooter availabilityId={event.id} />, {
    user: makeUser({ id: 1 }),
    availabilities: [event],
  });

  return event;
};

it('takes an answer until the get-together ends, however long it lasts', () => {
  showAt('15:59');
  press('RSVP');
  expect(screen.getByText('Can you join?')).toBeOnTheScreen();

  act(() => void jest.advanceTimersByTime(61_000));

  expect(screen.queryByText('Can you join?')).toBeNull();
  expect(screen.queryByRole('button', { name: 'RSVP' })).toBeNull();
});

it('brings whoever answers while she reads back down to her answer', async () => {
  jest.spyOn(ReactionAction, 'sendFingersCrossed').mockReturnValue(async () => {});
  const { id } = showAt('12:00');
  const comeDown = jest.fn();
  readingBack.begin(keyOfChat(chatScreen[ChatType.EVENT](id)), comeDown);

  press('RSVP');
  press('Yes');
  press('Send');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(comeDown).toHaveBeenCalledTimes(1);
});
