import { renderHook } from '@testing-library/react-native';

import { EWhereType } from '../../constants';
import { useDirectoryAvailability } from './useDirectoryAvailability';

const { FOOTLOOSE } = EWhereType;
const [self, listed, stranger] = [1, 2, 3];
const invited = [{ user: { id: listed, familyName: 'Osei', hash: '' } }];

it.each([
  ['a listed family hosts', { user: listed, whereIrl: FOOTLOOSE }, [FOOTLOOSE]],
  ['we invite one', { user: self, whereIrl: FOOTLOOSE, visibilitySelections: invited }, [FOOTLOOSE]],
  ['another invites one', { user: stranger, whereIrl: FOOTLOOSE, visibilitySelections: invited }, []],
  ['no kind of place is known', { user: listed }, []],
])('names each kind of place once when %s', (_, event, places) => {
  const { result } = renderHook(() =>
    useDirectoryAvailability([{ id: 7 }, { id: 8 }], [event, event], { 7: [{ id: listed }] }, self),
  );

  expect(result.current).toEqual({ 7: places, 8: [] });
});
