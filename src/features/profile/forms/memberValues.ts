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

export const memberBody = ({
  name,
  foodAllergiesData: { foodAllergies, noFoodAllergies },
  foodPreferences,
}: ReturnType<typeof memberValues>) => ({
  name: name.trim(),
  foodAllergies: noFoodAllergies ? '' : foodAllergies,
  noFoodAllergies,
  foodPreferences,
});
