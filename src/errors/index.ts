export { compareAppVersionTo } from './compareAppVersionTo';
export { connectErrors } from './connectErrors';
export { CorvaneError } from './CorvaneError';
export {
  getErrorRecord,
  getErrorStatus,
  goneRecord,
  heldBack,
  isGone,
  isRefusal,
  tokenOfHeader,
  withErrorRecord,
  withGone,
  withRecordForStatus,
} from './errorDetails';
export { handleError } from './handleError';
export { logError } from './logError';
export { showError } from './showError';
