/*
 * Lays personal details over families that already exist, first member by member from a table,
 * then for two households as a whole. Fields that are not mentioned keep the values they had.
 */
import type { Member, World } from '../world';
import { familyNamed } from './families';

/**
 * Clears both addresses together, so that no original remains for a member without a photo.
 */
const noPhoto = { photoUrl: null, originalPhotoUrl: null };

const details: [family: string, member: string, details: Partial<Member>][] = [
  ['Marchetti', 'Elena', { noFoodAllergies: true, foodPreferences: 'Vegetarian' }],
  [
    'Marchetti',
    'Sofia',
    {
      foodAllergies: 'Peanuts (life-threatening, her pen is in the red backpack)',
      foodPreferences: 'Plain pasta, any fruit',
      happinessSources: 'She is digging for worms',
    },
  ],
  ['Marchetti', 'Luca', { noFoodAllergies: true, happinessSources: 'Somebody asks him about trains' }],
  ['Osei', 'Marcus', { foodAllergies: 'Shellfish (moderate)' }],
  [
    'Osei',
    'Nia',
    { noFoodAllergies: true, foodPreferences: 'No pork', happinessSources: 'She is in the water' },
  ],
  ['Lindholm', 'Tilda', { foodAllergies: 'Lactose (mild)', happinessSources: 'There is glitter' }],
  ['Lindholm', 'Mattias', noPhoto],
];

/** What some families have told about themselves, and what one has left open. */
export const fillInProfiles = (world: World) => {
  for (const [family, name, changes] of details) {
    // Compares the exact name and takes the first match within the family.
    const member = familyNamed(world, family).members.find(candidate => candidate.name === name);
    // Stops the whole build, so a renamed member is noticed at once instead of silently losing the
    // details.
    if (!member) throw new Error(`The sample family ${family} has no member "${name}".`);
    Object.assign(member, changes);
  }
  // Replaces each of these values whole: the policy ends up as an empty list, whatever it held.
  Object.assign(familyNamed(world, 'Osei'), {
    homeAddress: { streetAddress: '48 Juniper Court', city: 'Maplewood', zip: '94110' },
    sicknessPolicy: [],
  });
  familyNamed(world, 'Lindholm').profilePhotoUrl = null;
};
