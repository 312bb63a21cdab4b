import { Toast, type AlertOptions } from '../../utils';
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
    Toast.show({ type, visibilityTime: duration || 5000, autoHide: true, news, onPress, props });
  };
