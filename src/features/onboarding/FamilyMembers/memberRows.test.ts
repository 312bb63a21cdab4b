import { BackendService } from '../../../services';
import { selectFamilyMembersAsArray } from '../../../store/selectors';
import { OnboardingActions, userSlice } from '../../../store/slices';
import { makeChild, makeFamilyMember, makeUser } from '../../../store/testing/factories';
import { makeHttpError } from '../../../store/testing/makeHttpError';
import { makeStore } from '../../../store/testing/store';
import {
  beginVisit,
  canBeSaved,
  leaveRow,
  patchRow,
  renameRow,
  saveRows,
  seedStoredMembers,
} from './memberRows';

const ada = makeFamilyMember({ id: 12, name: 'Ada' });
const kim = makeChild({ id: 11, name: 'Kim', photoUrl: null });

const visit = () => {
  const { dispatch, getState } = makeStore();
  dispatch(userSlice.actions.updateLocalUser({ id: 1, familyMembers: [ada, kim], _nsVersion: 5 }));
  dispatch(beginVisit());
  const rows = () => selectFamilyMembersAsArray(getState());

  return {
    dispatch,
    rows,
    newChild: rows()[2]!.key,
    names: () => rows().map(({ type, name }) => `${type}:${name}`),
    pickPhoto: (key: string) => dispatch(patchRow(key, () => ({ photoUrl: 'file:///cat' }))),
    save: () => dispatch(saveRows(async () => 'cat.jpg')),
  };
};

const mockWrites = () => {
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser({ id: 1, _nsVersion: 1 }) as never);

  return {
    create: jest
      .spyOn(BackendService, 'addFamilyMember')
      .mockImplementation(async ({ name }) => makeChild({ name, _nsVersion: 7 })),
    update: jest.spyOn(BackendService, 'updateFamilyMember').mockImplementation(async (id, { name }) => ({
      ...(id === ada.id ? ada : kim),
      name: name!,
      _nsVersion: 6,
    })),
  };
};

afterEach(() => jest.restoreAllMocks());

it('opens one empty row under a row that was named, and brings no removed row back', () => {
  const { dispatch, names, newChild } = visit();
  dispatch(renameRow(newChild, 'Bo'));
  dispatch(leaveRow(newChild));
  dispatch(leaveRow(newChild));
  expect(names()).toEqual(['C:Kim', 'A:Ada', 'C:Bo', 'A:', 'C:']);

  dispatch(OnboardingActions.removeFamilyMember({ member: { key: newChild } }));
  dispatch(leaveRow(newChild));
  dispatch(patchRow(newChild, () => ({ photoFilename: 'late.jpg' })));
  expect(names()).toEqual(['C:Kim', 'A:Ada', 'A:', 'C:']);
});

it.each([
  ['', false],
  ['  ', false],
  ['K', false],
  ['Kimberly-Charlotte', false],
  ['Ki ', true],
])('with a stored member named "%s", saving is possible: %s', (name, isPossible) => {
  const { dispatch, rows } = visit();
  dispatch(renameRow('11', name));

  expect(canBeSaved(rows())).toBe(isPossible);
});

it('is not stopped by a stored name that is too long, but left alone', () => {
  const { dispatch, rows } = visit();
  const invited = { ...ada, name: 'Marie-Antoinette' };
  dispatch(userSlice.actions.updateLocalUser({ familyMembers: [invited], _nsVersion: 6 }));
  dispatch(beginVisit());
  dispatch(leaveRow('12'));
  expect(canBeSaved(rows())).toBe(true);

  dispatch(renameRow('12', 'Marie-Antoinettes'));
  expect(canBeSaved(rows())).toBe(false);
});

it('saves new names as typed, and the photo of a row whose name was typed back', async () => {
  const { create, update } = mockWrites();
  const { dispatch, newChild, pickPhoto, save } = visit();
  pickPhoto('11');
  dispatch(renameRow('11', 'Kimi'));
  dispatch(renameRow('11', 'Kim'));
  dispatch(renameRow(newChild, 'Bo '));
  await save();

  expect(update.mock.calls).toStrictEqual([[11, { photoFilename: 'cat.jpg' }]]);
  expect(create.mock.calls).toStrictEqual([[{ name: 'Bo ', type: 'C' }, expect.any(String)]]);

  await save();
  expect([...update.mock.calls, ...create.mock.calls]).toHaveLength(2);
});

it('takes a name back that went out without an answer', async () => {
  const { update } = mockWrites();
  update.mockRejectedValueOnce(new Error('lost'));
  const { dispatch, save } = visit();
  dispatch(renameRow('11', 'Kimi'));
  await expect(save()).rejects.toThrow('lost');
  dispatch(renameRow('11', 'Kim'));
  await save();

  expect(update.mock.calls).toEqual([
    [11, { name: 'Kimi' }],
    [11, { name: 'Kim' }],
  ]);
});

it('keeps names and photos when one update fails and the other changes the household', async () => {
  const { create, update } = mockWrites();
  update.mockRejectedValueOnce(makeHttpError(400));
  const { dispatch, names, newChild, pickPhoto, rows, save } = visit();
  pickPhoto('11');
  dispatch(renameRow('11', 'Kimi'));
  dispatch(renameRow('12', 'Adele'));
  dispatch(renameRow(newChild, 'Bo'));

  await expect(save()).rejects.toThrow('400');
  dispatch(seedStoredMembers());

  expect(names()).toEqual(['C:Kimi', 'A:Adele', 'C:Bo', 'A:']);
  expect(rows()[0]?.photoUrl).toBe('file:///cat');
  expect(create).not.toHaveBeenCalled();
});

it('keeps the result of each new member when a later one fails', async () => {
  const { create } = mockWrites();
  create.mockImplementationOnce(async () => makeChild({ id: 20, name: 'Bo', _nsVersion: 7 }));
  create.mockRejectedValueOnce(new Error('lost'));
  const { dispatch, names, newChild, rows, save } = visit();
  dispatch(renameRow(newChild, 'Bo'));
  dispatch(leaveRow(newChild));
  dispatch(renameRow(rows().at(-1)!.key, 'Cleo'));

  await expect(save()).rejects.toThrow('lost');
  expect(names()).toEqual(['C:Kim', 'A:Ada', 'C:Bo', 'A:', 'C:Cleo']);
  await save();

  expect(create.mock.calls.map(([{ name }]) => name)).toEqual(['Bo', 'Cleo', 'Cleo']);
  expect(create.mock.calls[2]![1]).toBe(create.mock.calls[1]![1]);
});

it('lets a stored name be that no family could type', () => {
  const { dispatch, rows } = visit();
  const marie = makeFamilyMember({ id: 13, name: 'Marie-Antoinette' });
  dispatch(userSlice.actions.updateLocalUser({ familyMembers: [ada, kim, marie], _nsVersion: 6 }));
  dispatch(beginVisit());
  dispatch(leaveRow('13'));
  expect(canBeSaved(rows())).toBe(true);

  for (const name of ['Marie-Antoinett', 'Marie-Antoinette']) dispatch(renameRow('13', name));
  expect(canBeSaved(rows())).toBe(true);
});
