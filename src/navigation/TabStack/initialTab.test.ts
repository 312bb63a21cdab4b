import { allDirectories, EDirectoryType } from '../../constants';
import { makeDirectory, makeUser } from '../../store/testing/factories';
import { EUserDataSource, type Directory } from '../../types';
import { initialTab } from './initialTab';

const school = makeDirectory({ id: 1, isMacroDir: true, directoryCreator: 7, joinedTs: '2026-03-02' });
const classroom = makeDirectory({
  id: 2,
  parentDir: 1,
  directoryCreator: 7,
  joinedTs: '2026-03-02',
  enableCalendarNux: true,
});
const olderClub = makeDirectory({ id: 3, directoryType: EDirectoryType.TEAM, joinedTs: '2025-09-01' });

type Case = {
  directories?: Directory[];
  dataSource?: EUserDataSource;
  selected?: Parameters<typeof initialTab>[0]['selected'];
};

const tabFor = ({
  directories = [olderClub, school, classroom],
  dataSource = EUserDataSource.NEW_DIRECTORY_CREATION,
  selected = allDirectories,
}: Case) =>
  initialTab({
    user: makeUser({ id: 7, dataSource, directories }),
    selected,
    terminals: directories.filter(({ isMacroDir }) => !isMacroDir),
    selectedTree: [school, classroom],
  });

it.each<[string, string, Case]>([
  ['feed', 'the creator of a class whose calendar is not set up', {}],
  ['feed', 'the same with the own class selected', { selected: classroom }],
  ['directory', 'anybody who was invited', { dataSource: EUserDataSource.INVITE }],
  ['directory', 'a creator who looks at another community', { selected: olderClub }],
  [
    'directory',
    'a creator whose calendar is taken care of',
    { directories: [school, { ...classroom, aiBuddyCount: 2 }] },
  ],
  ['directory', 'a creator whose newest root is another one', { directories: [olderClub] }],
  ['directory', 'a family without any community', { directories: [] }],
])('starts on the %s for %s', (tab, _, situation) => {
  expect(tabFor(situation)).toBe(tab);
});
