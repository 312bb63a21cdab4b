import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeFamilyMember, makeUser } from '../../../store/testing/factories';
import { FamilyMembersPhoneNumbersScreen } from './FamilyMembersPhoneNumbersScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('gives nobody access without a whole number, also not one that was typed on an earlier visit', async () => {
  jest.useFakeTimers();
  const stefan = makeFamilyMember({ name: 'Stefan' });
  const ivan = makeFamilyMember({ name: 'Ivan' });
  const update = jest.spyOn(BackendService, 'updateFamilyMember').mockResolvedValue(stefan);
  const rowOf = ({ id, type, name }: typeof stefan, suggestedApprovedPhone?: string) => ({
    [id]: { key: String(id), id, type, name, selected: true, suggestedApprovedPhone },
  });
  renderInStack(FamilyMembersPhoneNumbersScreen, {
    user: makeUser({ familyMembers: [stefan, ivan] }),
    onboarding: {
      familyMembers: { ...rowOf(stefan, '(200) 300-999'), ...rowOf(ivan) },
      isMemberOfMultipleHouseholds: false,
    },
  });
  const pressNext = async () => {
    await act(() => jest.advanceTimersByTimeAsync(1100));
    press('Next');
    await act(() => jest.advanceTimersByTimeAsync(1100));
  };

  await pressNext();
  expect(screen.getByText(/^Not a valid phone number/)).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText("Stefan's number"), '(200) 300-9991');
  await pressNext();
  expect(update).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText("Ivan's number"), '(200) 300-9992');
  await pressNext();
  expect(update.mock.calls.map(([, { approvedPhone }]) => approvedPhone)).toEqual([
    '+12003009991',
    '+12003009992',
  ]);
});
