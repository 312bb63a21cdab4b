import { TextUtil } from '../../../utils';

/** Keeps the order. A household that has not set itself up may lack a name, and then matches only no query. */
export const filterByFamilyName = <Item extends { familyName?: string | null }>(
  items: readonly Item[],
  query: string,
): Item[] => items.filter(({ familyName }) => TextUtil.holdsWords(familyName ?? '', query));
