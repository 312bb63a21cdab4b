import { EDirectoryRole, EDirectoryType } from '../../constants';
import { makeDirectory, makeFamilyMember } from '../testing/factories';
import { staffRoles } from './directoryRoles';
import { getHeldRoles } from './heldRoles';

const { STAFF_ROOT, STAFF_TERMINAL } = EDirectoryRole;

const map = {
  1: makeDirectory({ id: 1, name: 'alder school', isMacroDir: true }),
  2: makeDirectory({ id: 2, name: 'staff', parentDir: 1, directoryType: EDirectoryType.STAFF_ONLY }),
  3: makeDirectory({ id: 3, name: 'Room 4', parentDir: 1 }),
};

const holder = (name: string, ...ids: number[]) =>
  makeFamilyMember({
    name,
    directoryRoles: ids.map(directory => ({
      directory,
      type: directory === 1 ? STAFF_ROOT : STAFF_TERMINAL,
    })),
  });

it.each([
  ['drops the staff beside a class', [holder('Ada', 2), holder('Bo', 3)], ['Bo'], ['Room 4 (Alder school)']],
  [
    'keeps the staff beside the root',
    [holder('Ada', 1, 2)],
    ['Ada'],
    ['Staff (Alder school)', 'alder school'],
  ],
  [
    'names each once',
    [holder('Bo', 3), holder('Ada', 3), holder('Bo', 3)],
    ['Ada', 'Bo'],
    ['Room 4 (Alder school)'],
  ],
  ['passes over unknown communities', [holder('Ada', 99)], [], []],
])('%s', (_, members, names, labels) => {
  expect(getHeldRoles(members, staffRoles, map)).toEqual({ names, labels });
});
