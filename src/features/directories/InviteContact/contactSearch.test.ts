import { makeUser } from '../../../store/testing/factories';
import type { Contact } from '../../../types';
import { describeContact, filterContacts, formatTypedNumber, readNumber } from './contactSearch';

const contact = (givenName: string, familyName: string, ...numbers: string[]): Contact => ({
  givenName,
  familyName,
  fullName: `${givenName} ${familyName}`,
  phoneNumbers: numbers.map(number => ({ number, formattedPhoneNumber: number })),
});

const ines = contact('Inés', 'Duarte', '+12003000021', '+442079460000');
const contacts = [ines, contact('Sam', "O'Neil", '+12015550100'), contact('明', '李', '+12015550101')];

it.each([
  ['', ['Inés', 'Sam', '明']],
  ['ines d', ['Inés']],
  ['o’n', ['Sam']],
  ['duarte!', ['Inés']],
  ['Duarte Ines ', ['Inés']],
  ['李', ['明']],
  ['+1 (201) 555', ['Sam', '明']],
  ['201-555-0100', ['Sam']],
  ['+555', []],
])('the search for "%s" finds %j', (search, names) => {
  expect(
    filterContacts(contacts, search, readNumber(search, 'US')).map(({ givenName }) => givenName),
  ).toEqual(names);
});

it.each([
  ['2', 'US', '+12'],
  ['(503) 555-0188', 'US', '+15035550188'],
  ['07400 123456', 'GB', '+447400123456'],
  ['+44 (0)7400 123456', 'US', '+447400123456'],
  ['4 Kids', 'US', undefined],
])('"%s" typed in %s is the number %s', (typed, country, number) => {
  expect(readNumber(typed, country)).toBe(number);
});

it('shows a number once there are digits after its calling code', () => {
  expect(['+1', '+12003000020'].map(formatTypedNumber)).toEqual([undefined, '+1 200-300-0020']);
});

it('shows the number that has an account, unless another is searched for', () => {
  const account = makeUser({ id: 7 });
  const accounts = { '+442079460000': account };

  expect(describeContact(ines, undefined, accounts)).toEqual({
    account,
    number: '+442079460000',
    name: 'Inés Duarte',
  });
  expect(describeContact(ines, '+1200', accounts)).toMatchObject({ account, number: '+12003000021' });
  expect(describeContact(contact('+1 200-300-0022', '', '+12003000022'), undefined, {}).name).toBeUndefined();
});
