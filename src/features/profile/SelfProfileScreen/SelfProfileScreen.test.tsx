import { fireEvent, screen } from '@testing-library/react-native';

import { isScreenOpen, renderInStack } from '../../../components/testing/renderInStack';
import { makeUser } from '../../../store/testing/factories';
import { SelfProfileScreen } from './SelfProfileScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('says that a family outside the own communities is not available, and can be closed', () => {
  renderInStack(SelfProfileScreen, { user: makeUser({ id: 1 }) }, { userId: 7 });
  expect(screen.getByText(/is not available/)).toBeOnTheScreen();

  // The gesture library's stand-in draws its buttons without their names.
  fireEvent.press(screen.UNSAFE_getByProps({ accessibilityLabel: 'Close' }));
  expect(isScreenOpen()).toBe(false);
});
