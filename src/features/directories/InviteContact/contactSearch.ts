import type { Contact, User } from '../../../types';
import { PhoneUtil, TextUtil } from '../../../utils';

/** The beginning of a number in E.164, whatever its spelling; none for a text with letters, such as "4 Kids". */
export const readNumber = (search: string, countryCode: string) =>
  /\p{L}/u.test(search) ? undefined : PhoneUtil.beginningOfE164(search, countryCode);

const nameOf = ({ givenName, familyName }: Contact) => [givenName, familyName].filter(Boolean).join(' ');

const onlyWords = (text: string) => TextUtil.toSearchable(text).replace(/[^\p{L}\p{N} ]/gu, '');

type Accounts = Readonly<Record<string, User | undefined>>;

/** A contact whose family has an account stands under that family's name, and keeps its own below. */
export const filterContacts = (
  contacts: readonly Contact[],
  search: string,
  typedNumber: string | undefined,
  accounts: Accounts,
): readonly Contact[] => {
  if (typedNumber) {
    return contacts.filter(({ phoneNumbers }) =>
      phoneNumbers.some(({ formattedPhoneNumber }) => formattedPhoneNumber.startsWith(typedNumber)),
    );
  }
  const wanted = onlyWords(search);

  return contacts.filter(contact => {
    const { account } = describeContact(contact, undefined, accounts);

    return TextUtil.holdsWords(onlyWords(`${nameOf(contact)} ${account?.familyName ?? ''}`), wanted);
  });
};

/** What the row of a contact shows. */
export const describeContact = (contact: Contact, typedNumber: string | undefined, accounts: Accounts) => {
  const numbers = contact.phoneNumbers.map(({ formattedPhoneNumber }) => formattedPhoneNumber);
  const typed = numbers.filter(each => typedNumber && each.startsWith(typedNumber));
  // One contact may have the numbers of two households, such as those of separated parents.
  const registered = [...typed, ...numbers].find(each => accounts[each]);
  const number = typed.find(each => each === registered) ?? typed[0] ?? registered ?? numbers[0] ?? '';
  const isNamedByNumber = contact.givenName?.replace(/[\s-]/g, '') === number;

  return {
    account: registered ? accounts[registered] : undefined,
    number,
    name: (!isNamedByNumber && nameOf(contact)) || undefined,
  };
};

/** As it is read aloud; none until there are digits after the calling code. */
export const formatTypedNumber = (typedNumber: string) => {
  const [callingCode, ...groups] = PhoneUtil.formatIncomplete(typedNumber).split(' ');

  return groups.length > 0 ? `${callingCode} ${groups.join('-')}` : undefined;
};
