import type { EWhereType } from '../../constants';
import { useMonitoredMemo } from '../../hooks';
import type { ResolvedAvailability } from '../../store/model';

type Identified = { id: number };
type GetTogether = Pick<ResolvedAvailability, 'user' | 'whereIrl' | 'visibilitySelections'>;

const placesOf = (families: readonly Identified[], getTogethers: readonly GetTogether[], selfId: number) => {
  const isListed = (userId?: number) => families.some(({ id }) => id === userId);
  const concernsThem = ({ user: host, visibilitySelections: invitees = [] }: GetTogether) =>
    isListed(host) || (host === selfId && invitees.some(({ user }) => isListed(user?.id)));

  return [...new Set(getTogethers.filter(concernsThem).flatMap(({ whereIrl }) => whereIrl ?? []))];
};

/** By directory id: the kinds of place at which its families host, or are invited by the own family. */
export const useDirectoryAvailability = (
  directories: readonly Identified[],
  getTogethers: readonly GetTogether[],
  familiesByDirectory: Readonly<Record<number, readonly Identified[] | undefined>>,
  selfId: number,
): Record<number, EWhereType[]> =>
  useMonitoredMemo(
    'DirectoryPicker.DirectoriesAvailabilities',
    () =>
      Object.fromEntries(
        directories.map(({ id }) => [id, placesOf(familiesByDirectory[id] ?? [], getTogethers, selfId)]),
      ),
    [directories, getTogethers, familiesByDirectory, selfId],
  );
