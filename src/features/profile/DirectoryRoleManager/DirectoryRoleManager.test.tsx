import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { EDirectoryRole, EDirectoryType } from '../../../constants';
import { SheetRegistry } from '../../../routing';
import { BackendService } from '../../../services';
import { makeDirectory, makeFamilyMember, makeFriendship, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import type { DirectoryRole } from '../../../types';
import { GlobalSpinner } from '../../../utils';
import { DirectoryRoleManager } from './DirectoryRoleManager';
import { EditDirectoryRolesSheet } from './EditDirectoryRolesSheet';

const { AI_BUDDY, PARENT_LEADER } = EDirectoryRole;
const { ALUMNI, ELEMENTARY, STAFF_ONLY } = EDirectoryType;

type SheetProps = { onBeforeShow: (payload: object) => void; children: ReactNode; footer: ReactNode };

const MockOpenSheet = ({ onBeforeShow, children, footer }: SheetProps) => {
  useEffect(() => onBeforeShow({ directoryRole: AI_BUDDY }), [onBeforeShow]);
  return (
    <>
      {children}
      {footer}
    </>
  );
};

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('../../../components/HalfSheet/RegularSheet', () => ({
  RegularSheet: (props: SheetProps) => <MockOpenSheet {...props} />,
}));

const directories = Object.entries({ Full: ELEMENTARY, Alumni: ALUMNI, Staff: STAFF_ONLY }).map(
  ([name, directoryType], index) => makeDirectory({ id: index + 1, name, directoryType }),
);
const buddyRole = { directory: 1, type: AI_BUDDY };
const leaderRole = { directory: 1, type: PARENT_LEADER };
const member = makeFamilyMember({ matchesAccessToken: true, directoryRoles: [buddyRole] });
const user = makeUser({ directories, familyMembers: [member] });

const show = (element: ReactNode) => {
  const friends = [1, 2].map(() =>
    makeFriendship({ directories, familyMembers: [makeFamilyMember({ directoryRoles: [buddyRole] })] }),
  );

  return render(<Provider store={makeStore({ user, friends })}>{element}</Provider>);
};

const showCard = (role: EDirectoryRole, roles: DirectoryRole[]) => {
  const setRoles = jest.fn();
  show(
    <DirectoryRoleManager
      directoryRole={role}
      userDirectoryRoles={roles}
      setDirectoryRoles={setRoles}
      title="Role"
      description=""
    />,
  );

  return setRoles;
};

const box = (name: string) => screen.queryByRole('checkbox', { name });

it.each([
  [AI_BUDDY, { Full: true, Staff: false, Alumni: undefined }],
  [PARENT_LEADER, { Full: false, Staff: undefined, Alumni: undefined }],
])('offers the role %s where it can be taken', (role, areDisabled) => {
  showCard(role, []);

  for (const [name, isDisabled] of Object.entries(areDisabled)) {
    expect(box(name)?.props.accessibilityState.disabled).toBe(isDisabled);
  }
});

it('lets a buddy leave a full community, and keeps other roles there', () => {
  const setRoles = showCard(AI_BUDDY, [leaderRole, buddyRole]);
  fireEvent.press(box('Full')!);

  expect(setRoles).toHaveBeenCalledWith([leaderRole]);
});

it('ends the spinner although the sheet is gone before it has hidden', async () => {
  jest.spyOn(SheetRegistry, 'hide').mockReturnValue(new Promise(() => {}));
  jest.spyOn(BackendService, 'removeDirectoryRole').mockResolvedValue(member);
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const onEnd = jest.fn();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(run => run().then(onEnd));
  const { unmount } = show(<EditDirectoryRolesSheet />);

  fireEvent.press(box('Full')!);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Update' })));
  expect(onEnd).not.toHaveBeenCalled();

  unmount();
  await act(async () => {});
  expect(onEnd).toHaveBeenCalled();
});
