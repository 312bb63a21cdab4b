import type { AddressBookContact } from './contract';

/** The browser's address book: families of the sample community, and two people who have no account. */
export const sampleAddressBook: AddressBookContact[] = (
  [
    ['Abena', 'Osei', '(200) 300-0002'],
    ['Linh', 'Nguyen-Walsh', '(200) 300-0004'],
    ['Mila', 'Dimitrova', '(200) 300-0010'],
    ['Inés', 'Duarte', '(200) 300-0021'],
    ['+1 200-300-0022', '', '+1 200-300-0022'],
  ] as const
).map(([givenName, familyName, number], index) => ({
  id: String(index + 1),
  givenName,
  familyName,
  company: '',
  phoneNumbers: [{ number, label: 'mobile' }],
}));
