import { createAction } from '@reduxjs/toolkit';

/** Every slice that holds data of the signed-in household starts anew on it. */
export const resetUserData = createAction('RESET_USER_DATA');
