import { EDirectoryType } from '../../constants';
import type { Directory } from '../../types';
import { indexById } from '../../utils';
import { makeDirectory } from '../testing/factories';
import { getCommunityName, getCommunityNameWithRoot } from './index';

const grouping = (name: string, parentDir: number | null = null) =>
  makeDirectory({ name, parentDir, isMacroDir: true });
const classIn = ({ id }: Directory, name = 'Class A') => makeDirectory({ name, parentDir: id });
const staffOf = ({ id }: Directory) =>
  makeDirectory({ name: 'staff', parentDir: id, directoryType: EDirectoryType.STAFF_ONLY });

const [alder, birch] = [grouping('alder'), grouping('Birch')];
const [first, second, firstOfBirch] = [
  grouping('Grade 1', alder.id),
  grouping('Grade 2', alder.id),
  grouping('Grade 1', birch.id),
];
const levels = [alder, birch, first, second, firstOfBirch];

it.each([
  ['the grade', [classIn(first), classIn(second)], ['Class A (Grade 1)', 'Class A (Grade 2)']],
  ['the school', [classIn(first), classIn(firstOfBirch)], ['Class A (alder)', 'Class A (Birch)']],
  [
    'both',
    [classIn(first), classIn(second), classIn(firstOfBirch)],
    ['Class A (Grade 1, alder)', 'Class A (Grade 2)', 'Class A (Grade 1, Birch)'],
  ],
  ['whatever its depth', [classIn(first), classIn(alder)], ['Class A (Grade 1)', 'Class A (alder)']],
  [
    'whatever its case',
    [classIn(first), classIn(second, 'class a')],
    ['Class A (Grade 1)', 'class a (Grade 2)'],
  ],
  [
    'nothing',
    [classIn(first), classIn(second, 'Class B'), classIn(first, 'Grade 1')],
    ['Class A', 'Class B', 'Grade 1'],
  ],
])('%s tells communities of one name apart', (_, communities, names) => {
  const map = indexById([...levels, ...communities]);

  expect(communities.map(community => getCommunityName(community, map))).toEqual(names);
});

it('names the others beside a community that came without its name', () => {
  const nameless = { ...classIn(first), name: undefined } as unknown as Directory;
  const map = indexById([...levels, nameless, classIn(second)]);

  expect(Object.values(map).map(community => getCommunityName(community!, map))).toContain('Class A');
});

it.each([
  [
    [classIn(first), classIn(second)],
    ['Class A (Grade 1, Alder)', 'Class A (Grade 2, Alder)'],
  ],
  [
    [classIn(alder), classIn(birch)],
    ['Class A (Alder)', 'Class A (Birch)'],
  ],
  [
    [staffOf(alder), classIn(first)],
    ['Staff', 'Class A (Alder)'],
  ],
  [
    [staffOf(alder), staffOf(birch)],
    ['Staff (Alder)', 'Staff (Birch)'],
  ],
])('%#: names the school as well, and that of its staff only to tell them apart', (communities, names) => {
  const map = indexById([...levels, ...communities]);

  expect(communities.map(community => getCommunityNameWithRoot(community, map, true))).toEqual(names);
});
