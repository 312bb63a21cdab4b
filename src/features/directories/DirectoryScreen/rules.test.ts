import dayjs from 'dayjs';

import type { RootState } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { makeStore } from '../../../store/testing/store';
import { isReviewPromptDue } from './reviewPromptRule';
import { getSettlingOffset } from './searchBand';

const ago = (count: number, unit: 'day' | 'minute') => dayjs().subtract(count, unit).toISOString();

type Situation = Partial<RootState['userFlags']> & {
  hasTouchedTab?: boolean;
  isUpdateKnown?: boolean;
  lastReviewPromptTs?: string;
};

it.each<[string, Situation, boolean]>([
  ['after a week', {}, true],
  ['without a touch of the tab', { hasTouchedTab: false }, false],
  ['while switched off', { enableReviewNags: false }, false],
  ['with an update waiting', { isUpdateKnown: true }, false],
  ['after a visit to the store', { hasSeenReviewPrompt: true }, false],
  ['after six days', { onboardedTs: ago(6, 'day') }, false],
  ['before the set-up', { onboardedTs: null }, false],
  ['soon after an answer', { lastReviewPromptTs: ago(30, 'minute') }, false],
  ['once the interval has passed', { lastReviewPromptTs: ago(60, 'minute') }, true],
  [
    'after an answer when there is no interval',
    { lastReviewPromptTs: ago(99, 'day'), reviewNagMinuteInterval: undefined },
    false,
  ],
])('the review prompt %s', (_, situation, isDue) => {
  const { hasTouchedTab = true, isUpdateKnown = false, lastReviewPromptTs, ...flags } = situation;
  const due = { enableReviewNags: true, onboardedTs: ago(8, 'day'), reviewNagMinuteInterval: 60 };
  const { dispatch, getState } = makeStore({ userFlags: { ...due, ...flags } });
  dispatch(AppStateAction.setPermVars({ lastReviewPromptTs }));
  dispatch(AppStateAction.setTempVars({ lastTimeDirectoryWasNavigatedTo: hasTouchedTab ? 1 : undefined }));

  expect(isReviewPromptDue(getState(), isUpdateKnown)).toBe(isDue);
});

it.each([
  [0, 40, 72],
  [200, 40, 0],
  [0, 100, undefined],
  [0, -60, undefined],
])('a drag from %d to %d settles at %s', (from, to, offset) => {
  expect(getSettlingOffset(from, to)).toBe(offset);
});
