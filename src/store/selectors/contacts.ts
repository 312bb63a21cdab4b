import { PhoneUtil } from '../../utils';
import type { RootState } from '../types';
import { appState } from './appState';
import { createSelector } from './createSelector';
import { selfUser } from './selfUser';

export const contacts = {
  /** Where a number without a calling code may belong, the likeliest first. */
  countryCodes: createSelector(
    [appState.homeCountry, state => selfUser.signedInMember(state)?.approvedPhone],
    (homeCountry, ownNumber) => {
      const { countryCode = homeCountry } = PhoneUtil.parseWithoutCountryCode(ownNumber);

      return [...new Set([homeCountry, countryCode])];
    },
  ),
  plainContacts: (state: RootState) => state.contacts.contacts,
  /** By one of its numbers, in E.164 form. */
  plainContact: (state: RootState, phoneNumber: string) =>
    state.contacts.contacts.find(({ phoneNumbers }) =>
      phoneNumbers.some(({ formattedPhoneNumber }) => formattedPhoneNumber === phoneNumber),
    ),
  /** The households that already have an account, by E.164 number. */
  registeredContactsMap: (state: RootState) => state.contacts.registeredContacts,
};
