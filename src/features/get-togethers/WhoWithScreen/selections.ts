import { ERadioState } from '../../../components';
import type { VisibilitySelection } from '../../../types';

type Selections = readonly VisibilitySelection[];

const areSameSets = <Item>(some: readonly Item[], others: readonly Item[]) => {
  const [one, other] = [new Set(some), new Set(others)];

  return one.size === other.size && some.every(item => other.has(item));
};

export const familiesOf = (selections: Selections) => selections.map(({ user }) => user);

const keyOf = ({ user, familyMember }: VisibilitySelection) => `${user} ${familyMember ?? ''}`;

const keysOf = (selections: Selections) => selections.map(keyOf);

export const areSameSelections = (some: Selections, others: Selections) =>
  areSameSets(keysOf(some), keysOf(others));

export const getSelectAllState = (listed: Selections, selections: Selections): ERadioState => {
  if (selections.length === 0) return ERadioState.NOT_SELECTED;

  return areSameSets(familiesOf(listed), familiesOf(selections))
    ? ERadioState.SELECTED
    : ERadioState.UNDETERMINED;
};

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

export const lookUpIn = (selections: Selections) => {
  const keys = new Set(keysOf(selections));

  return (selection: VisibilitySelection) => keys.has(keyOf(selection));
};

/** Takes over how the stored invitees have changed meanwhile: a family that left is not invited again. */
export const withNews = (selections: Selections, before: Selections, now: Selections) => {
  const [isSelected, wasStored, isStored] = [lookUpIn(selections), lookUpIn(before), lookUpIn(now)];

  return [
    ...selections.filter(selection => isStored(selection) || !wasStored(selection)),
    ...now.filter(selection => !wasStored(selection) && !isSelected(selection)),
  ];
};
