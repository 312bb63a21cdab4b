import { useInvitableFamilies } from '../../../components';
import { allDirectories } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { VisibilitySelection } from '../../../types';
import { ObjectUtil } from '../../../utils';

export type Playdate = { childId?: number; initialSelections: readonly VisibilitySelection[] };

const none: readonly number[] = [];
const favoritesFirst = ObjectUtil.compare(['-isFavorite', 'name']);

/** What ticking each row selects: a family or, for a playdate, its first child. */
export const useListedInvitees = (communityId: number, playdate?: Playdate): VisibilitySelection[] => {
  const families = useInvitableFamilies(communityId);
  const ownChild = useAppSelector(state => select.familyMembers.map(state)[playdate?.childId ?? 0]);
  const filter = communityId === allDirectories.id ? none : [communityId];
  const initialIds = playdate?.initialSelections.flatMap(({ familyMember }) => familyMember ?? []) ?? none;
  const children = useAppSelector(
    state =>
      playdate &&
      select.familyMembers.children(state, ownChild?.directories ?? none, filter, initialIds, none, true),
  );
  if (!children) return families.map(({ id }) => ({ user: id }));

  return families
    .map(({ id, familyName, isFavorite }) => {
      const child = children[id]?.[0];

      return { user: id, childId: child?.id, name: child?.name ?? familyName, isFavorite: !!isFavorite };
    })
    .sort(favoritesFirst)
    .map(({ user, childId }) => (childId ? { user, familyMember: childId } : { user }));
};
