import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { BackendService } from '../../../services';
import { userSlice } from '../../../store/slices';
import { makeFamilyMember, makeUser } from '../../../store/testing/factories';
import type { FamilyMember } from '../../../types';
import { Sketch, Toast } from '../../../utils';
import { AdultMemberFormScreen } from './AdultMemberFormScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

afterEach(() => {
  jest.restoreAllMocks();
  Sketch.endAll();
});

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

describe('saving', () => {
  const ada = makeFamilyMember({ name: 'Ada', foodPreferences: 'Vegan' });
  const user = makeUser({ familyMembers: [ada] });

  const open = () => {
    jest.useFakeTimers();
    jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
    const update = jest.spyOn(BackendService, 'updateFamilyMember').mockResolvedValue(ada);
    const store = renderInStack(AdultMemberFormScreen, { user }, { id: ada.id });
    const receive = (familyMembers: FamilyMember[]) =>
      act(async () => void store.dispatch(userSlice.actions.updateLocalUser({ familyMembers })));

    return { update, receive };
  };

  const save = async () => {
    await act(() => jest.advanceTimersByTimeAsync(100));
    press('Save');
    await act(() => jest.advanceTimersByTimeAsync(3000));
  };

  const typePhone = (phone: string) =>
    fireEvent.changeText(screen.getByPlaceholderText('(415) 555-5555'), phone);

  const saveWith = async (phone: string, email: string) => {
    typePhone(phone);
    fireEvent.changeText(screen.getByLabelText('Email address'), email);
    await save();
  };

  it('undoes nothing that the other parent saved, whether the phone knows of it or not', async () => {
    const { update, receive } = open();
    const news = { approvedPhone: '+14155550123', phoneHasAccountAccess: true, foodAllergies: 'Peanuts' };
    const adaWith = (email: string, changes?: typeof news) => [
      { ...ada, ...changes, profileEmail: { email, isVisibleOnProfile: false } },
    ];

    await receive(adaWith('ada@example.com'));
    fireEvent.press(screen.getAllByRole('switch', { name: 'Visible on profile' }).at(-1)!);
    await receive(adaWith('ada@example.com', news));
    fireEvent.changeText(screen.getByDisplayValue('Vegan'), '');
    const newest = { ...user, familyMembers: adaWith('lovelace@example.com', news), _nsVersion: 2 };
    jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(newest);
    await save();

    const profileEmail = { email: 'lovelace@example.com', isVisibleOnProfile: true };
    expect(update.mock.lastCall).toEqual([ada.id, { profileEmail, foodPreferences: '' }]);
  });

  it('leaves access and visibility off when a first number and address are typed anew', async () => {
    const { update } = open();
    const type = (phone: string, email: string) => {
      typePhone(phone);
      fireEvent.changeText(screen.getByLabelText('Email address'), email);
    };

    type('(415) 555-267', 'ada@example.con');
    for (const each of screen.getAllByRole('switch', { checked: true })) fireEvent.press(each);
    type('', '');
    type('(415) 555-2671', 'ada@example.com');
    await save();

    expect(update.mock.lastCall).toMatchObject([
      ada.id,
      {
        approvedPhone: '+14155552671',
        phoneHasAccountAccess: false,
        phoneIsVisibleOnProfile: false,
        profileEmail: { email: 'ada@example.com', isVisibleOnProfile: false },
      },
    ]);
  });

  it('takes back a first number and address that went out without an answer', async () => {
    const { update } = open();
    jest.spyOn(console, 'warn').mockReturnValue();
    update.mockRejectedValueOnce(new Error('Network Error'));

    await saveWith('(415) 555-2671', 'ada@example.com');
    await saveWith('', '');

    expect(update.mock.lastCall).toEqual([ada.id, { approvedPhone: '', profileEmail: { email: '' } }]);
  });

  it('keeps a number and an address hidden that it emptied without an answer and puts back', async () => {
    const { update, receive } = open();
    jest.spyOn(console, 'warn').mockReturnValue();
    const contacts = {
      approvedPhone: '+14155552671',
      phoneHasAccountAccess: false,
      phoneIsVisibleOnProfile: false,
      profileEmail: { email: 'ada@example.com', isVisibleOnProfile: false },
    };

    await receive([{ ...ada, ...contacts }]);
    update.mockRejectedValueOnce(new Error('Network Error'));
    await saveWith('', '');
    await receive([ada]);
    await saveWith('(415) 555-2671', 'ada@example.com');

    expect(update.mock.lastCall).toEqual([ada.id, contacts]);
  });

  it('leaves a number alone while a digit within it is corrected', () => {
    open();

    typePhone('4155592671');
    expect(screen.getByDisplayValue('(415) 559-2671')).toBeOnTheScreen();
    typePhone('(415) 55-2671');
    expect(screen.getByDisplayValue('(415) 55-2671')).toBeOnTheScreen();
  });

  it('gives access to a number of the home country where a foreign one stood, and takes that back', async () => {
    const { update, receive } = open();
    jest.spyOn(console, 'warn').mockReturnValue();
    await receive([{ ...ada, approvedPhone: '+491701234567', phoneHasAccountAccess: true }]);
    expect(screen.getByDisplayValue('+49 170 1234567')).toBeOnTheScreen();
    expect(screen.queryByLabelText(/^Calling code/)).toBeNull();

    typePhone('6505550123');
    expect(screen.getByLabelText('Calling code +1')).toBeOnTheScreen();
    update.mockRejectedValueOnce(new Error('Network Error'));
    await save();
    expect(update.mock.lastCall).toEqual([ada.id, { approvedPhone: '+16505550123' }]);

    // As some copy it from a signature.
    typePhone('(+49) 170 1234567');
    expect(screen.queryByLabelText(/^Calling code/)).toBeNull();
    await save();
    expect(update.mock.lastCall).toEqual([ada.id, { approvedPhone: '+491701234567' }]);
  });

  it('takes an address with the blank that keyboards put after it', async () => {
    const { update } = open();

    fireEvent.changeText(screen.getByLabelText('Email address'), 'ada@example.com ');
    await save();

    expect(update.mock.lastCall).toMatchObject([ada.id, { profileEmail: { email: 'ada@example.com' } }]);
  });
});
