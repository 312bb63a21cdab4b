import { firebaseSlice } from '../slices';
import type { AppThunk } from '../types';

export const FirebaseAction = {
  updateFcmToken:
    (fcmToken: string): AppThunk =>
    dispatch => {
      dispatch(firebaseSlice.actions.updateFcmToken({ fcmToken }));
    },
};
