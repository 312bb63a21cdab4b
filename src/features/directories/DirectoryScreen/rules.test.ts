import dayjs from 'dayjs';

import { isReviewPromptDue, type ReviewFacts } from './reviewPromptRule';
import { getSettlingOffset } from './searchBand';

const ago = (count: number, unit: 'day' | 'minute') => dayjs().subtract(count, unit).toISOString();

it.each<[string, Partial<ReviewFacts>, boolean]>([
  ['after a week', {}, true],
  ['without a touch of the tab', { hasTouchedTab: false }, false],
  ['while switched off', { isEnabled: false }, false],
  ['with an update waiting', { isUpdateKnown: true }, false],
  ['after a visit to the store', { hasSeenReviewPrompt: true }, false],
  ['after six days', { onboardedTs: ago(6, 'day') }, false],
  ['before the set-up', { onboardedTs: null }, false],
  ['soon after an answer', { lastPromptTs: ago(30, 'minute') }, false],
  ['once the interval has passed', { lastPromptTs: ago(60, 'minute') }, true],
  [
    'after an answer when there is no interval',
    { lastPromptTs: ago(99, 'day'), minuteInterval: undefined },
    false,
  ],
])('the review prompt %s', (_, facts, isDue) => {
  const due = {
    hasTouchedTab: true,
    isEnabled: true,
    isUpdateKnown: false,
    onboardedTs: ago(8, 'day'),
    minuteInterval: 60,
  };

  expect(isReviewPromptDue({ ...due, ...facts })).toBe(isDue);
});

it.each([
  [0, 40, 72],
  [200, 40, 0],
  [0, 100, undefined],
  [0, -60, undefined],
])('a drag from %d to %d settles at %s', (from, to, offset) => {
  expect(getSettlingOffset(from, to)).toBe(offset);
});
