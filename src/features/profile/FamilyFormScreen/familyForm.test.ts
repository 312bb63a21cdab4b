import { makeUser } from '../../../store/testing/factories';
import type { User } from '../../../types';
import { changesOf } from '../../../utils';
import { familyBody, familyValues, noExactLocation, together, type FamilyValues } from './familyForm';

const near = { homeAddress: { approximateAddress: 'By the park' } };
const exact = { homeAddress: { streetAddress: '7 Elm Row', city: 'Portland', zip: '97201' } };

it.each<[string, Partial<User>, Partial<FamilyValues>, object]>([
  ['nothing for an untouched form', { ...near, pets: null }, {}, {}],
  [
    'a name trimmed, a prompt as typed',
    {},
    { name: ' Kim ', joinUsIn: ' Hikes ' },
    { familyName: 'Kim', joinUsIn: ' Hikes ' },
  ],
  [
    'no pets, and not the text beneath',
    { pets: 'Rex' },
    { petsData: { pets: 'Rex', noPets: true } },
    { pets: '', noPets: true },
  ],
  [
    'a first answer of no symptoms',
    { sicknessPolicy: null },
    { sicknessPolicy: { saysNone: true, symptoms: [] } },
    { sicknessPolicy: [] },
  ],
  [
    'no symptoms, and not the ticks beneath',
    { sicknessPolicy: ['Runny nose'] },
    { sicknessPolicy: { saysNone: true, symptoms: ['Runny nose'] } },
    { sicknessPolicy: [] },
  ],
  ['null for a switch to an empty address', near, { location: noExactLocation }, { homeAddress: null }],
  ['null for a switch to an empty text', exact, { location: '' }, { homeAddress: null }],
  ['nothing for a switch where nothing stood', {}, { location: '' }, {}],
  ['null for an emptied text', near, { location: '' }, { homeAddress: null }],
  ['null for an emptied address', exact, { location: noExactLocation }, { homeAddress: null }],
  ['a text in place of an address', exact, { location: ' By the park ' }, near],
])('sends %s', (_, stored, typed, body) => {
  const opening = familyValues(makeUser(stored));

  expect(changesOf(familyBody({ ...opening, ...typed }), [familyBody(opening)], together)).toEqual(body);
});
