import type { CrashFilter, CrashReport } from '../platform/crashReporter';
import { withoutPersonalData } from './withoutPersonalData';

type Details = NonNullable<CrashReport['extra']>;
type Exception = NonNullable<NonNullable<CrashReport['exception']>['values']>[number];

/** Phones quote what they can't open: the number to call, a mail with all its words, or a file by its name. */
const quotation = /(\b(?:tel:|sms:|mailto:|\w+:\/\/)|\B\/|[“„«]).*/is;

/** Whatever is thrown may have a message that is no text. */
const withoutQuotation = (message: string | undefined) =>
  message && String(message).replace(quotation, '$1***');

/** `JSON.parse` may quote the text that it reads. */
const messageOf = ({ type, value }: Exception) =>
  type === 'SyntaxError' ? undefined : withoutQuotation(value);

/** Any other address may hold what somebody wrote, be it the name of a file. */
const ownPath = /^[^?#]*?(\/?corvane(?:_auth)?\/[\w/-]+)/;

const pathOf = (address: unknown) => ownPath.exec(String(address))?.[1];

const requestOf = ({ method, url, status_code }: Details) => ({ method, url: pathOf(url), status_code });

const codeOf = (errorData: unknown) =>
  errorData instanceof Object && 'code' in errorData ? { code: errorData.code } : undefined;

const detailsOf = ({ componentStack, errorData, ...details }: Details) => ({
  ...withoutPersonalData(details),
  componentStack,
  errorData: codeOf(errorData),
});

/**
 * What developers get to read of a failure: where it happened, and words of the app's own. What families
 * write, or are called, stays on the phone.
 */
export const crashReportFilter: CrashFilter = report => ({
  ...report,
  // That of a thrown text is the text.
  message: withoutQuotation(report.message),
  exception: report.exception && {
    ...report.exception,
    values: report.exception.values?.map(error => ({ ...error, value: messageOf(error) })),
  },
  tags: report.tags && { ...report.tags, url: pathOf(report.tags.url) },
  extra: report.extra && detailsOf(report.extra),
  breadcrumbs: report.breadcrumbs
    ?.filter(({ category }) => category !== 'console')
    .map(note => (note.data?.url ? { ...note, data: requestOf(note.data) } : note)),
});
