export { compareAppVersionTo } from './compareAppVersionTo';
export { connectErrors } from './connectErrors';
export { CorvaneError } from './CorvaneError';
export {
  CHAT_IS_GONE,
  getErrorRecord,
  getErrorStatus,
  isNetworkTimeoutError,
  isQuickNetworkError,
  isRefusal,
  tokenOfHeader,
  withErrorRecord,
  withGoneChat,
  withRecordForStatus,
} from './errorDetails';
export { getErrorMessage } from './getErrorMessage';
export { handleError } from './handleError';
export { logError } from './logError';
export { maskSecrets } from './maskSecrets';
export { showError, UNTIL_DISMISSED } from './showError';
