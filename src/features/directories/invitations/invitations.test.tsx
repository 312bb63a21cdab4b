import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle, useState } from 'react';
import { Button } from 'react-native';

import { Dialog, PortalHost } from '../../../components';
import { isScreenOpen, renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { messageComposer } from '../../../platform/messageComposer';
import { photoAlbum } from '../../../platform/photoAlbum';
import { BackendService } from '../../../services';
import { AppStateAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { makeDirectory, makeFriendship, makeUser } from '../../../store/testing/factories';
import { makeHttpError } from '../../../store/testing/makeHttpError';
import { TextUtil, Toast } from '../../../utils';
import { ConfirmJoiningDirectory } from '../DirectoryScreen/ConfirmJoiningDirectory';
import { useInviteLink } from '../DirectoryScreen/useInviteLink';
import { InviteContact } from '../InviteContact/InviteContact';
import { InviteContactForm } from '../InviteContactForm/InviteContactForm';
import { useAppImages } from '../InviteFamiliesYourselfScreen/useAppImages';
import { FriendCell } from '../tiles/FriendCell';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const directory = makeDirectory({ id: 1, name: '<b>Owls</b>' });
const user = makeUser({ id: 1, phone: '+12003000001', directories: [directory] });
const stranger = makeUser({ id: 7, familyName: 'Li', isActive: true, directories: [] });

const wait = () => act(() => jest.advanceTimersByTimeAsync(3000));

/** As they are read, without their markup. */
const toasts = () =>
  Toast.queue.map(({ props }) =>
    TextUtil.parseHtml(String(props?.message))
      .map(({ text }) => text)
      .join(''),
  );

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(BackendService, 'getFriend').mockRejectedValue(makeHttpError(404));
  Toast.queue.length = 0;
});

it.each([
  ['a family that is no friend yet', 'Li', 'Li'],
  ['one that has no name yet', '', '+1 200-300-0005'],
])('tells when "Add to group" fails for %s, and then that it worked', async (_, familyName, shown) => {
  jest
    .spyOn(BackendService, 'getRegisteredContacts')
    .mockResolvedValue({ registered: [{ ...stranger, familyName }] });
  jest
    .spyOn(BackendService, 'addExistingUserToDirectory')
    .mockRejectedValueOnce(makeHttpError(403, { userError: 'Not now.' }))
    .mockResolvedValue(undefined);
  renderInStack(InviteContact, { user }, { directoryId: directory.id });
  fireEvent.changeText(screen.getByLabelText('Add by phone number'), '2003000005');
  await wait();

  for (const isOpen of [true, false]) {
    press(`Add to group: ${shown}`);
    await wait();
    expect(isScreenOpen()).toBe(isOpen);
  }
  expect(toasts()).toEqual(['Not now.', `${shown} have been added to the group <b>Owls</b>`]);
});

it('keeps "Add to group" until its answer comes, also when the screen is opened anew', async () => {
  const family = { ...stranger, id: 8 };
  const lookUp = jest
    .spyOn(BackendService, 'getRegisteredContacts')
    .mockResolvedValue({ registered: [family] });
  jest
    .spyOn(BackendService, 'addExistingUserToDirectory')
    .mockRejectedValueOnce(new Error('Network Error'))
    .mockResolvedValue(undefined);
  const add = async () => {
    renderInStack(InviteContact, { user }, { directoryId: directory.id });
    fireEvent.changeText(screen.getByLabelText('Add by phone number'), '2003000005');
    await wait();
    press('Add to group: Li');
    await wait();
  };

  await add();
  screen.unmount();
  lookUp.mockResolvedValue({ registered: [{ ...family, directories: [directory] }] });
  await add();
  expect(isScreenOpen()).toBe(false);
});

it('ends the form when the message fails, since the account is made by then', async () => {
  jest.spyOn(BackendService, 'addNewUserToDirectory').mockResolvedValue(stranger);
  jest
    .spyOn(messageComposer, 'compose')
    .mockRejectedValue(Object.assign(new Error('No signal'), { code: 'Failed' }));
  const contact = { givenName: 'Mei', phoneNumbers: [{ formattedPhoneNumber: '+12003000005' }] };
  renderInStack(InviteContactForm, { user }, { directory, contact });
  await wait();

  press('Next');
  await wait();
  expect(isScreenOpen()).toBe(false);
  expect(toasts()).toEqual([expect.stringContaining('We bumbled that one')]);
});

it('keeps the selection and names the community as its link does when the refresh after joining fails', async () => {
  jest.spyOn(BackendService, 'addExistingUserToDirectory').mockResolvedValue(undefined);
  jest.spyOn(BackendService, 'getAllData').mockRejectedValue(new Error('offline'));
  const link = { directory_code: 'wrens', directory_id: '2', directory_name: '</h><b>Wrens</b>' };
  const Tab = () => (
    <PortalHost>
      <ConfirmJoiningDirectory
        branchParams={link}
        showDialog
        dismissDialog={() => {}}
        onAnswered={() => {}}
      />
    </PortalHost>
  );
  const store = renderInStack(Tab, { user });
  const selected = select.selfUser.selectedDirectory(store.getState());

  expect(screen.getByText('Joining </h><b>Wrens</b>')).toBeOnTheScreen();
  press('Yes');
  await wait();
  expect(toasts()).toEqual(['You were added to </h><b>Wrens</b>']);
  expect(select.selfUser.selectedDirectory(store.getState())).toBe(selected);
});

it('asks about the communities of two links one after the other, and once the open dialog has its answer', async () => {
  const saved: (() => void)[] = [];
  const join = jest
    .spyOn(BackendService, 'addExistingUserToDirectory')
    .mockImplementation(() => new Promise(resolve => saved.push(resolve)));
  jest.spyOn(BackendService, 'getAllData').mockRejectedValue(new Error('offline'));
  const Tab = () => {
    const [isOpen, setIsOpen] = useState(true);
    const close = () => setIsOpen(false);

    return (
      <PortalHost>
        <Dialog showDialog={isOpen} dismissDialog={close} onProceed={close} proceedButtonText="Discard" />
        <ConfirmJoiningDirectory {...useInviteLink()} />
      </PortalHost>
    );
  };
  const store = renderInStack(Tab, { user });
  const openLink = async (id: string, name: string) => {
    const link = { directory_code: name.toLowerCase(), directory_id: id, directory_name: name };
    act(() => void store.dispatch(AppStateAction.setTempVars({ branchParams: link })));
    await wait();
  };
  await openLink('2', 'Wrens');
  expect(screen.queryByText('Joining Wrens')).toBeNull();

  press('Discard');
  await wait();
  press('Yes');
  await openLink('3', 'Herons');
  expect(screen.queryByText('Joining Herons')).toBeNull();

  saved[0]?.();
  await wait();
  expect(screen.getByText('Joining Herons')).toBeOnTheScreen();
  press('Yes');
  expect(join).toHaveBeenLastCalledWith(1, { directoryByCode: 'herons' });
});

it('tells which community of two namesakes a link leads to when the family is in it already', () => {
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined);
  const grades = ['Grade 1', 'Grade 2'].map(name => makeDirectory({ name, isMacroDir: true }));
  const classes = grades.map(({ id }) => makeDirectory({ name: 'Class A', parentDir: id }));
  const Tab = () => <ConfirmJoiningDirectory {...useInviteLink()} />;
  const store = renderInStack(Tab, { user: { ...user, directories: [...grades, ...classes] } });
  const link = { directory_code: 'a2', directory_id: String(classes[1]!.id), directory_name: 'Class A' };
  act(() => void store.dispatch(AppStateAction.setTempVars({ branchParams: link })));

  expect(toasts()).toEqual(['You are already a member of Class A (Grade 2)']);
});

it('saves the pictures once, however often it is asked while they are drawn, and tells whether it did', async () => {
  const save = jest.spyOn(photoAlbum, 'save').mockResolvedValue();
  let grid = 'grid';
  const outcomes: boolean[] = [];
  const Screen = () => {
    const { gridShot, feedShot, saveScreenshots } = useAppImages();
    useImperativeHandle(gridShot, () => ({ capture: async () => grid }));
    useImperativeHandle(feedShot, () => ({ capture: async () => 'feed' }));

    return <Button title="Invite" onPress={async () => outcomes.push(await saveScreenshots())} />;
  };
  renderInStack(Screen);

  press('Invite');
  press('Invite');
  await wait();
  grid = '';
  press('Invite');
  await wait();
  expect(save.mock.calls.map(([picture]) => picture)).toEqual(['feed', 'grid']);
  expect(outcomes).toEqual([true, true, false]);
});

it('names no inviter whom the family does not know', () => {
  const friends = [makeFriendship({ id: 7, isActive: false, createdBy: 99, directories: [directory] })];
  renderInStack(() => <FriendCell userId={7} width={200} />, { user, friends });

  expect(screen.getByText('Invited by another family')).toBeOnTheScreen();
});
