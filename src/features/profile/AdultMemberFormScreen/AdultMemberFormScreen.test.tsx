import { act } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeFamilyMember, makeUser } from '../../../store/testing/factories';
import { Toast } from '../../../utils';
import { AdultMemberFormScreen } from './AdultMemberFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('tells whether the verification mail was sent again', async () => {
  jest.useFakeTimers();
  const ada = makeFamilyMember({
    profileEmail: { email: 'ada@example.com', isVerified: false, isVisibleOnProfile: true },
  });
  jest.spyOn(BackendService, 'sendVerificationEmail').mockRejectedValueOnce(new Error()).mockResolvedValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  const toast = jest.spyOn(Toast, 'show');
  renderInStack(AdultMemberFormScreen, { user: makeUser({ familyMembers: [ada] }) }, { id: ada.id });

  for (const type of ['error', 'info']) {
    toast.mockClear();
    press('Send verification email again');
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(toast.mock.calls).toMatchObject([[{ type }]]);
  }
});
