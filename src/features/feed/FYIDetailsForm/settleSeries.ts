import type { AppThunk } from '../../../store';
import { CommunityFyiAction } from '../../../store/actions';
import { withoutCopies, type ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { changesOf, type Sketch } from '../../../utils';
import { getDefaultValues, timingPairs, toFyiBody, type FyiValues } from './formValues';

type Body = ReturnType<typeof toFyiBody>;
type Save = { changes: Partial<Body>; isForAll: boolean };
type Series = { before: Record<number, FyiValues | undefined>; saves: Save[] };

/** One date as it was before these saves; what another phone has changed since stays. */
const undo = (saves: readonly Save[], date: FyiValues, before: FyiValues): FyiValues => {
  const now = toFyiBody(date);
  const saved = saves.flatMap(({ changes }) => {
    const changedSince = changesOf(now, [{ ...now, ...changes }], timingPairs);

    return Object.keys(changes).filter(name => !(name in changedSince));
  }) as (keyof Body & keyof FyiValues)[];

  return { ...date, ...Object.fromEntries(saved.map(name => [name, before[name]])) };
};

/**
 * Comes before each save in a series, and gives the FYI as it was stored. An earlier save without an answer may have
 * changed dates that this one won't reach, or that had words of their own. Whatever this one won't change there itself
 * is put back, date by date.
 */
export const settleSeries =
  (
    sketch: Sketch<Partial<FyiValues>>,
    fyi: ResolvedFyi,
    values: FyiValues,
    isForAll: boolean,
  ): AppThunk<Promise<FyiValues>> =>
  async (dispatch, getState) => {
    const attempt = sketch.getAttempt();
    const { before, saves } = (attempt.series ?? { before: {}, saves: [] }) as Series;
    const reaches = (save: Save, { id }: ResolvedFyi) => save.isForAll || id === fyi.id;
    const withoutSaves = (date: ResolvedFyi, now: FyiValues) =>
      undo(
        saves.filter(earlier => reaches(earlier, date)),
        now,
        before[date.id] ?? now,
      );
    const stored = withoutSaves(fyi, getDefaultValues(fyi, values.directory));
    const save = { changes: changesOf(toFyiBody(values), [toFyiBody(stored)], timingPairs), isForAll };

    const putBack = async (date: ResolvedFyi) => {
      const now = getDefaultValues(date, values.directory);
      if (saves.length === 0) return [date.id, now] as const;
      const old = withoutSaves(date, now);
      const fields = Object.entries(changesOf(toFyiBody(old), [toFyiBody(now)], timingPairs)).filter(
        ([name]) => !(reaches(save, date) && name in save.changes),
      );
      if (fields.length > 0) {
        await dispatch(CommunityFyiAction.updateFyi(date.id, Object.fromEntries(fields)));
      }

      return [date.id, old] as const;
    };

    if (saves.length > 0) await dispatch(CommunityFyiAction.fetchCommunityFyis());
    const fyis = select.communityFyis.map(getState());
    // The one that is open stands for its copies.
    const dates = [fyis[fyi.id], ...Object.values(fyis)].flatMap(date => (date?.recurrenceInfo ? date : []));
    attempt.series = {
      before: Object.fromEntries(await Promise.all(withoutCopies(dates).map(putBack))),
      // The earlier ones too: if this one never arrives, the dates still hold what those have changed.
      saves: [...saves, save],
    };
    attempt.unanswered = [];

    // Dates that change together keep their days, also the one that a lost save has moved.
    return isForAll ? { ...stored, startDate: values.startDate, endDate: values.endDate } : stored;
  };
