import type { AppThunk } from '../../../store';
import { CommunityFyiAction } from '../../../store/actions';
import type { ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { changesOf, ObjectUtil, type Sketch } from '../../../utils';
import { getDefaultValues, timingPairs, toFyiBody, type FyiValues } from './formValues';

type Body = ReturnType<typeof toFyiBody>;

/** One date as it was before these saves; what has changed on another phone since stays. */
const without = (saves: readonly Body[], date: FyiValues, before: FyiValues): FyiValues => {
  const now = toFyiBody(date);
  const names = Object.keys(changesOf(now, [toFyiBody(before)])) as (keyof Body & keyof FyiValues)[];
  const saved = names.filter(name => saves.some(save => ObjectUtil.isEqual(save[name], now[name])));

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
    isForAll: boolean | undefined,
  ): AppThunk<Promise<FyiValues>> =>
  async (dispatch, getState) => {
    const attempt = sketch.getAttempt();
    const saves = (attempt.unanswered as { values: FyiValues }[]).map(save => toFyiBody(save.values));
    const before = attempt.datesBefore as Record<number, FyiValues | undefined>;
    const known = getDefaultValues(fyi, values.directory);
    const stored = without(saves, known, before[fyi.id] ?? known);
    const changes = changesOf(toFyiBody(values), [toFyiBody(stored)], timingPairs);

    const putBack = async (date: ResolvedFyi) => {
      const now = getDefaultValues(date, values.directory);
      const old = without(saves, now, before[date.id] ?? now);
      const isReached = isForAll || date.id === fyi.id;
      const fields = Object.entries(changesOf(toFyiBody(old), [toFyiBody(now)], timingPairs)).filter(
        ([name]) => !(isReached && name in changes),
      );
      if (fields.length > 0) {
        await dispatch(CommunityFyiAction.updateFyi(date.id, Object.fromEntries(fields)));
      }

      return [date.id, old] as const;
    };

    if (saves.length > 0) await dispatch(CommunityFyiAction.fetchCommunityFyis());
    const dates = Object.values(select.communityFyis.map(getState()));
    attempt.datesBefore = Object.fromEntries(
      await Promise.all(dates.flatMap(date => (date?.recurrenceInfo ? putBack(date) : []))),
    );
    attempt.unanswered = [];

    return stored;
  };
