import { createOnce } from '../../../services';
import type { AppThunk } from '../../../store';
import { showAlert } from '../../../store/actions';
import { formatEventDateLine, type ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import { toastMs, type Sketch } from '../../../utils';

type Accept<Choice> = (choice: Choice, key: string) => AppThunk<Promise<ResolvedCareTool | null>>;

const a10yIdsOf = (tool: ResolvedCareTool) =>
  'requestA10y' in tool ? [tool.requestA10y, tool.offerA10y] : 'a10y' in tool ? [tool.a10y] : [];

/** Says yes, however often the button is pressed. */
export const acceptOnce =
  <Choice>(sketch: Sketch, choice: Choice, accept: Accept<Choice>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isRepeated = !!sketch.getAttempt().request;
    const accepted = await createOnce(sketch, choice, {
      create: (first, key) => dispatch(accept(first, key)),
      // An earlier choice may have arrived, and the other family counts on it: the parent has to know which one holds.
      correct: async tool => {
        const times = (tool ? a10yIdsOf(tool) : [])
          .flatMap(id => select.availabilities.byId(getState(), id) ?? [])
          .map(formatEventDateLine);
        dispatch(
          showAlert({
            type: 'info',
            duration: toastMs.long,
            message: `You said yes to ${times.join(' and ')}`,
          }),
        );
      },
    });
    // The first yes had arrived after all, and has been called off since.
    if (isRepeated && accepted && !a10yIdsOf(accepted).some(Boolean)) {
      sketch.end();
      await dispatch(acceptOnce(sketch, choice, accept));
    }
  };
