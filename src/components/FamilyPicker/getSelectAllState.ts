import { ERadioState } from '../Radio/Tristate';

/** Of the listed families that are open to choice; where there is none, nothing is left to select. */
export const getSelectAllState = (open: readonly number[], chosen: readonly number[]): ERadioState => {
  const known = new Set(chosen);
  const count = open.filter(id => known.has(id)).length;
  if (count === open.length) return ERadioState.SELECTED;

  return count > 0 ? ERadioState.UNDETERMINED : ERadioState.NOT_SELECTED;
};
