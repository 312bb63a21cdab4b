import { Contact, ContactField } from 'expo-contacts';

import type { Contacts } from './contract';

const fields = [
  ContactField.GIVEN_NAME,
  ContactField.FAMILY_NAME,
  ContactField.COMPANY,
  ContactField.PHONES,
] as const;

export const contacts: Contacts = {
  getAll: async () =>
    (await Contact.getAllDetails(fields)).map(({ id, givenName, familyName, company, phones }) => ({
      id,
      givenName: givenName ?? '',
      familyName: familyName ?? '',
      company: company ?? '',
      phoneNumbers: phones.flatMap(({ number, label }) => (number ? [{ number, label: label ?? '' }] : [])),
    })),
};
