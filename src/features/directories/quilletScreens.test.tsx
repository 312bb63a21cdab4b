import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { useForm } from 'react-hook-form';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';

import { AnalyticsEventKey, EDirectoryRole, EDirectoryType } from '../../constants';
import { clipboard } from '../../platform/clipboard';
import { createAppNativeStack } from '../../routing';
import { AnalyticsService, BackendService } from '../../services';
import { makeDirectory, makeFamilyMember, makeFriendship, makeUser } from '../../store/testing/factories';
import { makeStore } from '../../store/testing/store';
import { GlobalSpinner, TextUtil } from '../../utils';
import { DeleteButton } from './CommunityDetailsScreen/DeleteButton';
import { InviteLinkRow } from './CommunityDetailsScreen/InviteLinkRow';
import type { DetailsValues } from './CommunityDetailsScreen/useDetailsForm';
import { DirectorySelectionForCopyingNewsletterEmailScreen } from './DirectorySelectionForCopyingNewsletterEmailScreen/DirectorySelectionForCopyingNewsletterEmailScreen';
import { ManageAIBuddyRolesScreen } from './ManageAIBuddyRolesScreen/ManageAIBuddyRolesScreen';
import { getSelectionTexts } from './structure/wizardTexts';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const { AI_BUDDY } = EDirectoryRole;
const Stack = createAppNativeStack();
const ref = createNavigationContainerRef<ParamListBase>();
const Home = () => null;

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

const show = (Screen: ComponentType, enableNewsletterFyis = true) => {
  const store = makeStore({
    user,
    userFlags: { enableNewsletterFyis, enableNewsletterSummaries: true },
    friends: [buddyIn(2, 3), buddyIn(3)].map(buddy =>
      makeFriendship({ directories, familyMembers: [buddy] }),
    ),
  });

  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainer ref={ref} initialState={{ routes: [{ name: 'home' }, { name: 'sheet' }] }}>
          <Stack.Navigator>
            <Stack.Screen name="home" component={Home} />
            <Stack.Screen name="sheet" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
};

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(async () => fireEvent.press(button(name)));
const isOpen = () => ref.getCurrentRoute()?.name === 'sheet';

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
    expect(isOpen()).toBe(true);

    fireEvent.press(screen.getByRole('checkbox', { name: 'Own', checked: true }));
    await press('Done');
    expect(isOpen()).toBe(false);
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
    expect(isOpen()).toBe(false);
  });

  it('offers nothing while the assistant is switched off', () => {
    show(DirectorySelectionForCopyingNewsletterEmailScreen, false);

    expect(button('Own')).toBeDisabled();
  });
});

describe('the name of a community stands as it was typed', () => {
  const name = '</h><b>Owls</b>';
  const Buttons = () => {
    const { control } = useForm<DetailsValues>({ defaultValues: { name } });

    return (
      <>
        <InviteLinkRow directory={makeDirectory({ name })} />
        <DeleteButton label="Delete" directoryId={1} control={control} />
      </>
    );
  };

  it.each(['Reset', 'Delete'])('in the question after "%s"', async label => {
    show(Buttons);
    await press(label);

    expect(screen.getByText(name, { exact: false })).toBeOnTheScreen();
  });

  it('in the note of the wizard', () => {
    const runs = TextUtil.parseHtml(getSelectionTexts(EDirectoryType.TEAM, name).note);

    expect(runs.at(-1)?.text).toContain(name);
  });
});
