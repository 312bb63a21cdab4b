import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { EPostType } from '../../constants';
import { mediaPicker, type Medium } from '../../platform/mediaPicker';
import { photoAlbum } from '../../platform/photoAlbum';
import { standIns } from '../../platform/standIns';
import { CommonUtil, DeviceEvents, Sketch, Toast } from '../../utils';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { PHOTO_PICKER_LISTENER, PhotoPickerActionSheet } from './PhotoPickerActionSheet';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);

type Props = ComponentProps<typeof PhotoPickerActionSheet>;

const photo = (path: string): Medium => ({ path, mime: 'image/jpeg', width: 40, height: 30 });
/**
 * A null duration stands for a film whose length the picker could not tell.
 */
const video = (duration: number | null): Medium => ({ ...photo('film'), mime: 'video/mp4', duration });

const onChoosePhotos = jest.fn();
const onChangeMode = jest.fn();
/**
 * Flattens the media of all calls into one list of uris, so it does not show how many calls there
 * were.
 */
const chosen = () =>
  onChoosePhotos.mock.calls.flatMap(([media]) => media.map(({ uri }: { uri: string }) => uri));
const toasts = () => Toast.queue.map(({ props }) => props.message);

const emit = () => act(() => DeviceEvents.emit(PHOTO_PICKER_LISTENER, undefined));
const choices = () => screen.queryAllByRole('button').length;

/**
 * `props` come last, so a test can switch off even the device event.
 */
const show = (props?: Props) =>
  renderOnScreen(
    <PhotoPickerActionSheet shouldUseDeviceEmitter {...{ onChoosePhotos, onChangeMode }} {...props} />,
  );

const pick = async (choice: string, props?: Props) => {
  show({ videoEnabled: true, ...props });
  emit();
  press(choice);
  // Covers the 300 ms pause after the sheet and the compressions in these tests, the longest being
  // two of 100 ms in a row. The async variant also lets promises run between timers.
  await act(() => jest.advanceTimersByTimeAsync(5000));
};

/**
 * The camera yields only the first medium, the library all of them. The tuple type demands at
 * least one.
 */
const offer = (...media: [Medium, ...Medium[]]) => {
  jest.spyOn(mediaPicker, 'capture').mockResolvedValue(media[0]);
  jest.spyOn(mediaPicker, 'choose').mockResolvedValue(media);
};

beforeEach(() => {
  jest.useFakeTimers();
  onChoosePhotos.mockClear();
  onChangeMode.mockClear();
  // Setting the length to 0 empties the arrays in place, so whoever holds them sees the same empty
  // ones.
  Toast.queue.length = standIns.savedMedia.length = standIns.crashReports.length = 0;
  // One test assigns this optional function directly, so no mock reset would remove it. Left
  // behind, it would send library photos through compression in later tests.
  delete mediaPicker.compressPhoto;
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(mediaPicker, 'chooseSquare').mockImplementation(async ({ side }) => photo(`square ${side}`));
  jest
    .spyOn(mediaPicker, 'crop')
    .mockImplementation(async (_, { side }) => photo(`cropped ${side ?? 'freely'}`));
  jest
    .spyOn(mediaPicker, 'compressVideo')
    .mockImplementation(async film => ({ ...film, path: 'compressed' }));
});

const free = { enableFreeStyleCropping: true };

// Without free cropping the camera photo is cropped to a side of 960, while the library goes
// straight to its own 500 square, even with `multiple`. With it the cropper gets no side, hence
// "freely". Only free cropping together with `multiple` skips the cropper, and a lone photo then
// comes back as it is.
it.each<[string, Props, string]>([
  ['Take photo', {}, 'cropped 960'],
  ['Take photo', { ...free, multiple: true }, 'cropped freely'],
  ['Choose photo from library', {}, 'square 500'],
  ['Choose photo from library', { multiple: true }, 'square 500'],
  ['Choose photo from library', free, 'cropped freely'],
  ['Choose photo from library', { ...free, multiple: true }, 'as it is'],
])('"%s" with %j hands one photo back: %s', async (choice, props, expected) => {
  offer(photo('as it is'));
  await pick(choice, props);

  expect(chosen()).toEqual([expected]);
  expect(onChangeMode).toHaveBeenCalledTimes(1);
});

it('hands several items back without changing the mode', async () => {
  // 180,000 ms is exactly the limit and still passes; the refusals below begin one millisecond
  // later.
  offer(video(180_000), video(1));
  await pick('Choose video from library', { multiple: true });

  expect(onChoosePhotos).toHaveBeenCalledWith(
    Array(2).fill(expect.objectContaining({ path: 'compressed', uri: 'compressed', type: EPostType.VIDEO })),
  );
  expect(onChangeMode).not.toHaveBeenCalled();
});

it.each(['photo', 'video'] as const)('compresses one %s at a time', async kind => {
  let running = 0;
  let most = 0;
  // The sleep keeps each call open for 100 ms. Compressions started together would overlap and
  // raise `most` to 2.
  const compress = async (medium: Medium) => {
    most = Math.max(most, ++running);
    await CommonUtil.sleep(100);
    running -= 1;

    return medium;
  };
  mediaPicker.compressPhoto = compress;
  jest.mocked(mediaPicker.compressVideo).mockImplementation(compress);
  offer(...(kind === 'photo' ? ([photo('a'), photo('b')] as const) : ([video(1), video(2)] as const)));
  // Free cropping is needed for the photo case: without it the library takes the square route and
  // never compresses.
  await pick(`Choose ${kind} from library`, { ...free, multiple: true });

  expect(most).toBe(1);
  expect(chosen()).toHaveLength(2);
});

// One bad video empties the whole pick, so the valid one of 1000 ms is not handed over either.
// Only the camera's film reaches the album, because it is saved before its length is checked.
it.each<[string, [Medium, ...Medium[]], object[]]>([
  ['Take video', [video(180_001)], [{ uri: 'file://film', type: 'video' }]],
  ['Choose video from library', [video(1000), video(180_001)], []],
  ['Choose video from library', [video(null)], []],
])(
  '"%s" refuses the whole pick for one video that is too long or of no known length, and keeps what was just taken',
  async (choice, media, kept) => {
    offer(...media);
    await pick(choice, { multiple: true });

    expect(toasts()).toEqual(['Videos must be less than 3 minutes long']);
    expect(standIns.savedMedia).toEqual(kept);
    expect(onChoosePhotos).not.toHaveBeenCalled();
  },
);

// A cancellation ends in a console warning, so there are 0 toasts and 0 crash reports; any other
// error gives one of each. The album has the photo in both cases, as saving comes before cropping.
it.each([
  ['says nothing of backing out', true, 0],
  ['reports a failure', false, 1],
])('%s of the cropper, and the photo is in the album all the same', async (_, isCancellation, count) => {
  offer(photo('taken'));
  jest.mocked(mediaPicker.crop).mockRejectedValue(new Error('The cropper closed'));
  jest.spyOn(mediaPicker, 'isCancellation').mockReturnValue(isCancellation);
  await pick('Take photo');

  expect(standIns.savedMedia).toEqual([{ uri: 'file://taken', type: 'photo' }]);
  expect([toasts().length, standIns.crashReports.length]).toEqual([count, count]);
  expect(onChoosePhotos).not.toHaveBeenCalled();
});

it.each([
  ['photo', photo('taken'), 'cropped 960'],
  ['video', video(1000), 'compressed'],
])('goes on with a %s that the album cannot take, and tells so', async (kind, taken, expected) => {
  offer(taken);
  // Fails a single save, so the error is the album's alone and the pick can go on to its crop or
  // compression.
  jest.spyOn(photoAlbum, 'save').mockRejectedValueOnce(new Error('No space left'));
  await pick(`Take ${kind}`);

  expect(toasts()).toEqual([`The ${kind} couldn’t be saved to your camera roll.`]);
  expect(chosen()).toEqual([expected]);
});

it('counts as begun until the media are handed over', async () => {
  offer(photo('a'));
  // Starts as true, so the test also fails if the camera is never reached. The sketch is written
  // before the pick starts and ended once it settles, hence false during the capture and true
  // afterwards.
  let wasBlank = true;
  jest.mocked(mediaPicker.capture).mockImplementation(async () => {
    wasBlank = Sketch.areBlank();
    return photo('a');
  });
  await pick('Take photo');

  expect([wasBlank, Sketch.areBlank()]).toEqual([false, true]);
});

// Cancel counts as a button: one camera and one library choice make 3, video adds one to each for
// 5, and hiding the library leaves two camera choices and Cancel, again 3. Without the emitter the
// sheet never opens.
it.each<[Props, number]>([
  [{}, 3],
  [{ videoEnabled: true }, 5],
  [{ videoEnabled: true, hidePhotoLibraryOption: true }, 3],
  [{ shouldUseDeviceEmitter: false }, 0],
])('with %j the event brings up %i buttons', (props, count) => {
  show(props);
  emit();

  expect(choices()).toBe(count);
});

it('stays shut on a screen that lies beneath another', () => {
  // Set after rendering but before the event, which is enough because the listener asks for the
  // focus each time it is called.
  show().navigation.isFocused.mockReturnValue(false);
  emit();

  expect(choices()).toBe(0);
});
