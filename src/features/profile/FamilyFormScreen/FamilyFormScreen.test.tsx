import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeUser } from '../../../store/testing/factories';
import { FamilyFormScreen } from './FamilyFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('keeps a whole address that the phone fills in at once', async () => {
  jest.useFakeTimers();
  const user = makeUser();
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const update = jest.spyOn(BackendService, 'updateUser').mockResolvedValue(user);
  renderInStack(FamilyFormScreen, { user });

  await act(async () => {
    fireEvent.changeText(screen.getByLabelText('Street Address'), '12 Pine St');
    fireEvent.changeText(screen.getByLabelText('City'), 'Springfield');
    fireEvent.changeText(screen.getByLabelText('Zip'), '12345');
  });
  expect(screen.getByDisplayValue('12 Pine St')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(100));
  press('Save');
  await act(() => jest.advanceTimersByTimeAsync(3000));

  expect(update.mock.lastCall).toEqual([
    { homeAddress: { streetAddress: '12 Pine St', city: 'Springfield', zip: '12345' } },
  ]);
});
