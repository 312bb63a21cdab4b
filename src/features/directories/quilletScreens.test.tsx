import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { isScreenOpen, renderInStack } from '../../components/testing/renderInStack';
import { AnalyticsEventKey, EDirectoryRole } from '../../constants';
import { clipboard } from '../../platform/clipboard';
import { AnalyticsService, BackendService } from '../../services';
import { makeDirectory, makeFamilyMember, makeFriendship, makeUser } from '../../store/testing/factories';
import { GlobalSpinner } from '../../utils';
import { DirectorySelectionForCopyingNewsletterEmailScreen } from './DirectorySelectionForCopyingNewsletterEmailScreen/DirectorySelectionForCopyingNewsletterEmailScreen';
import { ManageAIBuddyRolesScreen } from './ManageAIBuddyRolesScreen/ManageAIBuddyRolesScreen';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const { AI_BUDDY } = EDirectoryRole;

const directories = ['Own', 'Shared', 'Full'].map((name, index) =>
  makeDirectory({ id: index + 1, name, newsletterEmailAlias: `${name}@quillet.example` }),
);
const buddyIn = (...ids: number[]) =>
  makeFamilyMember({
    matchesAccessToken: true,
    directoryRoles: ids.map(directory => ({ directory, type: AI_BUDDY })),
  });
const member = buddyIn(1);
const user = makeUser({ directories, familyMembers: [member] });

const show = (Screen: ComponentType, enableNewsletterFyis = true) =>
  renderInStack(Screen, {
    user,
    userFlags: { enableNewsletterFyis, enableNewsletterSummaries: true },
    friends: [buddyIn(2, 3), buddyIn(3)].map(buddy =>
      makeFriendship({ directories, familyMembers: [buddy] }),
    ),
  });

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(async () => fireEvent.press(button(name)));

describe('Become a Quillet buddy', () => {
  it('offers what is not full, and stays until every call has succeeded', async () => {
    jest.spyOn(console, 'warn').mockReturnValue();
    jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
    jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
    const addRole = jest
      .spyOn(BackendService, 'addDirectoryRole')
      .mockRejectedValueOnce(new Error('offline'))
      .mockResolvedValue(member);
    show(ManageAIBuddyRolesScreen);
    expect(screen.queryByText('Full')).toBeNull();
    expect(button('Done')).toBeDisabled();

    for (const name of ['Shared', 'Own']) fireEvent.press(screen.getByRole('checkbox', { name }));
    await press('Done');
    expect(addRole.mock.calls).toEqual([2, 1].map(id => [member.id, id, AI_BUDDY]));
    expect(isScreenOpen()).toBe(true);

    fireEvent.press(screen.getByRole('checkbox', { name: 'Own', checked: true }));
    await press('Done');
    expect(isScreenOpen()).toBe(false);
  });
});

describe('Quillet email', () => {
  it('copies the address of a community in which the family is a buddy', async () => {
    const copy = jest.spyOn(clipboard, 'setText').mockResolvedValue();
    const track = jest.spyOn(AnalyticsService, 'track');
    show(DirectorySelectionForCopyingNewsletterEmailScreen);
    expect(button('Shared')).toBeDisabled();

    await press('Own');
    expect(copy).toHaveBeenCalledWith('Own@quillet.example');
    expect(track).toHaveBeenCalledWith(AnalyticsEventKey.COPY_AI_ASSISTANT_FORWARDING_EMAIL, {
      directoryId: 1,
      familyMemberId: member.id,
    });
    expect(isScreenOpen()).toBe(false);
  });

  it('offers nothing while the assistant is switched off', () => {
    show(DirectorySelectionForCopyingNewsletterEmailScreen, false);

    expect(button('Own')).toBeDisabled();
  });
});
