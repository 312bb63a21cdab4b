import { adultsOf, childrenOf } from '../../../store/model';
import type { FamilyMember, User } from '../../../types';
import { ObjectUtil } from '../../../utils';
import { ECarouselFamilyItemType } from '../photos/photoKinds';

const { ADULT, CHILD, FAMILY } = ECarouselFamilyItemType;

/** An entry of the strip, and its page. */
export type CarouselFamilyItem = Pick<
  FamilyMember,
  'id' | 'name' | 'lastName' | 'photoUrl' | 'originalPhotoUrl' | 'dateOfBirth'
> & { type: ECarouselFamilyItemType };

/** A family's id and a member's id can be equal. */
export const keyOf = ({ id, type }: Pick<CarouselFamilyItem, 'id' | 'type'>) => `${type}-${id}`;

export const oldestFirst = (members: FamilyMember[]) =>
  [...members].sort(ObjectUtil.compare(['createdTs', 'name']));

export const familyItem = (family: User): CarouselFamilyItem => ({
  type: FAMILY,
  id: family.id,
  name: family.familyName,
  photoUrl: family.profilePhotoUrl,
  originalPhotoUrl: family.originalProfilePhotoUrl,
});

// An adult's age and a child's last name show nowhere.
const adultItem = ({ dateOfBirth: _, ...adult }: FamilyMember) => ({ ...adult, type: ADULT });
const childItem = ({ lastName: _, ...child }: FamilyMember) => ({ ...child, type: CHILD });

export const familyItems = (family: User): CarouselFamilyItem[] => [
  ...oldestFirst(adultsOf(family)).map(adultItem),
  familyItem(family),
  ...oldestFirst(childrenOf(family)).map(childItem),
];
