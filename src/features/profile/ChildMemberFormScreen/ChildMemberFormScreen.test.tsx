import { act, fireEvent, screen } from '@testing-library/react-native';

import { isScreenOpen, renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeChild, makeDirectory, makeUser } from '../../../store/testing/factories';
import { Toast } from '../../../utils';
import { ChildMemberFormScreen } from './ChildMemberFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('starts with the community for which the child is added, tells of a failed save, and makes the same child at the next', async () => {
  jest.useFakeTimers();
  const wait = () => act(() => jest.advanceTimersByTimeAsync(3000));
  const [owls, wrens] = [makeDirectory({ id: 1, name: 'Owls' }), makeDirectory({ id: 2, name: 'Wrens' })];
  const user = makeUser({ directories: [owls, wrens] });
  const kim = makeChild({ name: 'Kim' });
  jest.spyOn(BackendService, 'uploadPhoto').mockResolvedValueOnce('kim.jpg').mockResolvedValue('again.jpg');
  const add = jest.spyOn(BackendService, 'addFamilyMember');
  add.mockRejectedValueOnce(new Error()).mockResolvedValue(kim);
  jest.spyOn(console, 'warn').mockReturnValue();
  const toast = jest.spyOn(Toast, 'show');
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const join = jest.spyOn(BackendService, 'addDirectoryForAChild').mockResolvedValue(kim);
  const open = () => renderInStack(ChildMemberFormScreen, { user }, { preSelectedDirectory: wrens.id });
  open();
  expect(screen.getByRole('checkbox', { checked: true })).toHaveAccessibleName('Wrens');

  fireEvent(screen.getByRole('button', { name: /profile photo/ }), 'choosePhotos', [
    { uri: 'file:///kim.jpg' },
  ]);
  fireEvent.changeText(screen.getByLabelText('First name (required)'), 'Kim');
  fireEvent.changeText(screen.getByPlaceholderText(/YYYY/i), '032021');
  await wait();
  press('Save');
  await wait();
  expect(toast.mock.calls).toMatchObject([[{ type: 'error' }]]);
  screen.unmount();
  open();
  await wait();
  expect(screen.getByDisplayValue('Kim')).toBeOnTheScreen();

  press('Save');
  await wait();

  expect(add.mock.calls[1]).toEqual(add.mock.calls[0]);
  expect(join.mock.calls).toEqual([[kim.id, wrens.id]]);
  expect(isScreenOpen()).toBe(false);
});
