import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { isScreenOpen, renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { ECommunitySheetMode, EDirectoryType } from '../../../constants';
import { BackendService } from '../../../services';
import { userSlice } from '../../../store/slices';
import { makeChild, makeDirectory, makeUser } from '../../../store/testing/factories';
import { makeHttpError } from '../../../store/testing/makeHttpError';
import { Toast } from '../../../utils';
import { CommunityDetailsScreen } from './CommunityDetailsScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

beforeEach(() => jest.useFakeTimers());

it('says that the grouping is gone to which it was to add, and closes', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'createNewDirectory').mockRejectedValue(makeHttpError(404));
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser());
  renderInStack(
    CommunityDetailsScreen,
    { user: makeUser() },
    {
      mode: ECommunitySheetMode.ADD_MACRO,
      parentDir: 5,
      type: EDirectoryType.ELEMENTARY,
      reservedCommunityNames: [],
    },
  );

  fireEvent.changeText(screen.getByLabelText('Name'), 'Owls');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  press('Save');
  await act(() => jest.advanceTimersByTimeAsync(3000));

  expect(isScreenOpen()).toBe(false);
  expect(Toast.queue).toMatchObject([{ props: { message: 'Sorry, that grouping no longer exists' } }]);
});

it('sends the new size alone, and joins nothing that the family has left meanwhile', async () => {
  const owls = makeDirectory({ id: 2, name: 'Owls', parentDir: 1 });
  const renamed = { ...owls, name: 'Wise owls', type: owls.directoryType };
  const update = jest.spyOn(BackendService, 'updateDirectory');
  const join = jest.spyOn(BackendService, 'joinDirectory').mockResolvedValue(renamed);
  const { dispatch } = renderInStack(
    CommunityDetailsScreen,
    { user: makeUser({ directories: [owls] }) },
    { mode: ECommunitySheetMode.EDIT_TERMINAL, directoryId: 2, reservedCommunityNames: [] },
  );

  update.mockImplementation(async () => {
    dispatch(userSlice.actions.updateLocalUser({ directories: [], directoriesNotPartOf: [renamed] }));
    return renamed;
  });

  fireEvent.changeText(screen.getByLabelText('Name'), 'Barn owls');
  await act(async () => {});
  expect(screen.getByText('Number of families must be a positive number')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('Name'), 'Owls');
  fireEvent.changeText(screen.getByLabelText('Approximate number of families'), '24');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  press('Update');
  await act(() => jest.advanceTimersByTimeAsync(3000));

  expect(update).toHaveBeenCalledWith(2, { opportunitySize: '24' });
  expect(join).not.toHaveBeenCalled();
});

it('moves the child that was ticked here, and leaves the one that the other parent has ticked', async () => {
  jest.useFakeTimers();
  const owls = makeDirectory({ id: 2, name: 'Owls', parentDir: 1, directoryOpportunitySize: 24 });
  const [kim, leo] = [makeChild({ id: 11, name: 'Kim' }), makeChild({ id: 12, name: 'Leo' })];
  const user = makeUser({ directories: [owls], familyMembers: [kim, leo] });
  jest.spyOn(BackendService, 'updateDirectory').mockResolvedValue({ ...owls, type: owls.directoryType });
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const add = jest.spyOn(BackendService, 'addDirectoryForAChild').mockResolvedValue(kim);
  const remove = jest.spyOn(BackendService, 'removeDirectoryForAChild').mockResolvedValue(leo);
  const params = { mode: ECommunitySheetMode.EDIT_TERMINAL, directoryId: 2, reservedCommunityNames: [] };
  const { dispatch } = renderInStack(CommunityDetailsScreen, { user }, params);

  fireEvent.press(screen.getByRole('checkbox', { name: 'Kim' }));
  act(() => {
    const familyMembers = [kim, { ...leo, directories: [2] }];
    dispatch(userSlice.actions.updateLocalUser({ familyMembers }));
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  press('Update');
  await act(() => jest.advanceTimersByTimeAsync(3000));

  expect(add.mock.calls).toEqual([[11, 2]]);
  expect(remove).not.toHaveBeenCalled();
});

it('joins again, with the child, when the answer to leaving was lost and she has changed her mind', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const owls = makeDirectory({ id: 2, name: 'Owls', parentDir: 1, directoryOpportunitySize: 24 });
  const node = { ...owls, type: owls.directoryType, opportunitySize: 24 };
  const kim = makeChild({ id: 13, name: 'Kim', directories: [2] });
  const user = makeUser({ directories: [owls], familyMembers: [kim] });
  jest.spyOn(BackendService, 'updateDirectory').mockResolvedValue(node);
  jest.spyOn(BackendService, 'leaveDirectory').mockRejectedValue(new Error('Network Error'));
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const refresh = jest.spyOn(BackendService, 'getAllData').mockRejectedValue(new Error('Network Error'));
  const join = jest.spyOn(BackendService, 'joinDirectory').mockResolvedValue(null);
  const add = jest.spyOn(BackendService, 'addDirectoryForAChild').mockResolvedValue(kim);
  const params = { mode: ECommunitySheetMode.EDIT_TERMINAL, directoryId: 2, reservedCommunityNames: [] };
  const { dispatch } = renderInStack(CommunityDetailsScreen, { user }, params);
  const partOf = () => screen.getByRole('switch', { name: 'We are part of this community' });

  fireEvent.press(partOf());
  await act(() => jest.advanceTimersByTimeAsync(1000));
  press('Update');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(refresh).toHaveBeenCalled();
  expect(isScreenOpen()).toBe(true);

  fireEvent.press(partOf());
  act(() => {
    const familyMembers = [{ ...kim, directories: [] }];
    dispatch(
      userSlice.actions.updateLocalUser({ directories: [], directoriesNotPartOf: [node], familyMembers }),
    );
  });
  expect(screen.getByRole('checkbox', { name: 'Kim' })).toBeChecked();
  press('Update');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(join).toHaveBeenCalledWith(2);
  expect(add).toHaveBeenCalledWith(13, 2);
  expect(isScreenOpen()).toBe(false);
});

it('lifts nothing but its button above the keyboard', () => {
  const user = makeUser({ directories: [makeDirectory({ id: 1, isMacroDir: true })] });
  const params = { mode: ECommunitySheetMode.EDIT_ROOT, directoryId: 1, reservedCommunityNames: [] };
  renderInStack(CommunityDetailsScreen, { user }, params);
  expect(screen.getByText('Team Tandrel')).toBeOnTheScreen();

  act(() => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { height: 336 } }));
  expect(screen.queryByText('Team Tandrel')).toBeNull();
  expect(screen.getByText('Update')).toBeOnTheScreen();
});
