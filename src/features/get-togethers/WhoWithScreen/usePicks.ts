import { useSketch } from '../../../hooks';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { VisibilitySelection } from '../../../types';
import { sketchesBy, type Sketch } from '../../../utils';
import { useIsThere } from '../useIsThere';
import { withNews, without } from './selections';

type Selections = readonly VisibilitySelection[];

type Picks = {
  visibilitySelections?: Selections;
  /** Who was invited already when they were made. */
  known?: Selections;
};

/** Of a get-together that exists. */
export const inviteesOf = sketchesBy<[eventId: number], Picks>();

/** Whom the parent has ticked, on top of how the stored invitees have changed meanwhile. */
export const usePicks = (sketch: Sketch<Picks>, eventId: number | undefined, opening: Selections) => {
  const stored = useParameterizedSelector(select.availabilities.selectionsById, eventId);
  const isThere = useIsThere();
  const [picks, write] = useSketch(sketch);

  const resolve = ({ visibilitySelections, known = stored }: Picks = {}, invited: Selections = stored) => {
    const present = withNews(visibilitySelections ?? (eventId ? invited : opening), known, invited);
    const gone = without(present, invited).filter(selection => !isThere(selection));

    return without(present, gone);
  };

  /** From what is ticked by then, so that the rows keep their handler. */
  const change = (changeFrom: (present: Selections) => Selections) => {
    const latest = sketch.read();
    const visibilitySelections = changeFrom(resolve(latest));
    write({ ...latest, visibilitySelections, ...(eventId && { known: stored }) });
  };

  return {
    stored,
    selections: resolve(picks),
    picksOn: (newest: Selections) => resolve(picks, newest),
    change,
  };
};
