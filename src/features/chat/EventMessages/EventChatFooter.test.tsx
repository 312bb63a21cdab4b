import { act, screen } from '@testing-library/react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { EPostType, EReactionType } from '../../../constants';
import { chatScreen, keyOfChat, readingBack } from '../../../routing';
import { BackendService } from '../../../services';
import { ChatTexts, ReactionAction } from '../../../store/actions';
import { availabilitySlice } from '../../../store/slices';
import { makeAvailability, makeCareAsk, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { ChatType, type Availability } from '../../../types';
import { Toast } from '../../../utils';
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
  const { store } = renderOnScreen(<EventChatFooter availabilityId={event.id} />, {
    user: makeUser({ id: 1 }),
    availabilities: [event],
  });

  return { event, store };
};

const sendYes = async () => {
  press('Yes');
  press('Send');
  await act(() => jest.advanceTimersByTimeAsync(5000));
};

afterEach(() => jest.restoreAllMocks());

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
  const { id } = showAt('12:00').event;
  const comeDown = jest.fn();
  readingBack.begin(keyOfChat(chatScreen[ChatType.EVENT](id)), comeDown);

  press('RSVP');
  await sendYes();
  expect(comeDown).toHaveBeenCalledTimes(1);
});

type News =
  | 'before the question'
  | 'behind the question'
  | 'with the answer'
  | 'in place of the answer'
  | 'with the answer of the other parent';

const sunday = { slotDate: '2031-03-09' };
const told = ['This event was moved meanwhile. Your answer counts for Sun Mar 9, 10:00 - 4:00 PM.'];

it.each<[alerts: string[], change: Partial<Availability>, news: News]>([
  [told, sunday, 'with the answer'],
  [told, sunday, 'in place of the answer'],
  [told, sunday, 'behind the question'],
  [[], sunday, 'before the question'],
  [[], sunday, 'with the answer of the other parent'],
  [[], { location: 'Park', timeToBeConfirmed: true }, 'with the answer'],
])('tells whoever says yes %j when the news of %j come %s', async (alerts, change, news) => {
  const { event, store } = showAt('09:00');
  const moved = { ...event, ...change, _nsVersion: event._nsVersion + 1 };
  const isLost = news === 'in place of the answer' || news === 'with the answer of the other parent';
  const yes = {
    id: 1,
    type: EReactionType.FINGERS_CROSSED,
    fromUser: 1,
    fromFamilyMember: news === 'with the answer of the other parent' ? 12 : undefined,
    ts: '2031-03-07T14:00:00.000Z',
  };
  const answered = { ...moved, reactions: [yes], _nsVersion: moved._nsVersion + 1 };
  const receive = (data: Availability) =>
    act(async () => void store.dispatch(availabilitySlice.actions.updateAvailability(data)));
  const request = jest.spyOn(BackendService, 'sendFingersCrossed').mockResolvedValue({ data: answered });
  jest.spyOn(console, 'warn').mockReturnValue();
  const toast = jest.spyOn(Toast, 'show').mockReturnValue();

  if (news === 'before the question') await receive(moved);
  press('RSVP');
  if (news === 'behind the question') await receive(moved);
  if (isLost) request.mockRejectedValue(new Error());
  await sendYes();
  if (isLost) await receive(answered);

  const shown = toast.mock.calls.flatMap(([{ type, props }]) => (type === 'info' ? props.message : []));
  expect(shown).toEqual(alerts);
});

it.each([
  ['agreed', 5, 'Is she ill?\nDoes she nap?\nSee you'],
  ['open again', null, 'See you'],
])('takes over what was begun in the chat of its care while that is %s', (_, a10y, text) => {
  jest.useFakeTimers();
  const ask = makeCareAsk({ a10y });
  const event = makeAvailability({ id: 5 });
  const chatKey = keyOfChat(chatScreen[ChatType.CARE_ASK](ask.id));
  const unsent = {
    id: 1,
    groupChatId: 7,
    type: EPostType.MESSAGE,
    createdTs: '2031-03-07T14:00:00.000Z',
    chatKey,
    text: 'Is she ill?',
    place: 'alert' as const,
  };
  const { dispatch } = makeStore();
  dispatch(ChatTexts.type(chatKey, 'Does she nap?'));
  dispatch(ChatTexts.type(keyOfChat(chatScreen[ChatType.EVENT](event.id)), 'See you'));

  renderOnScreen(<EventChatFooter availabilityId={event.id} />, {
    user: makeUser({ id: 1 }),
    availabilities: [event],
    careAsks: [ask],
    pendingMessages: { groupChatPendingMessage: [unsent] },
  });
  expect(screen.getByLabelText('Message')).toHaveDisplayValue(text);
});
