import { makeUser } from '../../../store/testing/factories';
import type { Contact } from '../../../types';
import { describeContact, filterContacts, parseTypedNumber, withCallingCode } from './contactSearch';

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
  ['inés d', ['Inés']],
  ["o'n", ['Sam']],
  ['duarte!', ['Inés']],
  ['李', ['明']],
  ['+1 (201) 555', ['Sam', '明']],
  ['+555', []],
])('the search for "%s" finds %j', (search, names) => {
  expect(filterContacts(contacts, search).map(({ givenName }) => givenName)).toEqual(names);
});

it.each([
  ['2', '+12003000001', '+12'],
  ['20', '+442079460000', '+4420'],
  ['+49', '+12003000001', '+49'],
  ['4 Kids', '+12003000001', '4 Kids'],
])('"%s" typed by %s becomes "%s"', (typed, own, text) => {
  expect(withCallingCode(typed, own)).toBe(text);
});

it('makes a row only of a calling code with digits after it', () => {
  expect(parseTypedNumber('+12003000020')).toEqual({ shown: '+1 200-300-0020', number: '+12003000020' });
  expect(['+', '+1', 'Room 4'].map(parseTypedNumber)).toEqual([undefined, undefined, undefined]);
});

it('shows the number that has an account, unless another is searched for', () => {
  const account = makeUser({ id: 7 });
  const accounts = { '+442079460000': account };

  expect(describeContact(ines, '', accounts)).toEqual({
    account,
    number: '+442079460000',
    name: 'Inés Duarte',
  });
  expect(describeContact(ines, '+1200', accounts)).toMatchObject({ account, number: '+12003000021' });
  expect(describeContact(contact('+1 200-300-0022', '', '+12003000022'), '', {}).name).toBeUndefined();
});
