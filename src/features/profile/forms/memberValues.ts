import type { FamilyMember } from '../../../types';
import { ObjectUtil } from '../../../utils';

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
  foodAllergiesData,
  foodPreferences,
}: ReturnType<typeof memberValues>) => ({
  name: name.trim(),
  ...foodAllergiesData,
  foodPreferences,
});

/**
 * A member's form sends all that it asks. What was not changed in it goes as it is stored
 * by now, so that nothing saved on another phone meanwhile is undone.
 */
export const keepingNews = <Values extends object>(
  values: Values,
  opening: Values,
  stored: Values | undefined,
): Values => {
  const untouched = (Object.keys(values) as (keyof Values)[]).filter(field =>
    ObjectUtil.isEqual(values[field], opening[field]),
  );

  return { ...values, ...(stored && Object.fromEntries(untouched.map(field => [field, stored[field]]))) };
};
