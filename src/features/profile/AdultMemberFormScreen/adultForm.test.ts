import { makeFamilyMember } from '../../../store/testing/factories';
import { adultBody, adultValues, givesAccess, setsNewEmail } from './adultForm';

const stored = makeFamilyMember({
  approvedPhone: '+14155550123',
  phoneHasAccountAccess: true,
  profileEmail: { email: 'ada@example.com', isVerified: true },
});
const values = adultValues(stored, 'US');
const empty = { ...adultValues(undefined, 'US'), name: ' Ada ' };
const always = {
  type: 'A',
  name: 'Ada',
  lastName: '',
  foodAllergies: '',
  noFoodAllergies: false,
  foodPreferences: '',
};

it('clears a number and an address only where one was stored, and sends no flags with them', () => {
  expect(adultBody(empty)).toEqual(always);
  expect(adultBody(empty, stored)).toEqual({ ...always, approvedPhone: '', profileEmail: { email: '' } });
});

it('sends a typed number in E.164, and an untouched one as it was stored', () => {
  const profilePhone = { ...empty.profilePhone, countryCode: 'GB', phone: '07400 123456' };
  const inRome = makeFamilyMember({ approvedPhone: '+390612345678' });

  expect(adultBody({ ...empty, profilePhone }).approvedPhone).toBe('+447400123456');
  expect(adultBody(adultValues(inRome, 'US'), inRome).approvedPhone).toBe('+390612345678');
});

it.each([
  ['nothing new', stored, false, false],
  ['a new adult', undefined, true, true],
  ['access switched on', { ...stored, phoneHasAccountAccess: false }, true, false],
  [
    'another number and address',
    { ...stored, approvedPhone: '+14155550199', profileEmail: null },
    true,
    true,
  ],
])('tells of access and verification after %s', (_, before, access, mail) => {
  const body = adultBody(values, before);

  expect([givesAccess(body, before), setsNewEmail(body, before)]).toEqual([access, mail]);
});
