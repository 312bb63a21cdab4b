import { firebaseSlice } from '../slices';

export const FirebaseAction = {
  updateFcmToken: (fcmToken: string) => firebaseSlice.actions.updateFcmToken({ fcmToken }),

  setIsTokenLeft: firebaseSlice.actions.setIsTokenLeft,
};
