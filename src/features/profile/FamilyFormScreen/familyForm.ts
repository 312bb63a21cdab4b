import type { HomeAddress, User } from '../../../types';
import { ObjectUtil } from '../../../utils';

/** What the family's own form writes of its record. */
type FamilyProfileFields = Pick<
  User,
  'familyName' | 'homeAddress' | 'pets' | 'noPets' | 'sicknessPolicy' | (typeof sentAsTheyAre)[number]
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

const sentAsTheyAre = ['allMembersListed', 'askUsAbout', 'joinUsIn', 'canHelpWith'] as const;

/** Only what was changed in this form, so that nothing changed on another phone meanwhile is undone. */
export const familyChanges = (values: FamilyValues, opening: FamilyValues): Partial<FamilyProfileFields> => {
  const isChanged = (field: keyof FamilyValues) => !ObjectUtil.isEqual(values[field], opening[field]);
  const { pets, noPets } = values.petsData;
  const homeAddress = toAddress(values.location);
  const sicknessPolicy = toPolicy(values.sicknessPolicy);

  return {
    ...(isChanged('name') && { familyName: values.name.trim() }),
    ...(isChanged('petsData') && { pets: noPets ? '' : pets, noPets }),
    ...Object.fromEntries(sentAsTheyAre.filter(isChanged).map(field => [field, values[field]])),
    ...(!ObjectUtil.isEqual(sicknessPolicy, toPolicy(opening.sicknessPolicy)) && { sicknessPolicy }),
    ...(!ObjectUtil.isEqual(homeAddress, toAddress(opening.location)) && { homeAddress }),
  };
};
