export { BasicToast } from './BasicToast';
export { ErrorToast, FriendingToast, InfoToast } from './renderers';
export { Toast } from './Toast';
