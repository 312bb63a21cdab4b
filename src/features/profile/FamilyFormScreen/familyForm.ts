import type { HomeAddress, User } from '../../../types';
import { ObjectUtil } from '../../../utils';

/** What the family's own form writes of its record. */
type FamilyProfileFields = Pick<
  User,
  'familyName' | 'homeAddress' | 'pets' | 'noPets' | (typeof sentAsTheyAre)[number]
>;

type ExactLocation = { street: string; city: string; zip: string };

/** A text is an approximate location. */
export type Location = string | ExactLocation;

export const noExactLocation: ExactLocation = { street: '', city: '', zip: '' };

const toLocation = (address: HomeAddress | null | undefined): Location => {
  if (address?.approximateAddress) return address.approximateAddress;

  return address?.streetAddress
    ? { street: address.streetAddress, city: address.city ?? '', zip: address.zip ?? '' }
    : noExactLocation;
};

const toAddress = (location: Location): HomeAddress | null => {
  if (typeof location === 'string') return location.trim() ? { approximateAddress: location.trim() } : null;
  const { street, city, zip } = location;

  return street.trim() ? { streetAddress: street.trim(), city: city.trim(), zip: zip.trim() } : null;
};

/** Switching to the other kind and leaving it empty changes nothing. */
const isLocationChanged = (location: Location, before: Location) =>
  typeof location === typeof before ? !ObjectUtil.isEqual(location, before) : toAddress(location) !== null;

export const familyValues = (family: User) => ({
  name: family.familyName ?? '',
  photo: { uri: family.profilePhotoUrl || family.originalProfilePhotoUrl || '' },
  location: toLocation(family.homeAddress),
  allMembersListed: !!family.allMembersListed,
  petsData: { pets: family.pets ?? '', noPets: !!family.noPets },
  sicknessPolicy: family.sicknessPolicy ?? null,
  askUsAbout: family.askUsAbout ?? '',
  joinUsIn: family.joinUsIn ?? '',
  canHelpWith: family.canHelpWith ?? '',
});

export type FamilyValues = ReturnType<typeof familyValues>;

const sentAsTheyAre = [
  'allMembersListed',
  'askUsAbout',
  'joinUsIn',
  'canHelpWith',
  'sicknessPolicy',
] as const;

/** Only what was changed in this form, so that nothing changed on another phone meanwhile is undone. */
export const familyChanges = (values: FamilyValues, opening: FamilyValues): Partial<FamilyProfileFields> => {
  const isChanged = (field: keyof FamilyValues) => !ObjectUtil.isEqual(values[field], opening[field]);

  return {
    ...(isChanged('name') && { familyName: values.name.trim() }),
    ...(isChanged('petsData') && values.petsData),
    ...Object.fromEntries(sentAsTheyAre.filter(isChanged).map(field => [field, values[field]])),
    ...(isLocationChanged(values.location, opening.location) && { homeAddress: toAddress(values.location) }),
  };
};
