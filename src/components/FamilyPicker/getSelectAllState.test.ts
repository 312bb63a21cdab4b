import { ERadioState } from '../Radio/Tristate';
import { getSelectAllState } from './getSelectAllState';

jest.mock('../../store/store', () => ({}));

it.each([
  [[1, 2, 3], [3, 1, 2], ERadioState.SELECTED],
  [[1, 2], [1, 2, 9], ERadioState.SELECTED],
  [[1, 2, 3], [1, 8, 9], ERadioState.UNDETERMINED],
  [[1, 2, 3], [7, 8, 9], ERadioState.NOT_SELECTED],
])('the box over %j with %j chosen', (open, chosen, state) => {
  expect(getSelectAllState(open, chosen)).toBe(state);
});
