import { Platform } from 'react-native';

import { contacts } from '../../platform/contacts';
import { BackendService, type NewUserForDirectory } from '../../services';
import type { Contact, User } from '../../types';
import { ObjectUtil } from '../../utils';
import { getValidPhoneNumbers, mapInFrames } from '../model';
import { select } from '../selectors';
import { contactSlice } from '../slices';
import type { AppThunk } from '../types';
import { FriendAction } from './FriendAction';
import { reportQuietly } from './reportQuietly';

/** On Android the company or the number may stand in the place of a missing name. */
const hasName = ({ givenName, familyName, company, phoneNumbers }: Contact) =>
  (!!givenName || !!familyName) &&
  (Platform.OS !== 'android' ||
    (givenName !== company && phoneNumbers.every(({ number }) => number !== givenName)));

export const ContactAction = {
  /** Resolves with every contact that has a usable number; those without a name are not stored. */
  fetchAllContactsFromAddressBook: (): AppThunk<Promise<Contact[]>> => async (dispatch, getState) => {
    const ownNumber = select.selfUser.signedInMember(getState())?.approvedPhone;
    const countryCodes = select.contacts.countryCodes(getState());

    const book = await mapInFrames(await contacts.getAll(), (contact): Contact => ({
      ...contact,
      phoneNumbers: getValidPhoneNumbers(contact.phoneNumbers, [], ownNumber, countryCodes),
      fullName: `${contact.givenName} ${contact.familyName}`,
    }));
    const found = book.filter(({ phoneNumbers }) => phoneNumbers.length > 0);
    dispatch(
      contactSlice.actions.updateContacts({
        contacts: found.filter(hasName).sort(ObjectUtil.compare('fullName')),
      }),
    );

    return found;
  },

  fetchRegisteredContacts:
    (phones: string[]): AppThunk<Promise<void>> =>
    async dispatch => {
      const { registered } = await BackendService.getRegisteredContacts(phones);
      const registeredContacts = Object.fromEntries(
        phones.flatMap((phone, index) => {
          const user = registered[index];
          return user ? [[phone, user]] : [];
        }),
      );
      dispatch(contactSlice.actions.setRegisteredContacts({ registeredContacts }));
    },

  fetchRegisteredContact:
    (phone: string): AppThunk<Promise<User | undefined>> =>
    async (dispatch, getState) => {
      const { registered } = await BackendService.getRegisteredContacts([phone]);
      const user = registered[0] ?? undefined;
      if (user) {
        const known = select.contacts.registeredContactsMap(getState());
        dispatch(
          contactSlice.actions.setRegisteredContacts({ registeredContacts: { ...known, [phone]: user } }),
        );
      }

      return user;
    },

  addNewUserToDirectory:
    (person: NewUserForDirectory, key?: string): AppThunk<Promise<User>> =>
    async dispatch => {
      const user = await BackendService.addNewUserToDirectory(person, key);
      // The next refresh would bring the family as well.
      dispatch(FriendAction.fetchFriend(user.id)).catch(reportQuietly(dispatch));

      return user;
    },
};
