import dayjs from 'dayjs';

import type { RootState } from '../../../store';
import { select } from '../../../store/selectors';

export const isReviewPromptDue = (state: RootState, isUpdateKnown: boolean): boolean => {
  const onboardedTs = select.userFlags.onboardedTs(state);
  const lastPromptTs = select.appState.lastReviewPromptTs(state);
  // Without an interval, one answer ends the asking.
  const minuteInterval = select.userFlags.reviewNagMinuteInterval(state) ?? Infinity;

  return (
    !!select.appState.lastTimeDirectoryWasNavigatedTo(state) &&
    select.userFlags.reviewNagsEnabled(state) &&
    !isUpdateKnown &&
    !select.userFlags.hasSeenReviewPrompt(state) &&
    !!onboardedTs &&
    dayjs().diff(onboardedTs, 'week') >= 1 &&
    (!lastPromptTs || dayjs().diff(lastPromptTs, 'minute') >= minuteInterval)
  );
};
