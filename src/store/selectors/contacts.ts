import type { RootState } from '../types';

export const contacts = {
  plainContacts: (state: RootState) => state.contacts.contacts,
  /** By one of its numbers, in E.164 form. */
  plainContact: (state: RootState, phoneNumber: string) =>
    state.contacts.contacts.find(({ phoneNumbers }) =>
      phoneNumbers.some(({ formattedPhoneNumber }) => formattedPhoneNumber === phoneNumber),
    ),
  /** The households that already have an account, by E.164 number. */
  registeredContactsMap: (state: RootState) => state.contacts.registeredContacts,
};
