import { areSameSelections, picksOf, withListTicked, withPicks, withRowTicked } from './selections';

const families = (ids: number[]) => ids.map(user => ({ user }));

it('ticks and clears the listed families, and leaves those of other communities alone', () => {
  const invited = [{ user: 1, familyMember: 11 }, { user: 1, familyMember: 12 }, { user: 9 }];
  const listed = families([1, 2]);

  expect(withListTicked(invited, listed, true)).toEqual([...invited, { user: 2 }]);
  expect(withListTicked(invited, listed, false)).toEqual([{ user: 9 }]);
});

it('takes a child out by its family’s row, and tells the child from the family', () => {
  const stored = [{ user: 1, familyMember: 11 }, { user: 2 }];
  const retick = (user: number) => withRowTicked(withRowTicked(stored, { user }, false), { user }, true);

  expect(retick(1)).toEqual(families([2, 1]));
  expect([areSameSelections(retick(1), stored), areSameSelections(retick(2), stored)]).toEqual([false, true]);
});

it.each([
  ['what has changed meanwhile', [1, 2, 4], [[1, 2, 3]], [2, 3, 5], [2, 5, 4]],
  ['a save without an answer that left one out', [1, 2], [[1, 2], [1]], [1, 5], [1, 5, 2]],
  ['a save without an answer that invited one', [1], [[1], [1, 3]], [1, 3, 5], [1, 5]],
])('puts the choice on top of %s', (_, chosen, known, newest, invited) => {
  expect(withPicks(families(newest), picksOf(families(chosen), known.map(families)))).toEqual(
    families(invited),
  );
});
