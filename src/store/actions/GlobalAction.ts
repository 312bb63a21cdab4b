import { resetUserData } from '../slices';

export const GlobalActionType = { RESET_USER_DATA: resetUserData.type } as const;

export const GlobalAction = {
  /** Takes everything about the signed-in household out of the store. */
  resetUserData,
};
