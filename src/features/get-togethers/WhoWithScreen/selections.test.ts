import { areSameSelections, withListTicked, withNews, withRowTicked } from './selections';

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

it('follows a family that leaves and one that is invited while the host is choosing', () => {
  const [opened, chosen, now] = [
    [1, 2, 3],
    [1, 2, 4],
    [2, 3, 5],
  ].map(families);

  expect(withNews(chosen!, opened!, now!)).toEqual(families([2, 4, 5]));
});
