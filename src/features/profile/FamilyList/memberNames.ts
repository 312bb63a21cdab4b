import { adultsOf, childrenOf } from '../../../store/model';
import type { FamilyMember } from '../../../types';
import { ObjectUtil, TextUtil } from '../../../utils';

const SHORT_LENGTH = 14;

const namesOf = (members: FamilyMember[]) => members.map(({ name }) => name);

export const getKidsNames = (familyMembers: FamilyMember[], maxLength = 25) =>
  TextUtil.clip(namesOf(childrenOf({ familyMembers })).join(', '), maxLength);

/** Of the children; one or two are never shortened. */
export const getMemberNames = (familyMembers: FamilyMember[], shorten = false) => {
  const names = namesOf(childrenOf({ familyMembers }));

  return TextUtil.clip(names.join(', '), shorten && names.length > 2 ? SHORT_LENGTH : undefined);
};

export const getChildMembers = (
  familyMembers?: FamilyMember[],
  sortKey: keyof FamilyMember = 'dateOfBirth',
) => childrenOf({ familyMembers }).sort(ObjectUtil.compare(sortKey));

export const getChildNames = (members?: FamilyMember[]) => namesOf(getChildMembers(members));

export const getAdultMembers = (familyMembers: FamilyMember[]) =>
  adultsOf({ familyMembers }).sort(ObjectUtil.compare('name'));

export const getSortedMembers = (members: FamilyMember[]) => [
  ...getAdultMembers(members),
  ...getChildMembers(members),
];

export const getInstigatingFamilyMember = (
  members: FamilyMember[],
  record: { familyMember?: number | null },
) => members.find(({ id }) => id === record.familyMember);
