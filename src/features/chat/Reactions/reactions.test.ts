import { getListedReactions, getPills, getTabs, type PostReaction } from './reactions';

const SELF = 1;

/** The later in the list, the older. */
const react = (...entries: [text: string, userId: number][]) =>
  entries.map(
    ([text, id], index) =>
      ({
        id: index,
        postId: 5,
        text,
        createdTs: `2026-05-14T12:0${9 - index}:00Z`,
        fromUser: { id, familyName: `Family ${id}` },
      }) as PostReaction,
  );

it.each([
  ['only the own one', react(['👍', SELF]), ['👍 You']],
  ['one other', react(['👍', 2]), ['👍 Family 2']],
  ['several others, the newest named', react(['❤️', 2], ['👍', 3], ['❤️', 4]), ['❤️👍 Family 2 + 2']],
  [
    'three emojis at most',
    react(['👍', SELF], ['❤️', 2], ['😂', 3], ['😮', 4], ['🙏', 5]),
    ['👍 You', '❤️😂😮 Family 2 + 3'],
  ],
  ['a family that is not known', [{ ...react(['👍', 2])[0]!, fromUser: undefined }], ['👍']],
])('sums up %s', (_, reactions, pills) => {
  expect(getPills(reactions, SELF)).toEqual(pills);
});

it('lists the own reaction first and the others by name, on a tab for all and one for each emoji', () => {
  const reactions = react(['❤️', 4], ['👍', 3], ['❤️', SELF]);
  const listed = (emoji?: string) =>
    getListedReactions(reactions, emoji, SELF).map(({ fromUser }) => fromUser?.id);

  expect(getTabs(reactions).map(({ title }) => title)).toEqual(['All 3', '❤️ 2', '👍 1']);
  expect([listed(), listed('❤️')]).toEqual([
    [SELF, 3, 4],
    [SELF, 4],
  ]);
});
