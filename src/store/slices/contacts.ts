import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Contact, User } from '../../types';

type ContactsState = {
  contacts: Contact[];
  /** The households that already have an account, by E.164 number. */
  registeredContacts: Record<string, User | undefined>;
};

const initialState: ContactsState = { contacts: [], registeredContacts: {} };

export const contactSlice = createSlice({
  name: 'contacts',
  initialState,
  reducers: {
    updateContacts: (state, { payload }: PayloadAction<Pick<ContactsState, 'contacts'>>) => {
      state.contacts = payload.contacts;
    },
    setRegisteredContacts: (state, { payload }: PayloadAction<Pick<ContactsState, 'registeredContacts'>>) => {
      state.registeredContacts = payload.registeredContacts;
    },
  },
});
