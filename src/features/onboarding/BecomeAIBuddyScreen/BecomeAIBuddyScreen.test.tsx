import {
  createNavigationContainerRef,
  NavigationContainer,
  NavigationIndependentTree,
  type ParamListBase,
} from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { createAppNativeStack } from '../../../routing';
import { BackendService } from '../../../services';
import { Community } from '../../../store/model';
import { makeUser } from '../../../store/testing/factories';
import { GlobalSpinner } from '../../../utils';
import { Invitation } from '../CalendarNux/Invitation';
import { BecomeAIBuddyScreen } from './BecomeAIBuddyScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const { ACCOUNT_SETUP_INFORMATION, BECOME_AI_BUDDY } = RouteConstants.auth;
const type = EDirectoryType.ELEMENTARY;
const Stack = createAppNativeStack();
const NextStep = () => null;

const node = (isMacroDir: boolean, name: string, parent?: Community) => {
  const made = new Community(isMacroDir, name, parent, undefined, type);
  parent?.addChild(made);

  return made;
};

it('offers the joined classes under their groupings, and creates the tree with a buddy for one', async () => {
  const root = node(true, 'Oak');
  const grade = node(true, 'TK', root);
  const classes = ['Owls', '</h>Foxes', 'Wrens'].map(name => node(false, name, grade));
  const params = {
    communityStructureAsArray: [root, grade, ...classes],
    communityMemberships: classes.slice(0, 2),
    zipcode: '97205',
  };
  // The navigator warns that nodes cannot be stored; its state never is.
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.mocked(View.prototype.measureInWindow).mockImplementation(measured => measured(0, 100, 300, 44));
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser());
  const setUp = jest
    .spyOn(BackendService, 'setupDirectoryStructure')
    .mockResolvedValue({ id: 1, name: 'Oak', isMacroDir: true, type });
  const ref = createNavigationContainerRef<ParamListBase>();
  renderOnScreen(
    <NavigationIndependentTree>
      <NavigationContainer ref={ref}>
        <Stack.Navigator>
          <Stack.Screen name={BECOME_AI_BUDDY} component={BecomeAIBuddyScreen} initialParams={params} />
          <Stack.Screen name={ACCOUNT_SETUP_INFORMATION} component={NextStep} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>,
  );
  expect(screen.getByRole('button', { name: 'Finish community setup' })).toBeDisabled();

  press('Select a classroom');
  expect(screen.getAllByRole('menuitem')).toHaveLength(4);
  for (const name of ['Oak', 'TK']) expect(screen.getByRole('menuitem', { name })).toBeDisabled();
  fireEvent.press(screen.getByRole('menuitem', { name: '</h>Foxes' }));
  expect(screen.getByText(/Quillet for <\/h>Foxes\.$/)).toBeOnTheScreen();

  await act(async () => press('Finish community setup'));
  const paths = classes.map(({ name }) => ['Oak', 'TK', name]);
  expect(setUp.mock.lastCall?.[0]).toEqual({
    subdirectories: paths,
    subdirectoriesWithMembership: paths.slice(0, 2),
    subdirectoriesWithAiBuddy: [paths[1]],
    directoryType: type,
    isStructureComplete: false,
    rootOpportunitySize: -1,
    zipcode: '97205',
    sourceType: 'NSF',
  });
  expect(ref.getCurrentRoute()).toMatchObject({
    name: ACCOUNT_SETUP_INFORMATION,
    params: { hideBackButton: true },
  });
});

it('invites to become the buddy of a community under its name as it was typed', () => {
  renderOnScreen(<Invitation communityName="</b>Owls" onBegin={jest.fn()} />);

  expect(screen.getByText(/smart calendar for <\/b>Owls the/)).toBeOnTheScreen();
});
