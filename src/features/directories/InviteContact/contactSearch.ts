import { readPhoneNumber } from '../../../store/model';
import type { Contact, User } from '../../../types';
import { PhoneUtil, TextUtil } from '../../../utils';

/**
 * What a search can be the beginning of in E.164, whatever its spelling, and first of all the number that it means;
 * nothing for a text with letters, such as "4 Kids".
 */
export const readNumbers = (search: string, countryCodes: readonly string[]): readonly string[] => {
  if (/\p{L}/u.test(search)) return [];
  const [homeCountry] = countryCodes;

  return [
    // Without its last digit, a number of the home country may be that of a stranger in the other one.
    PhoneUtil.isTooShort(search, homeCountry) ? undefined : readPhoneNumber(search, countryCodes),
    ...countryCodes.map(countryCode => PhoneUtil.beginningOfE164(search, countryCode)),
  ].filter(number => number !== undefined);
};

const matching = (numbers: readonly string[], typedNumbers: readonly string[]) =>
  typedNumbers.flatMap(typed => numbers.filter(number => number.startsWith(typed)));

const numbersOf = ({ phoneNumbers }: Contact) =>
  phoneNumbers.map(({ formattedPhoneNumber }) => formattedPhoneNumber);

const nameOf = ({ givenName, familyName }: Contact) => [givenName, familyName].filter(Boolean).join(' ');

const onlyWords = (text: string) => TextUtil.toSearchable(text).replace(/[^\p{L}\p{N} ]/gu, '');

type Accounts = Readonly<Record<string, User | undefined>>;

/** A contact whose family has an account stands under that family's name, and keeps its own below. */
export const filterContacts = (
  contacts: readonly Contact[],
  search: string,
  typedNumbers: readonly string[],
  accounts: Accounts,
): readonly Contact[] => {
  if (typedNumbers.length > 0) {
    return contacts.filter(contact => matching(numbersOf(contact), typedNumbers).length > 0);
  }
  const wanted = onlyWords(search);

  return contacts.filter(contact => {
    const { account } = describeContact(contact, [], accounts);

    return TextUtil.holdsWords(onlyWords(`${nameOf(contact)} ${account?.familyName ?? ''}`), wanted);
  });
};

/** What the row of a contact shows. */
export const describeContact = (contact: Contact, typedNumbers: readonly string[], accounts: Accounts) => {
  const numbers = numbersOf(contact);
  const typed = matching(numbers, typedNumbers);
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
