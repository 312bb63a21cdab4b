import dayjs from 'dayjs';

export type ReviewFacts = {
  /** In this run of the app. */
  hasTouchedTab: boolean;
  isEnabled: boolean;
  isUpdateKnown: boolean;
  hasSeenReviewPrompt?: boolean;
  onboardedTs?: string | null;
  lastPromptTs?: string;
  /** Without it, one answer ends the asking. */
  minuteInterval?: number;
};

export const isReviewPromptDue = (facts: ReviewFacts): boolean => {
  const { onboardedTs, lastPromptTs, minuteInterval = Infinity } = facts;

  return (
    facts.hasTouchedTab &&
    facts.isEnabled &&
    !facts.isUpdateKnown &&
    !facts.hasSeenReviewPrompt &&
    !!onboardedTs &&
    dayjs().diff(onboardedTs, 'week') >= 1 &&
    (!lastPromptTs || dayjs().diff(lastPromptTs, 'minute') >= minuteInterval)
  );
};
