import type { FamilyMember } from '../../../types';

/** What the forms of a child and of an adult both ask. */
export const memberValues = (member: FamilyMember | undefined) => ({
  photo: { uri: member?.photoUrl || member?.originalPhotoUrl || '' },
  name: member?.name ?? '',
  foodAllergiesData: {
    foodAllergies: member?.foodAllergies ?? '',
    noFoodAllergies: !!member?.noFoodAllergies,
  },
  foodPreferences: member?.foodPreferences ?? '',
});

/** Everything that the form adds to these values goes out as it stands. */
export const memberBody = <Values extends Omit<ReturnType<typeof memberValues>, 'photo'>>({
  name,
  foodAllergiesData: { foodAllergies, noFoodAllergies },
  ...others
}: Values) => ({
  ...others,
  name: name.trim(),
  foodAllergies: noFoodAllergies ? '' : foodAllergies,
  noFoodAllergies,
});
