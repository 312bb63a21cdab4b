import type { VisibilitySelection } from '../../../types';

type Selections = readonly VisibilitySelection[];

export const familiesOf = (selections: Selections) => selections.map(({ user }) => user);

const keyOf = ({ user, familyMember }: VisibilitySelection) => `${user} ${familyMember ?? ''}`;

export const without = (selections: Selections, others: Selections) => {
  const keys = new Set(others.map(keyOf));

  return selections.filter(selection => !keys.has(keyOf(selection)));
};

export const areSameSelections = (some: Selections, others: Selections) =>
  without(some, others).length === 0 && without(others, some).length === 0;

/** Where the selection stands that a row shows: a family's row shows that of one of its children too. */
export const findSelection = (selections: Selections, row: VisibilitySelection) =>
  selections.findIndex(
    ({ user, familyMember }) => user === row.user && (!row.familyMember || familyMember === row.familyMember),
  );

export const withRowTicked = (selections: Selections, row: VisibilitySelection, isTicked: boolean) => {
  const place = findSelection(selections, row);
  if (!isTicked) return selections.filter((_, index) => index !== place);

  return place < 0 ? [...selections, row] : [...selections];
};

/** By families, also where children are selected. Who is not listed stays as she is. */
export const withListTicked = (selections: Selections, listed: Selections, areTicked: boolean) => {
  const families = new Set(familiesOf(areTicked ? selections : listed));
  const isOther = ({ user }: VisibilitySelection) => !families.has(user);

  return areTicked ? [...selections, ...listed.filter(isOther)] : selections.filter(isOther);
};

/** What the parent has changed of the stored invitees. */
export type Picks = {
  /** Ticked; of a new get-together, whoever is to be invited. */
  visibilitySelections?: Selections;
  cleared?: Selections;
};

/** Whoever differs from any version that the backend may hold is the parent's to decide. */
export const picksOf = (selections: Selections, known: readonly Selections[]) => ({
  visibilitySelections: selections.filter(one => known.some(before => without([one], before).length > 0)),
  cleared: known.flatMap(before => without(before, selections)),
});

/** The others follow what is stored: a family that left is not invited again. */
export const withPicks = (invited: Selections, { visibilitySelections = [], cleared = [] }: Picks) => [
  ...without(invited, cleared),
  ...without(visibilitySelections, invited),
];
