import { ERadioState } from '../../../components';

type Ids = readonly number[];

/** The order of choosing stays, and nobody stands twice. */
export const withChoices = (chosen: Ids, added: Ids) => [...new Set([...chosen, ...added])];

export const withoutChoices = (chosen: Ids, removed: Ids) => chosen.filter(id => !removed.includes(id));

/** Of the listed families that are open to choice; where there is none, nothing is left to select. */
export const getSelectAllState = (open: Ids, chosen: Ids): ERadioState => {
  const count = open.filter(id => chosen.includes(id)).length;
  if (count === open.length) return ERadioState.SELECTED;

  return count > 0 ? ERadioState.UNDETERMINED : ERadioState.NOT_SELECTED;
};
