import { Toast, toastMs, type AlertOptions } from '../../utils';
import type { AppThunk } from '../types';

/** Queues a toast; does not wait for it. */
export const showAlert =
  ({ type, duration, onPress, news, ...props }: AlertOptions): AppThunk =>
  dispatch => {
    const { title, message, icon, profilePhoto } = props;
    dispatch({
      type: 'SHOW_ALERT',
      payload: { title, message, type, duration, icon, profilePhoto, onPress },
    });
    Toast.show({ type, visibilityTime: duration || toastMs.standard, autoHide: true, news, onPress, props });
  };

/** Answers what the parent has just done. */
export const showInfo = (message: AlertOptions['message'], title?: string): AppThunk =>
  showAlert({ type: 'info', duration: toastMs.short, title, message });
