import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeChild, makeDirectory, makeUser } from '../../../store/testing/factories';
import { ManageChildGroup } from './ManageChildGroup';

const mockClose = jest.fn();

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('../../../components/ScreenLayout/SheetScreen', () => ({
  SheetScreen: ({ children, button }: Record<string, ReactNode>) => (
    <>
      {children}
      {button}
    </>
  ),
}));
jest.mock('../../../routing/useCloseScreens', () => ({ useCloseScreens: () => mockClose }));
jest.mock('../../../routing/useRouteParams', () => ({ useRouteParams: () => ({ directoryId: 1 }) }));

const wait = () => act(() => jest.advanceTimersByTimeAsync(3000));

it('sends only what still differs when "Done" is pressed again after a partial failure', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const [kim, bo] = [makeChild({ name: 'Kim' }), makeChild({ name: 'Bo' })];
  const user = makeUser({ directories: [makeDirectory({ id: 1 })], familyMembers: [kim, bo], _nsVersion: 1 });
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const add = jest
    .spyOn(BackendService, 'addDirectoryForAChild')
    .mockResolvedValueOnce({ ...kim, directories: [1], _nsVersion: 2 })
    .mockRejectedValueOnce(new Error('refused'))
    .mockResolvedValueOnce({ ...bo, directories: [1], _nsVersion: 3 });
  renderOnScreen(<ManageChildGroup />, { user });
  expect(screen.getByRole('button', { name: 'Done' })).toBeDisabled();

  fireEvent.press(screen.getByRole('checkbox', { name: /Kim/ }));
  fireEvent.press(screen.getByRole('checkbox', { name: /Bo/ }));
  press('Done');
  await wait();
  expect(mockClose).not.toHaveBeenCalled();
  press('Done');
  await wait();

  expect(add.mock.calls.map(([id]) => id)).toEqual([kim.id, bo.id, bo.id]);
  expect(mockClose).toHaveBeenCalledTimes(1);
});
