import { makeChild, makeFamilyMember } from '../../../store/testing/factories';
import { getMemberNames, getSortedMembers } from './memberNames';

it.each([
  [['Alice', 'Bruno', 'Clara'], true, 'Alice, Bruno, ...'],
  [['Alice', 'Bruno', 'Clara'], false, 'Alice, Bruno, Clara'],
  [['Maximiliane', 'Bartholomew'], true, 'Maximiliane, Bartholomew'],
])('joins %j, shortened: %s', (names, shorten, text) => {
  expect(getMemberNames([makeFamilyMember(), ...names.map(name => makeChild({ name }))], shorten)).toBe(text);
});

it('puts the adults by name before the children by age', () => {
  const members = [
    makeChild({ name: 'Al', dateOfBirth: '2022-01-01' }),
    makeFamilyMember({ name: 'Zoe' }),
    makeChild({ name: 'Bo', dateOfBirth: '2019-01-01' }),
    makeFamilyMember({ name: 'Max' }),
  ];

  expect(getSortedMembers(members).map(({ name }) => name)).toEqual(['Max', 'Zoe', 'Bo', 'Al']);
});
