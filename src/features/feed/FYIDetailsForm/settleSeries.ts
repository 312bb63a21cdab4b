import type { AppThunk } from '../../../store';
import { CommunityFyiAction } from '../../../store/actions';
import { withoutCopies, type ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { changesOf, type Sketch } from '../../../utils';
import { getDefaultValues, timingPairs, toFyiBody, type FyiValues } from './formValues';

type Name = keyof FyiValues;
type Save = { values: FyiValues; stored: FyiValues; others?: Record<number, FyiValues | undefined> };

const pick = (date: FyiValues, names: Name[]) => Object.fromEntries(names.map(name => [name, date[name]]));

/** As they would be sent. */
const changesFrom = (stored: FyiValues, values: FyiValues) =>
  changesOf(toFyiBody(values), [toFyiBody(stored)], timingPairs);

/** A date before one save; what another phone has changed since stays. */
const undo = ({ values, stored }: Save, before: FyiValues, now: FyiValues): FyiValues => {
  const saved = changesFrom(stored, values);
  const body = toFyiBody(now);
  const changedSince = changesOf(body, [{ ...body, ...saved }], timingPairs);
  const names = (Object.keys(saved) as Name[]).filter(name => !(name in changedSince));

  return { ...now, ...pick(before, names) };
};

/**
 * Comes before each save in a series, and gives what `saveChanges` has to know of it. An earlier save without an answer
 * may have changed dates that this one won't reach, or that had words of their own. Whatever this one won't change
 * there itself is put back, date by date.
 */
export const settleSeries =
  (
    sketch: Sketch<Partial<FyiValues>>,
    fyi: ResolvedFyi,
    values: FyiValues,
    isForAll: boolean,
  ): AppThunk<Promise<Pick<Save, 'stored' | 'others'>>> =>
  async (dispatch, getState) => {
    const attempt = sketch.getAttempt();
    const saves = attempt.unanswered as Save[];
    const undoAll = (id: number, now: FyiValues) =>
      saves.reduceRight((date, save) => {
        const before = id === fyi.id ? save.stored : save.others?.[id];

        return before ? undo(save, before, date) : date;
      }, now);
    const stored = undoAll(fyi.id, getDefaultValues(fyi, values.directory));
    const changed = Object.keys(changesFrom(stored, values)) as Name[];

    const putBack = async (date: ResolvedFyi) => {
      const { id } = date;
      const now = getDefaultValues(date, values.directory);
      const before = undoAll(id, now);
      const isReached = isForAll || id === fyi.id;
      const changes = changesFrom(now, isReached ? { ...before, ...pick(now, changed) } : before);
      if (Object.keys(changes).length > 0) await dispatch(CommunityFyiAction.updateFyi(id, changes));

      return [id, before] as const;
    };

    if (saves.length > 0) await dispatch(CommunityFyiAction.fetchCommunityFyis());
    const fyis = select.communityFyis.map(getState());
    // The one that is open stands for its copies.
    const dates = [fyis[fyi.id], ...Object.values(fyis)].flatMap(date => (date?.recurrenceInfo ? date : []));
    const others = Object.fromEntries(await Promise.all(withoutCopies(dates).map(putBack)));

    // All else is put back. If this one never arrives, these fields still hold what the earlier ones have changed.
    attempt.unanswered = saves
      .map(save => ({
        stored: save.stored,
        values: { ...save.stored, ...pick(save.values, changed) },
        others: isForAll ? save.others : undefined,
      }))
      .filter(save => Object.keys(changesFrom(save.stored, save.values)).length > 0);

    // Dates that change together keep their days, also the one that a lost save has moved.
    return isForAll
      ? { stored: { ...stored, startDate: values.startDate, endDate: values.endDate }, others }
      : { stored };
  };
