import { isAxiosError } from 'axios';

import { settings } from '../../../config/settings';
import { getErrorStatus, handleError } from '../../../errors';
import { Toast } from '../../../utils';

const conflictMessage = (numbersSent: number) =>
  `Did your partner beat you to the punch? ${numbersSent > 1 ? 'One or more of these numbers' : 'This number'}` +
  ' is already associated with a family account.\n\n' +
  `Please email us at ${settings.supportEmail} so we can resolve the issue.`;

let isConflictOpen = false;

/** The message would outlast the set-up. */
export const hideConflict = () => {
  isConflictOpen = false;
  Toast.dropSeen();
};

/** A refusal is taken for a number that another family holds; any other failure is told as usual. */
export const handlePhoneFailure = (error: unknown, numbersSent: number) => {
  const status = getErrorStatus(error) ?? 0;
  if (status < 400 || status >= 500) return handleError(error);

  // The backend's own words would win over ours.
  const answer = isAxiosError<{ userError?: string } | null>(error) ? error.response?.data : undefined;
  if (answer?.userError) answer.userError = '';

  isConflictOpen = true;

  return handleError(
    error,
    conflictMessage(numbersSent),
    {},
    true,
    null,
    false,
    undefined,
    () => isConflictOpen,
  );
};
