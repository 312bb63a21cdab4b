import { makeUser } from '../../../store/testing/factories';
import type { Contact } from '../../../types';
import { describeContact, filterContacts, formatTypedNumber, readNumbers } from './contactSearch';

const contact = (givenName: string, familyName: string, ...numbers: string[]): Contact => ({
  givenName,
  familyName,
  fullName: `${givenName} ${familyName}`,
  phoneNumbers: numbers.map(number => ({ number, formattedPhoneNumber: number })),
});

const ines = contact('Inés', 'Duarte', '+12003000021', '+442079460000');
const accounts = { '+12015550100': makeUser({ familyName: 'Lindholm' }) };
const contacts = [ines, contact('Sam', "O'Neil", '+12015550100'), contact('明', '李', '+12015550101')];

it.each([
  ['', ['Inés', 'Sam', '明']],
  ['ines d', ['Inés']],
  ['o’n', ['Sam']],
  ['duarte!', ['Inés']],
  ['lindholm', ['Sam']],
  ['Duarte Ines ', ['Inés']],
  ['李', ['明']],
  ['+1 (201) 555', ['Sam', '明']],
  ['020 79', ['Inés']],
  ['201-555-0100', ['Sam']],
  ['+555', []],
])('the search for "%s" finds %j', (search, names) => {
  expect(
    filterContacts(contacts, search, readNumbers(search, ['US', 'GB']), accounts).map(
      ({ givenName }) => givenName,
    ),
  ).toEqual(names);
});

it.each([
  ['2', ['US', 'BR'], '+12'],
  ['(200) 300-0004', ['US', 'BR'], '+12003000004'],
  ['(21) 98765-4321', ['US', 'BR'], '+5521987654321'],
  ['(650) 555-012', ['US', 'ES'], '+1650555012'],
  ['07400 123456', ['GB', 'US'], '+447400123456'],
  ['+44 (0)7400 123456', ['US'], '+447400123456'],
  ['4 Kids', ['US'], undefined],
])('"%s" typed in %j is the number %s', (typed, countries, number) => {
  expect(readNumbers(typed, countries)[0]).toBe(number);
});

it('shows a number once there are digits after its calling code', () => {
  expect(['+1', '+12003000020'].map(formatTypedNumber)).toEqual([undefined, '+1 200-300-0020']);
});

it('finds the household of the typed number where one contact has those of two', () => {
  const [one, other] = [makeUser({ id: 7 }), makeUser({ id: 8 })];
  const both = { '+12003000021': one, '+442079460000': other };

  expect(describeContact(ines, ['+44207'], both)).toMatchObject({ account: other, number: '+442079460000' });
  expect(describeContact(ines, [], both)).toMatchObject({ account: one, number: '+12003000021' });
});

it('shows the number that has an account, unless another is searched for', () => {
  const account = makeUser({ id: 7 });
  const accounts = { '+442079460000': account };

  expect(describeContact(ines, [], accounts)).toEqual({
    account,
    number: '+442079460000',
    name: 'Inés Duarte',
  });
  expect(describeContact(ines, ['+1200'], accounts)).toMatchObject({ account, number: '+12003000021' });
  expect(describeContact(contact('+1 200-300-0022', '', '+12003000022'), [], {}).name).toBeUndefined();
});
