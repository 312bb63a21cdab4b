import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  useImperativeHandle as mockUseImperativeHandle,
  createElement as mockCreateElement,
  type Ref,
} from 'react';

import { imageEditor } from '../../platform/imageEditor';
import { standIns } from '../../platform/standIns';
import { Theme } from '../../theme';
import { Avatar } from '../Avatar';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { Camera, ECameraMode, EPhotoMode, PhotoPickerButton } from '.';

const mockPicture = { uri: 'file:///taken.jpg', width: 400, height: 300 };
/**
 * Jest lifts its mock calls above the imports and lets their factories use outer variables only if
 * the names begin with mock. The hook reads this one on each call, so a test can change it before
 * rendering.
 */
let mockIsFocused = true;

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));
jest.mock('expo-camera', () => ({
  CameraView: ({ ref, ...props }: { ref: Ref<unknown> }) => {
    // The empty dependency list keeps one handle for as long as the view is mounted. Camera
    // compares the handle that reported ready with the current one, so a new handle on each render
    // would block the shutter.
    mockUseImperativeHandle(ref, () => ({ takePictureAsync: async () => mockPicture }), []);
    return mockCreateElement('CameraView', { ...props, testID: 'live' });
  },
}));

/**
 * Flushes promises that are already pending, such as the check for access and the taking of a
 * picture.
 */
const settle = () => act(async () => {});

describe('the camera', () => {
  const onCapture = jest.fn();
  const show = (mode: ECameraMode) => {
    renderOnScreen(<Camera mode={mode} width={200} onCapture={onCapture} />);
    return settle();
  };
  // The ready event must come first, since the camera ignores the shutter until then.
  const capture = () => {
    fireEvent(screen.getByTestId('live'), 'cameraReady');
    press('Take photo');
    return settle();
  };

  beforeEach(() => {
    onCapture.mockClear();
    mockIsFocused = true;
    // From this state the live view still comes on in the capture tests, unlike from 'blocked' in
    // the last one.
    standIns.permissions.camera = 'denied';
  });

  it('holds its photo, mirrored for the front lens, until it is discarded', async () => {
    await show(ECameraMode.HEXAGON);
    await capture();
    const mirrored = { transform: [{ scaleX: -1 }] };
    expect(onCapture).toHaveBeenLastCalledWith(mockPicture);
    expect(screen.getByLabelText('Your photo')).toHaveStyle(mirrored);

    press('Flip camera');
    expect(screen.getByTestId('live')).toHaveProp('facing', 'back');
    expect(screen.getByLabelText('Your photo')).not.toHaveStyle(mirrored);

    press('Discard photo');
    expect(onCapture).toHaveBeenLastCalledWith(undefined);
    expect(screen.queryByLabelText('Your photo')).toBeNull();
  });

  it('cuts a square out of the middle', async () => {
    const crop = jest.spyOn(imageEditor, 'crop').mockResolvedValue('file:///square.jpg');
    await show(ECameraMode.SQUARE);
    await capture();

    // The picture is 400 by 300, so the square has a side of 300 and starts at (400 - 300) / 2 =
    // 50 from the left.
    expect(crop).toHaveBeenCalledWith(mockPicture.uri, { x: 50, y: 0, width: 300, height: 300 });
    expect(onCapture).toHaveBeenCalledWith({ uri: 'file:///square.jpg' });
  });

  it('is released while its screen is covered', async () => {
    mockIsFocused = false;
    await show(ECameraMode.SQUARE);

    expect(screen.queryByTestId('live')).toBeNull();
  });

  it('takes nothing without access, and comes on after a visit to the settings', async () => {
    standIns.permissions.camera = 'blocked';
    await show(ECameraMode.SQUARE);
    press('Take photo');
    press('Enable camera access');
    await settle();
    expect(onCapture).not.toHaveBeenCalled();

    standIns.permissions.camera = 'granted';
    // Leaving the app and coming back is what makes the changed permission count.
    await act(async () => (['background', 'active'] as const).forEach(standIns.changeAppState));
    expect(screen.getByTestId('live')).toBeTruthy();
  });
});

describe('the photo picker button', () => {
  const { darkBrown, lightOrange, red } = Theme.palette.color;
  const photo = 'https://media.example/us.jpg';

  // An error alone already switches the wording to "Change". An Avatar is expected only where
  // there is a photo and the mode is not ADD.
  it.each([
    [{}, 'Add profile photo', lightOrange, false],
    [{ hasTitle: true }, 'Add profile photo', darkBrown, false],
    [{ error: true }, 'Change profile photo', red, false],
    [{ photo }, 'Change profile photo', lightOrange, true],
    [{ photo, mode: EPhotoMode.ADD }, 'Change profile photo', lightOrange, false],
  ])('with %j reads "%s" and opens the picker', (props, label, color, isHexagon) => {
    renderOnScreen(<PhotoPickerButton {...props} onChoosePhotos={jest.fn()} />);
    expect(screen.getByText(label)).toHaveStyle({ color });
    expect(!!screen.UNSAFE_queryByType(Avatar)).toBe(isHexagon);

    press(label);
    expect(screen.getByText('Choose photo from library')).toBeTruthy();
  });
});
