/*
 * Checks how presses are limited in time, on a fake clock that the tests move by hand. The first
 * group covers the one-second window of the touchable: which presses run, and when a new handler
 * opens a new window. The last test covers the pairing of touches into double taps.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { BaseButton } from './BaseButton';

/**
 * Moves the clock without firing timers, so what is tested rests on the time that `Date.now()`
 * reports.
 */
const advance = (ms: number) => jest.setSystemTime(Date.now() + ms);
const press = () => fireEvent.press(screen.getByRole('button'));

describe('the press window', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // In the first row the presses come at 0, 600 and 1100 ms. The one at 600 is dropped and does
  // not extend the window, so the one at 1100 runs although it follows the dropped press by 500
  // ms.
  it.each([
    ['drops presses within a second of the last that ran', undefined, [0, 600, 500], [0, 1100]],
    ['takes each press a second after the last', undefined, [0, 1000], [0, 1000]],
    ['can be switched off', false, [0, 100], [0, 100]],
  ])('%s', (_, useThrottling, waits, expected) => {
    const start = Date.now();
    const ran: number[] = [];
    render(
      <BaseButton.TouchableOpacity useThrottling={useThrottling} onPress={() => ran.push(Date.now() - start)}>
        <Text>Go</Text>
      </BaseButton.TouchableOpacity>,
    );
    waits.forEach(wait => {
      advance(wait);
      press();
    });
    expect(ran).toEqual(expected);
  });

  // The clock stands still here, so the second `on` falls into the window of the first. `off`
  // comes at the same instant and runs because it is another function.
  it('starts afresh with a new handler, and goes on with the same one', () => {
    const calls: string[] = [];
    const on = () => calls.push('on');
    const off = () => calls.push('off');
    const button = (onPress: () => void) => (
      <BaseButton.TouchableOpacity onPress={onPress}>
        <Text>Go</Text>
      </BaseButton.TouchableOpacity>
    );
    const { rerender } = render(button(on));
    press();
    rerender(button(on));
    press();
    rerender(button(off));
    press();
    expect(calls).toEqual(['on', 'off']);
  });
});

it('a double tap is two touches within half a second', () => {
  jest.useFakeTimers();
  const onDoubleTap = jest.fn();
  render(<BaseButton.DoubleTapButton testID="area" onDoubleTap={onDoubleTap} />);
  // The touches come at 0, 500, 900 and 1300 ms. A gap of exactly 500 is too long, and the touch
  // that completes one pair also begins the next, hence 1 and then 2.
  const fired = [0, 500, 400, 400].map(wait => {
    advance(wait);
    screen.getByTestId('area').props.onStartShouldSetResponderCapture({});
    return onDoubleTap.mock.calls.length;
  });
  expect(fired).toEqual([0, 0, 1, 2]);
  jest.useRealTimers();
});
