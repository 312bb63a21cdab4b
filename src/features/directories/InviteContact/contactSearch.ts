import type { Contact, User } from '../../../types';
import { PhoneUtil, TextUtil } from '../../../utils';

/** The beginning of a number in E.164, whatever its spelling; none for a text with letters, such as "4 Kids". */
export const readNumber = (search: string, countryCode: string) =>
  /\p{L}/u.test(search) ? undefined : PhoneUtil.beginningOfE164(search, countryCode);

const nameOf = ({ givenName, familyName }: Contact) => [givenName, familyName].filter(Boolean).join(' ');

const onlyWords = (text: string) => TextUtil.toSearchable(text).replace(/[^\p{L}\p{N} ]/gu, '');

export const filterContacts = (
  contacts: readonly Contact[],
  search: string,
  typedNumber: string | undefined,
): readonly Contact[] => {
  if (typedNumber) {
    return contacts.filter(({ phoneNumbers }) =>
      phoneNumbers.some(({ formattedPhoneNumber }) => formattedPhoneNumber.startsWith(typedNumber)),
    );
  }
  const wanted = onlyWords(search);

  return contacts.filter(contact => TextUtil.holdsWords(onlyWords(nameOf(contact)), wanted));
};

/** What the row of a contact shows. */
export const describeContact = (
  contact: Contact,
  typedNumber: string | undefined,
  accounts: Readonly<Record<string, User | undefined>>,
) => {
  const numbers = contact.phoneNumbers.map(({ formattedPhoneNumber }) => formattedPhoneNumber);
  const registered = numbers.find(each => accounts[each]);
  const number =
    numbers.find(each => typedNumber && each.startsWith(typedNumber)) ?? registered ?? numbers[0] ?? '';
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
