import { useSketch } from '../../../hooks';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { VisibilitySelection } from '../../../types';
import { sketchesBy, type Sketch } from '../../../utils';
import { useIsThere } from '../useIsThere';
import { picksOf, withPicks, type Picks } from './selections';

type Selections = readonly VisibilitySelection[];

export const noPicks: Required<Picks> = { visibilitySelections: [], cleared: [] };

/** Of a get-together that exists. */
export const inviteesOf = sketchesBy<[eventId: number], Picks>();

/** Whom the parent has ticked, on top of how the stored invitees have changed meanwhile. */
export const usePicks = (sketch: Sketch<Picks>, eventId: number | undefined, opening: Selections) => {
  const stored = useParameterizedSelector(select.availabilities.selectionsById, eventId);
  const isThere = useIsThere();
  const [picks, write] = useSketch(sketch);
  const untouched = eventId ? noPicks.visibilitySelections : opening;

  const resolve = ({ visibilitySelections, cleared }: Picks = {}, invited = stored) =>
    withPicks(invited, {
      visibilitySelections: (visibilitySelections ?? untouched).filter(isThere),
      cleared,
    });

  /** From what is ticked by then, so that the rows keep their handler. */
  const change = (changeFrom: (present: Selections) => Selections) => {
    const latest = sketch.read();
    const known = sketch.versionsOf(noPicks).map(version => resolve(version));
    const { visibilitySelections, cleared } = picksOf(changeFrom(resolve(latest)), known);
    write({ ...latest, visibilitySelections, ...(eventId && { cleared }) });
  };

  return { stored, picks: picks ?? noPicks, selections: resolve(picks), resolve, change };
};
