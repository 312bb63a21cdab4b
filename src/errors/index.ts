export { compareAppVersionTo } from './compareAppVersionTo';
export { connectErrors } from './connectErrors';
export { CorvaneError } from './CorvaneError';
export {
  getErrorRecord,
  getErrorStatus,
  goneRecord,
  isGone,
  isNetworkTimeoutError,
  isQuickNetworkError,
  isRefusal,
  tokenOfHeader,
  withErrorRecord,
  withGone,
  withRecordForStatus,
} from './errorDetails';
export { getErrorMessage } from './getErrorMessage';
export { handleError } from './handleError';
export { logError } from './logError';
export { maskSecrets } from './maskSecrets';
export { showError } from './showError';
