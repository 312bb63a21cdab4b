import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import type { SheetHandle } from '../../../components';
import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { createAppNativeStack } from '../../../routing';
import { BackendService } from '../../../services';
import { makeChild, makeFamilyMember, makeFriendship, makeUser } from '../../../store/testing/factories';
import type { User } from '../../../types';
import { Toast } from '../../../utils';
import { FeedBackSheet } from '../FeedBackSheet/FeedBackSheet';
import { FriendSettingsSheet } from '../settings/FriendSettingsSheet';
import { completionOf, describeFamily, describeSicknessPolicy } from './pages/describeFamily';
import { useSelectedItem } from './useSelectedItem';

const mockClose = jest.fn();

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('../../../routing/useCloseScreens', () => ({ useCloseScreens: () => mockClose }));
jest.mock('../../../components/HalfSheet/ActionSheet', () => ({ ActionSheet: 'Sheet' }));

it('tells a member from the family with the same id, and returns to the family when the member is gone', () => {
  const familyMembers = [
    makeChild({ id: 7, name: 'Kim' }),
    makeFamilyMember({ id: 8, name: 'Ada', createdTs: '2026-02-01' }),
    makeFamilyMember({ id: 9, name: 'Zoe', createdTs: '2026-01-01' }),
  ];
  const family = makeUser({ id: 7, familyName: 'Rivera', familyMembers });
  const { result, rerender } = renderHook(
    ({ shown, memberId }: { shown: User; memberId?: number }) => useSelectedItem(shown, memberId),
    { initialProps: { shown: family } },
  );
  expect(result.current.items.map(({ name }) => name)).toEqual(['Zoe', 'Ada', 'Rivera', 'Kim']);
  expect(result.current.selected.name).toBe('Rivera');

  rerender({ shown: family, memberId: 7 });
  expect(result.current.selected.name).toBe('Kim');
  act(() => result.current.select(result.current.items[0]!));
  expect(result.current.selected.name).toBe('Zoe');

  rerender({ shown: { ...family, familyMembers: familyMembers.slice(0, 2) }, memberId: 7 });
  expect(result.current.selected.name).toBe('Rivera');
});

it('keeps hidden numbers and addresses off the page, and needs no state for a ZIP code', () => {
  const { contactInfo, location } = describeFamily(
    makeUser({
      familyMembers: [
        makeFamilyMember({ approvedPhone: '+14155550123', profileEmail: { email: 'a@example.com' } }),
      ],
      homeAddress: { streetAddress: '7 Elm Row', city: 'Nowhere', zip: '00000' },
    }),
  );

  expect(contactInfo).toMatchObject([{ phone: undefined, email: undefined }]);
  expect(location).toBe('7 Elm Row\nNowhere, 00000');
});

it('shows no address that its form would not show', () => {
  const homeAddress = { streetAddress: '', city: 'Portland', zip: '97214' };

  expect(describeFamily(makeUser({ homeAddress })).location).toBeFalsy();
});

it.each([
  [null, undefined, 25],
  [[], 'No symptoms', 50],
  [['Runny nose', 'Dry cough'], 'Ok with some symptoms: runny nose, dry cough', 50],
])('reads and counts the sickness policy %j', (sicknessPolicy, text, band) => {
  const family = makeUser({
    profilePhotoUrl: null,
    pets: 'A cat',
    noPets: true,
    joinUsIn: 'Hikes',
    sicknessPolicy,
  });

  expect([describeSicknessPolicy(family), completionOf(family)]).toEqual([text, band]);
});

describe('the sheets of the settings', () => {
  const Stack = createAppNativeStack();
  const wait = () => act(() => jest.advanceTimersByTimeAsync(3000));

  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(console, 'warn').mockReturnValue();
    Toast.queue.length = 0;
  });

  it('keeps feedback that could not be sent, and says so', async () => {
    jest.spyOn(BackendService, 'sendFeedback').mockRejectedValue(new Error('offline'));
    renderOnScreen(
      <NavigationIndependentTree>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="feedback" component={FeedBackSheet} />
          </Stack.Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>,
    );
    fireEvent.changeText(screen.getByLabelText('Feedback'), 'The map is blank');
    await wait();
    press('Submit');
    await wait();

    expect(Toast.queue).toHaveLength(1);
    expect(mockClose).not.toHaveBeenCalled();
    expect(screen.getByLabelText('Feedback')).toHaveDisplayValue('The map is blank');
  });

  it('blocks a family under its name as it was typed, also when the chats cannot be fetched', async () => {
    const friend = makeFriendship({ id: 7, familyName: '<b>li.us</b>' });
    jest.spyOn(BackendService, 'updateFriendType').mockResolvedValue({ data: friend } as never);
    jest.spyOn(BackendService, 'getGroupChats').mockRejectedValue(new Error('offline'));
    renderOnScreen(<FriendSettingsSheet ref={createRef<SheetHandle>()} friendId={7} />, {
      friends: [friend],
    });
    press('Block <b>li.us</b>');
    await wait();
    expect(screen.getByText(/want to block "<b>li\.us<\/b>"/)).toBeOnTheScreen();
    expect(screen.queryByRole('link')).toBeNull();

    press('Yes');
    await wait();
    expect(Toast.queue).toMatchObject([{ props: { message: 'Successfully blocked this user' } }]);
  });
});
