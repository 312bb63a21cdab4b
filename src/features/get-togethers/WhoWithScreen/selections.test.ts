import { ERadioState } from '../../../components';
import { areSameSelections, getSelectAllState, withNews, withRowTicked } from './selections';

jest.mock('../../../store/store', () => ({}));

// The whole kit would start the app's store, which looks for the device's storage.
jest.mock('../../../components', () => jest.requireActual('../../../components/Radio/Tristate'));

const families = (ids: number[]) => ids.map(user => ({ user }));

it.each([
  [[1, 2, 3], [3, 1, 2], ERadioState.SELECTED],
  [[1, 2, 3], [4, 5, 6], ERadioState.UNDETERMINED],
  [[1, 2], [1, 2, 3], ERadioState.UNDETERMINED],
  [[], [1], ERadioState.UNDETERMINED],
  [[], [], ERadioState.NOT_SELECTED],
])('the box over %j with %j selected', (listed, selected, state) => {
  expect(getSelectAllState(families(listed), families(selected))).toBe(state);
});

it('takes a child out by its family’s row, and tells the child from the family', () => {
  const stored = [{ user: 1, familyMember: 11 }, { user: 2 }];
  const retick = (user: number) => withRowTicked(withRowTicked(stored, { user }, false), { user }, true);

  expect(retick(1)).toEqual(families([2, 1]));
  expect([areSameSelections(retick(1), stored), areSameSelections(retick(2), stored)]).toEqual([false, true]);
});

it('follows a family that leaves and one that is invited while the host is choosing', () => {
  const [opened, chosen, now] = [
    [1, 2, 3],
    [1, 2, 4],
    [2, 3, 5],
  ].map(families);

  expect(withNews(chosen!, opened!, now!)).toEqual(families([2, 4, 5]));
});
