import type { Contact, User } from '../../../types';
import { PhoneUtil } from '../../../utils';

export const readsAsNumber = (text: string) => /^\s*\+?\d+\s*$/.test(text);

/** Digits typed into the empty field are read in the country of the own number. */
export const withCallingCode = (text: string, ownNumber: string | null | undefined) => {
  if (!readsAsNumber(text) || text.includes('+')) return text;
  const [callingCode] = PhoneUtil.formatIncomplete(ownNumber ?? '').split(' ');

  return `${callingCode}${text.trim()}`;
};

const nameOf = ({ givenName, familyName }: Contact) => [givenName, familyName].filter(Boolean).join(' ');

export const filterContacts = (contacts: readonly Contact[], search: string): readonly Contact[] => {
  const typed = search.toLowerCase();
  const reduced = typed.replace(/[^a-z0-9 ]/g, '');
  const digits = reduced.replace(/ /g, '');

  if (readsAsNumber(digits)) {
    return contacts.filter(({ phoneNumbers }) =>
      phoneNumbers.some(({ formattedPhoneNumber }) => formattedPhoneNumber.startsWith(`+${digits}`)),
    );
  }

  // Of a name in another script nothing is left once reduced, and that would find everybody.
  const wanted = !digits && /[^ -~]/.test(typed) ? [typed] : [typed, reduced];

  return contacts.filter(contact => wanted.some(text => nameOf(contact).toLowerCase().includes(text)));
};

/** What the row of a contact shows. */
export const describeContact = (
  contact: Contact,
  search: string,
  accounts: Readonly<Record<string, User | undefined>>,
) => {
  const numbers = contact.phoneNumbers.map(({ formattedPhoneNumber }) => formattedPhoneNumber);
  const registered = numbers.find(each => accounts[each]);
  const number = numbers.find(each => search && each.includes(search)) ?? registered ?? numbers[0] ?? '';
  const isNamedByNumber = contact.givenName?.replace(/[\s-]/g, '') === number;

  return {
    account: registered ? accounts[registered] : undefined,
    number,
    name: (!isNamedByNumber && nameOf(contact)) || undefined,
  };
};

/** None until the text has a calling code and some digits after it. */
export const parseTypedNumber = (text: string) => {
  if (!readsAsNumber(text)) return undefined;
  const [callingCode = '', ...groups] = PhoneUtil.formatIncomplete(text).split(' ');
  if (!callingCode.startsWith('+') || groups.length === 0) return undefined;

  return { shown: `${callingCode} ${groups.join('-')}`, number: [callingCode, ...groups].join('') };
};
