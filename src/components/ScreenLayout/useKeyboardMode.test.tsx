import { renderHook } from '@testing-library/react-native';

import { keyboardInput } from '../../platform/keyboardInput';
import { useKeyboardMode } from './useKeyboardMode';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it.each([
  ['pans a window whose fields nothing else moves', false, false, 'pan'],
  ['leaves the window alone where the screen ends above the keyboard', false, true, 'resize'],
  ['leaves the window alone where the controller lifts the field', true, false, 'resize'],
] as const)('%s', (_, usesController, resizesWindow, mode) => {
  const setWindowMode = jest.spyOn(keyboardInput, 'setWindowMode');
  renderHook(() => useKeyboardMode(usesController, resizesWindow));

  expect(setWindowMode).toHaveBeenLastCalledWith(mode);
});
