import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { makeFamilyMember, makeUser } from '../../../store/testing/factories';
import { ConfirmEmailScreen } from './ConfirmEmailScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('shows an address to other families again that was changed without an answer and is put back', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  const withEmail = (email: string, isVisibleOnProfile: boolean) =>
    makeFamilyMember({ matchesAccessToken: true, profileEmail: { email, isVisibleOnProfile } });
  const user = makeUser({ familyMembers: [withEmail('ada@example.com', true)] });
  const news = { ...user, familyMembers: [withEmail('lovelace@example.com', false)], _nsVersion: 2 };
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(news);
  const update = jest
    .spyOn(BackendService, 'updateFamilyMember')
    .mockRejectedValue(new Error('Network Error'));
  renderInStack(ConfirmEmailScreen, { user });

  for (const email of ['lovelace@example.com', 'ada@example.com']) {
    fireEvent.changeText(screen.getByLabelText('Email'), email);
    await act(() => jest.advanceTimersByTimeAsync(1100));
    press('Next');
    await act(() => jest.advanceTimersByTimeAsync(3000));
  }

  expect(update.mock.calls.map(([, changes]) => changes.profileEmail)).toEqual([
    { email: 'lovelace@example.com', isVisibleOnProfile: false },
    { email: 'ada@example.com', isVisibleOnProfile: true },
  ]);
});
