import type { HomeAddress, User } from '../../../types';
import type { Together } from '../../../utils';
import type { WithUpload } from '../forms/useProfileForm';

export type ExactLocation = { street: string; city: string; zip: string };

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

const emptyOtherOf = (location: Location): Location => (typeof location === 'string' ? noExactLocation : '');

/** The location of the other kind, with what was typed before the parent switched. */
export const switchLocation = (location: Location, other: Location) =>
  // A location of another kind may have come in as news meanwhile.
  typeof location === typeof other ? emptyOtherOf(location) : other;

/** With the ticks beneath "none", which stay until that is saved. */
type SicknessPolicy = { saysNone: boolean | null; symptoms: string[] };

const toPolicy = ({ saysNone, symptoms }: SicknessPolicy) => {
  if (saysNone === null) return null;

  return saysNone ? [] : symptoms;
};

export const familyValues = (family: User) => {
  const location = toLocation(family.homeAddress);
  const symptoms = family.sicknessPolicy;
  const sicknessPolicy: SicknessPolicy = {
    saysNone: symptoms ? symptoms.length === 0 : null,
    symptoms: symptoms ?? [],
  };

  return {
    name: family.familyName ?? '',
    photo: { uri: family.profilePhotoUrl || family.originalProfilePhotoUrl || '' },
    location,
    otherLocation: emptyOtherOf(location),
    allMembersListed: !!family.allMembersListed,
    petsData: { pets: family.pets ?? '', noPets: !!family.noPets },
    sicknessPolicy,
    askUsAbout: family.askUsAbout ?? '',
    joinUsIn: family.joinUsIn ?? '',
    canHelpWith: family.canHelpWith ?? '',
  };
};

export type FamilyValues = ReturnType<typeof familyValues>;

/** What the form adds to these values goes out as it stands. */
export const familyBody = ({
  photo,
  photoFilename,
  name,
  location,
  otherLocation,
  petsData: { pets, noPets },
  sicknessPolicy,
  ...others
}: WithUpload<FamilyValues>) => ({
  ...others,
  ...(photoFilename && { profilePhotoFilename: photoFilename }),
  familyName: name.trim(),
  homeAddress: toAddress(location),
  pets: noPets ? '' : pets,
  noPets,
  sicknessPolicy: toPolicy(sicknessPolicy),
});

/** Or the record would end up holding both. */
export const together: Together<ReturnType<typeof familyBody>> = [['pets', 'noPets']];
