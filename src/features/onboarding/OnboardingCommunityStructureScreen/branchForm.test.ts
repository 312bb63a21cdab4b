import { EDirectoryType } from '../../../constants';
import { toPath } from './branchForm';

it.each([
  [EDirectoryType.TEAM, true, ['Oak', 'Ballet', 'Reds']],
  [EDirectoryType.PRESCHOOL, false, ['Oak', 'Reds']],
  [EDirectoryType.ELEMENTARY, null, ['Oak', 'Ballet', 'Reds']],
] as const)('gives the branch of type %s whose grouping question was answered %s', (type, answer, path) => {
  expect(
    toPath(' Oak ', {
      type,
      terminalName: 'Reds ',
      terminalOpportunitySize: '18',
      multipleClassesPerAgeGroup: answer,
      multipleClassPerAgeGroupMacroName: 'Ballet',
    }),
  ).toEqual(path);
});
