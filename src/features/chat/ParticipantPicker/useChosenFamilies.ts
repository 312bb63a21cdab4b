import { useSketch } from '../../../hooks';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { Sketch } from '../../../utils';

/** What has been begun of a new chat, or of a change to one. */
export type ChatChanges = { chosenIds?: readonly number[]; topic?: string };

/** The families that were ticked and still exist, in the order of choosing. They outlive their screen. */
export const useChosenFamilies = (sketch: Sketch<ChatChanges>) => {
  const friends = useAppSelector(select.friends.map);
  const [{ chosenIds = [] } = {}] = useSketch(sketch);

  /** Starts from the choices of this moment: an invitation reports its family long after it was opened. */
  const change = (getIds: (chosenIds: readonly number[]) => readonly number[]) => {
    const { chosenIds: ids = [], ...others } = sketch.read() ?? {};
    sketch.write({ ...others, chosenIds: getIds(ids) });
  };

  return [chosenIds.filter(id => id in friends), change] as const;
};
