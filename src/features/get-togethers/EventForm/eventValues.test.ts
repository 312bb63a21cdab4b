import dayjs from 'dayjs';

import { getDefaultStart, getTimeError } from './eventValues';

const [tooSoon, outOfOrder] = ['Event start must be 30 min out', 'End time must be later than start time'];

beforeAll(() => jest.useFakeTimers({ now: new Date(2030, 4, 4, 10, 0, 30) }));
afterAll(() => jest.useRealTimers());

it.each([
  ['2030-05-04', '10:30', '', true, tooSoon],
  ['2030-05-04', '10:35', '', true, undefined],
  ['2030-05-04', '08:00', '', false, undefined],
  ['2030-05-05', '08:00', '08:00', true, outOfOrder],
  ['', '08:00', '07:00', true, undefined],
])('at 10:00:30, %j from %j to %j', (slotDate, slotStartTime, slotEndTime, requireFuture, error) => {
  expect(getTimeError({ slotDate, slotStartTime, slotEndTime }, requireFuture)).toBe(error);
});

it('suggests a start an hour after the last half hour', () => {
  const suggestedAt = (time: string) => getDefaultStart(dayjs(`2030-05-04 ${time}`)).format('HH:mm');

  expect(['10:47', '10:12'].map(suggestedAt)).toEqual(['11:30', '11:00']);
});
