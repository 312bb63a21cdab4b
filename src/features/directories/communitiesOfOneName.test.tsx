import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { renderInStack } from '../../components/testing/renderInStack';
import { EDirectoryRole } from '../../constants';
import { invitationQuestion } from '../../routing';
import { makeDirectory, makeUser } from '../../store/testing/factories';
import { GroupMembership } from '../profile/ChildCommunities/GroupMembership';
import { DirectoryRoleManager } from '../profile/DirectoryRoleManager/DirectoryRoleManager';
import { DirectorySelectionForCopyingNewsletterEmailScreen } from './DirectorySelectionForCopyingNewsletterEmailScreen/DirectorySelectionForCopyingNewsletterEmailScreen';
import { DirectorySelectionScreen } from './DirectorySelectionScreen/DirectorySelectionScreen';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const grades = ['Grade 1', 'Grade 2'].map(name => makeDirectory({ name, isMacroDir: true }));
const classes = grades.map(({ id }) => makeDirectory({ name: 'Class A', parentDir: id }));
const user = makeUser({ directories: [...grades, ...classes] });

const roles = {
  directoryRole: EDirectoryRole.PARENT_LEADER,
  userDirectoryRoles: [],
  setDirectoryRoles: () => {},
  title: '',
  description: '',
};

it.each<[string, ComponentType]>([
  ['where to invite a family', DirectorySelectionScreen],
  ['whose e-mail address to copy', DirectorySelectionForCopyingNewsletterEmailScreen],
  ['where a child belongs', () => <GroupMembership callback={() => {}} />],
  ['where a role is held', () => <DirectoryRoleManager {...roles} />],
])('the list of %s tells two classes of one name apart', (_, List) => {
  renderInStack(List, { user }, invitationQuestion);

  expect(screen.getAllByText(/^Class A/).map(({ props }) => props.children)).toEqual([
    'Class A (Grade 1)',
    'Class A (Grade 2)',
  ]);
});
