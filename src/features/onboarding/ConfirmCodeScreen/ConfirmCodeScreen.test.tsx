import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { ESignInFlow } from '../../../constants';
import { smsCode } from '../../../platform/smsCode';
import { ConfirmCodeScreen } from './ConfirmCodeScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('takes the code that the phone has read, also from a parent who has begun to type it', () => {
  const subscribe = jest.spyOn(smsCode, 'subscribe');
  renderInStack(ConfirmCodeScreen, {}, { phone: '+12003000001', signInFlow: ESignInFlow.EXISTING_USER });
  fireEvent.changeText(screen.getByDisplayValue(''), '12');
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();

  act(() => subscribe.mock.lastCall![0]('123456'));

  expect(screen.getByDisplayValue('123456')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Next' })).toBeEnabled();
});
