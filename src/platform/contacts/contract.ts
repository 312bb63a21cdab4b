export type PhoneEntry = { number: string; label: string };

/** A name that the address book lacks is an empty text. */
export type AddressBookContact = {
  id: string;
  givenName: string;
  familyName: string;
  company: string;
  phoneNumbers: PhoneEntry[];
};

export type Contacts = {
  /** Needs the permission "contacts". */
  getAll(): Promise<AddressBookContact[]>;
};
