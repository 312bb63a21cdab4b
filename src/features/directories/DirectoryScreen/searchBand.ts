import { Theme } from '../../../theme';

export const SEARCH_MARGIN = Theme.spacing(2);

/** The search field with the space below it. */
export const SEARCH_BAND = Theme.spacing(7) + SEARCH_MARGIN;

/** Where a drag that leaves the search field half in view settles; none for any other drag. */
export const getSettlingOffset = (from: number, to: number): number | undefined => {
  if (to < 0 || to >= SEARCH_BAND) return undefined;

  return to > from ? SEARCH_BAND : 0;
};
