import { EDirectoryType } from '../../../constants';
import type { Theme } from '../../../theme';
import type { Directory } from '../../../types';
import { TextUtil } from '../../../utils';

export type CalendarStep = {
  incompleteText: string;
  inProgressText: string;
  completedText: string;
  inProgress: boolean;
  completed: boolean;
  skippable: boolean;
  actionButtonLabel: string;
  handleActionButtonPressed: () => unknown;
  skipButtonLabel?: string;
  handleSkipButtonPressed?: () => unknown;
  handleRowPressed?: () => unknown;
  overrideInProgressTextColor?: keyof typeof Theme.palette.color;
  rowIcon?: 'chat' | 'check' | 'bar';
};

export type StepActions = Record<'openReviewChat' | 'openBookingPage' | 'skip' | 'finish', () => unknown>;

const calendarStep = (community: Directory, root: Directory, actions: StepActions): CalendarStep => {
  const word = community.directoryType === EDirectoryType.TEAM ? 'club' : 'school';
  const manual = community.firstManualNewsletter;
  const link = root.directoryImportedGoogleCalendarPublicUrl || root.directoryImportedIcalUrl;
  const isImported = !!((link && !root.isManuallyImportingCsvs) || root.directoryImportedCsvFyis);
  const isImporting = !!root.isManuallyImportingCsvs && !isImported;
  const isSkipped = !!root.directoryImportSkipped;
  const inProgress = isImporting || (!!manual && !manual.isFullyReviewed);
  const completed = isImported || isSkipped || !!manual?.isFullyReviewed;

  const step: CalendarStep = {
    incompleteText: `Waiting on ${word} calendar...`,
    inProgressText: `Importing ${word} calendar...`,
    completedText: isSkipped ? 'Calendar setup skipped' : `${TextUtil.upperFirst(word)} calendar imported`,
    inProgress,
    completed,
    skippable: !inProgress && !completed,
    actionButtonLabel: 'Share calendar...',
    handleActionButtonPressed: actions.openReviewChat,
    skipButtonLabel: 'Skip for now',
    handleSkipButtonPressed: actions.skip,
    ...(completed && { rowIcon: isSkipped ? 'bar' : 'check' }),
  };
  const waitingForOthers: CalendarStep = {
    ...step,
    actionButtonLabel: 'Meanwhile, schedule 1:1...',
    handleActionButtonPressed: actions.openBookingPage,
    handleRowPressed: actions.openReviewChat,
    overrideInProgressTextColor: 'burntOrange',
    rowIcon: step.rowIcon ?? 'chat',
  };

  if (manual && !manual.isProcessed) return { ...waitingForOthers, inProgressText: 'Extracting dates...' };
  if (manual && !manual.isFullyReviewed) {
    return {
      ...step,
      inProgressText: 'Waiting on your review...',
      actionButtonLabel: 'Review extracted dates...',
    };
  }

  return isImporting ? waitingForOthers : step;
};

const firstEmailStep = (community: Directory, actions: StepActions): CalendarStep => {
  const { firstNewsletterEmail: email, firstManualNewsletter: manual } = community;
  // Whoever sent the calendar in by hand has practised reviewing on that.
  const completed = !!(manual ? email?.isProcessed : email?.isFullyReviewed);
  const labelWithEmail = email?.isProcessed ? 'Review extracted dates...' : 'Open chat with Quillet';

  return {
    incompleteText: 'Waiting on first email...',
    inProgressText:
      email?.isProcessed && !manual ? 'Waiting on your review...' : 'Pulling dates from email...',
    completedText: 'First email processed',
    inProgress: !!email && !completed,
    completed,
    skippable: false,
    actionButtonLabel: email ? labelWithEmail : 'See instructions from Quillet',
    handleActionButtonPressed: actions.openReviewChat,
    overrideInProgressTextColor: email && !email.isProcessed ? 'burntOrange' : undefined,
    rowIcon: email?.isFullyReviewed ? 'check' : undefined,
  };
};

const autoForwardingStep = (community: Directory, actions: StepActions): CalendarStep => {
  const completed = !!community.hasSomeoneSetupAutoForwarding;
  const waitingText = 'Waiting on email auto-forwarding...';

  return {
    incompleteText: waitingText,
    inProgressText: waitingText,
    completedText: 'Auto-forwarding setup',
    inProgress: false,
    completed,
    skippable: false,
    actionButtonLabel: completed ? 'Got it!' : 'See instructions from Quillet...',
    handleActionButtonPressed: completed ? actions.finish : actions.openReviewChat,
    rowIcon: completed ? 'check' : undefined,
  };
};

/** The steps up to the first that is not completed, which is the current one; else all, and the last. */
export const getChecklist = (community: Directory, root: Directory, actions: StepActions) => {
  const last = autoForwardingStep(community, actions);
  const steps = [calendarStep(community, root, actions), firstEmailStep(community, actions), last];
  const current = steps.find(({ completed }) => !completed) ?? last;

  return { rows: steps.slice(0, steps.indexOf(current) + 1), current, total: steps.length };
};

export const getStepLook = (step: CalendarStep) => {
  if (step.completed) return { text: step.completedText, color: 'burntOrange' } as const;

  return step.inProgress
    ? ({ text: step.inProgressText, color: step.overrideInProgressTextColor ?? 'lightRed' } as const)
    : ({ text: step.incompleteText, color: 'lightRed' } as const);
};
