import { EDirectorySourceType, EDirectoryType } from '../../constants';
import type { CommunityStructure } from './CommunityStructure';
import { getBaseCommunityStructureForPreSchoolAndTeam } from './communityTrees';
import { getNamedNodes, isReadyForSetup, nameNode, removeNode } from './structureEditing';
import { getTreeSetup } from './structureSetup';

const named = (tree: CommunityStructure, name: string) => tree.traverse().find(node => node.name === name)!;

/** Each step types a name into the open slot under a named node. */
const draw = (isFlat: boolean, ...steps: [parent: string, name: string][]) =>
  steps.reduce(
    (tree, [parent, name]) => nameNode(tree, named(tree, parent).children.at(-1)!.id, name).structure,
    getBaseCommunityStructureForPreSchoolAndTeam('Oak', isFlat, EDirectoryType.PRESCHOOL),
  );

const outline = (tree: CommunityStructure) =>
  tree.traverse().map(node => '-'.repeat(node.level() - 1) + (node.name || '?'));

it('keeps one open slot in every grouping, and one for the next grouping', () => {
  const empty = draw(false, ['Oak', 'Twos']);
  expect([outline(empty), isReadyForSetup(empty)]).toEqual([['Oak', '-Twos', '--?'], false]);
  expect(outline(removeNode(empty, named(empty, 'Twos')))).toEqual(['Oak', '-?', '--?']);

  const tree = draw(false, ['Oak', 'Twos'], ['Twos', ' Reds '], ['Twos', 'Blues']);
  expect(outline(tree)).toEqual(['Oak', '-Twos', '--Reds', '--Blues', '--?', '-?', '--?']);
  expect(isReadyForSetup(tree)).toBe(true);

  const cleared = removeNode(tree, named(tree, 'Twos'));
  expect([outline(cleared), isReadyForSetup(cleared)]).toEqual([['Oak', '-?', '--?'], false]);
});

it.each([
  ['  ', undefined],
  ['Reds ', undefined],
  [' R ', 'Community name must be at least 2 characters'],
  ['REDS', 'Community name cannot be repeated'],
  ['blues', 'Community name cannot be repeated'],
])('leaves "Reds" as it is when "%s" is typed over it', (text, error) => {
  const tree = draw(true, ['Oak', 'Reds'], ['Oak', 'Blues']);
  const result = nameNode(tree, named(tree, 'Reds').id, text);

  expect(result.structure).toBe(tree);
  expect(result.error).toBe(error);
});

it('applies an edit once, although it is reported twice', () => {
  const tree = draw(true);
  const { id } = tree.root.children[0]!;
  const again = nameNode(nameNode(tree, id, 'Reds').structure, id, 'Reds');

  expect([outline(again.structure), again.error]).toEqual([['Oak', '-Reds', '-?'], undefined]);
});

it('sends paths in the order of the tree, and tells classes of one name apart', () => {
  const nodes = getNamedNodes(
    draw(false, ['Oak', 'Twos'], ['Twos', 'Reds'], ['Twos', 'Blues'], ['Oak', 'Threes'], ['Threes', 'Reds']),
  );
  const origin = { zipcode: '97205', sourceType: EDirectorySourceType.APP_SELF_FORMING };

  expect(getTreeSetup(nodes, [nodes[5]!, nodes[3]!], undefined, origin).subdirectoriesWithMembership).toEqual(
    [
      ['Oak', 'Twos', 'Blues'],
      ['Oak', 'Threes', 'Reds'],
    ],
  );
});
