import { act, renderHook } from '@testing-library/react-native';

import { makeChild, makeFamilyMember, makeUser } from '../../../store/testing/factories';
import type { User } from '../../../types';
import { completionOf, describeFamily, describeSicknessPolicy } from './pages/describeFamily';
import { useSelectedItem } from './useSelectedItem';

it('tells a member from the family with the same id, and returns to the family when the member is gone', () => {
  const familyMembers = [
    makeChild({ id: 7, name: 'Kim' }),
    makeFamilyMember({ id: 8, name: 'Ada', createdTs: '2026-02-01' }),
    makeFamilyMember({ id: 9, name: 'Zoe', createdTs: '2026-01-01' }),
  ];
  const family = makeUser({ id: 7, familyName: 'Rivera', familyMembers });
  const { result, rerender } = renderHook(
    ({ shown, memberId }: { shown: User; memberId?: number }) => useSelectedItem(shown, memberId),
    { initialProps: { shown: family } },
  );
  expect(result.current.items.map(({ name }) => name)).toEqual(['Zoe', 'Ada', 'Rivera', 'Kim']);
  expect(result.current.selected.name).toBe('Rivera');

  rerender({ shown: family, memberId: 7 });
  expect(result.current.selected.name).toBe('Kim');
  act(() => result.current.select(result.current.items[0]!));
  expect(result.current.selected.name).toBe('Zoe');

  rerender({ shown: { ...family, familyMembers: familyMembers.slice(0, 2) }, memberId: 7 });
  expect(result.current.selected.name).toBe('Rivera');
});

it('keeps hidden numbers and addresses off the page, and needs no state for a ZIP code', () => {
  const { contactInfo, location } = describeFamily(
    makeUser({
      familyMembers: [
        makeFamilyMember({ approvedPhone: '+14155550123', profileEmail: { email: 'a@example.com' } }),
      ],
      homeAddress: { streetAddress: '7 Elm Row', city: 'Nowhere', zip: '00000' },
    }),
  );

  expect(contactInfo).toMatchObject([{ phone: undefined, email: undefined }]);
  expect(location).toBe('7 Elm Row\nNowhere, 00000');
});

it.each([
  [null, undefined, 25],
  [[], 'No symptoms', 50],
  [['Runny nose', 'Dry cough'], 'Ok with some symptoms: runny nose, dry cough', 50],
])('reads and counts the sickness policy %j', (sicknessPolicy, text, band) => {
  const family = makeUser({
    profilePhotoUrl: null,
    pets: 'A cat',
    noPets: true,
    joinUsIn: 'Hikes',
    sicknessPolicy,
  });

  expect([describeSicknessPolicy(family), completionOf(family)]).toEqual([text, band]);
});
