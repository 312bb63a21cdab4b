import { CommunityFyiAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { communityFyiSlice } from '../../../store/slices';
import { makeCommunityFyi } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { Sketch } from '../../../utils';
import { getFormMode } from './formMode';
import { getDefaultValues, type FyiValues } from './formValues';
import { saveFyi } from './saveFyi';

jest.mock('../../../store/store', () => ({}));

type Press = { title: string; isForAll: boolean };

const before = ['Soccer', 'Soccer', 'NO soccer'];

it.each<[string, Press, Press, { isLost?: boolean; byOther?: string }, string[]]>([
  [
    'all, then as it was for one',
    { title: 'Football', isForAll: true },
    { title: 'Soccer', isForAll: false },
    {},
    before,
  ],
  [
    'all, then as it was for all',
    { title: 'Football', isForAll: true },
    { title: 'Soccer', isForAll: true },
    {},
    before,
  ],
  [
    'all, which never arrived, then as it was for all',
    { title: 'Football', isForAll: true },
    { title: 'Soccer', isForAll: true },
    { isLost: true },
    before,
  ],
  [
    'all, then for one alone',
    { title: 'Football', isForAll: true },
    { title: 'Football', isForAll: false },
    {},
    ['Football', 'Soccer', 'NO soccer'],
  ],
  [
    'one, then as it was for all',
    { title: 'Football', isForAll: false },
    { title: 'Soccer', isForAll: true },
    {},
    before,
  ],
  [
    'one, then another for all',
    { title: 'Football', isForAll: false },
    { title: 'Rugby', isForAll: true },
    {},
    ['Rugby', 'Rugby', 'Rugby'],
  ],
  [
    'all, then as it was, though another phone has changed one',
    { title: 'Football', isForAll: true },
    { title: 'Soccer', isForAll: false },
    { byOther: 'Chess' },
    ['Soccer', 'Chess', 'NO soccer'],
  ],
])(
  'a series whose name was saved without an answer for %s',
  async (_, first, second, { isLost, byOther }, expected) => {
    let held = before.map((title, place) =>
      makeCommunityFyi({ id: place + 1, title, startDate: `2031-03-0${place + 1}`, recurrenceInfo: 'daily' }),
    );
    const store = makeStore({ communityFyis: held });
    const write = (id: number, title: string, isForAll?: boolean) => {
      held = held.map(fyi =>
        isForAll || fyi.id === id ? { ...fyi, title, _nsVersion: fyi._nsVersion + 1 } : fyi,
      );
    };
    const hear = async () => {
      store.dispatch(
        communityFyiSlice.actions.setCommunityFyis(held, select.communityFyis.data(store.getState())),
      );
    };
    jest.spyOn(CommunityFyiAction, 'fetchCommunityFyis').mockReturnValue(hear);
    const update = jest.spyOn(CommunityFyiAction, 'updateFyi').mockImplementation(
      (id, { title = '', shouldUpdateRecurrentSeries }) =>
        async () =>
          write(id, title, shouldUpdateRecurrentSeries),
    );
    const sketch = new Sketch<Partial<FyiValues>>();
    const press = ({ title, isForAll }: Press) => {
      const fyi = select.communityFyis.byId(store.getState(), 1);
      const values = { ...getDefaultValues(fyi, 1), title };
      return store.dispatch(
        saveFyi(
          { sketch, mode: getFormMode(fyi), fyi, values, shouldUpdateRecurrentSeries: isForAll },
          { close: () => {} },
        ),
      );
    };

    update.mockImplementationOnce((id, { title = '' }) => async () => {
      if (!isLost) write(id, title, first.isForAll);
      throw new Error('Network Error');
    });
    await expect(press(first)).rejects.toThrow('Network Error');
    if (byOther) write(2, byOther);
    await press(second);

    expect(held.map(({ title }) => title)).toEqual(expected);
  },
);
