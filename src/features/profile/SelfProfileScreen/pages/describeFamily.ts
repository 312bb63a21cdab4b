import { adultsOf, childrenOf, formatAddress } from '../../../../store/model';
import type { User } from '../../../../types';
import { oldestFirst } from '../familyItems';

/** The form has no room for one without a street, and so could not correct it. */
const describeAddress = (address: User['homeAddress']) =>
  (address?.approximateAddress || address?.streetAddress) && formatAddress(address);

/** What the family's page tells. Hidden numbers and addresses reach the app too, and end here. */
export const describeFamily = (family: User) => ({
  userId: family.id,
  members: {
    children: childrenOf(family),
    adults: adultsOf(family),
    allMembersListed: !!family.allMembersListed,
  },
  location: describeAddress(family.homeAddress),
  contactInfo: oldestFirst(adultsOf(family)).map(({ id, name, profileEmail, ...adult }) => ({
    id,
    name,
    phone: adult.phoneIsVisibleOnProfile ? adult.approvedPhone : undefined,
    email: profileEmail?.isVisibleOnProfile ? profileEmail.email : undefined,
    canAccessAccount: !!adult.phoneHasAccountAccess,
  })),
  pets: family.noPets ? 'No pets' : family.pets,
});

export type FamilyDescription = ReturnType<typeof describeFamily>;

export const describeSicknessPolicy = ({ sicknessPolicy: symptoms }: User) => {
  if (!symptoms) return undefined;

  return symptoms.length > 0 ? `Ok with some symptoms: ${symptoms.join(', ').toLowerCase()}` : 'No symptoms';
};

/** How much of the family's profile is filled in, in per cent. An empty sickness policy is an answer. */
export const completionOf = (family: User) => {
  const { length } = [
    family.profilePhotoUrl,
    family.familyName,
    family.homeAddress,
    family.pets || family.noPets,
    family.sicknessPolicy,
    family.askUsAbout,
    family.joinUsIn,
    family.canHelpWith,
  ].filter(Boolean);
  if (length < 4) return 25;
  if (length < 6) return 50;

  return length < 8 ? 75 : 100;
};
