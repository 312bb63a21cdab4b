import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { standIns } from '../../platform/standIns';
import { Toast as ToastQueue } from '../../utils';
import { TextInput } from '../Inputs';
import { renderOnScreen } from '../testing/renderOnScreen';
import { Toast } from '.';

jest.mock('../../store/store', () => ({}));

it('lets the screen reader of an iPhone say toasts and the errors of fields', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  jest.useFakeTimers();

  renderOnScreen(
    <>
      <Toast />
      <TextInput error="Too short" />
    </>,
  );
  act(() => ToastQueue.show({ type: 'info', props: { title: 'Invited', message: 'To <b>Room 12</b>' } }));

  expect(say.mock.calls.map(([text]) => text)).toEqual(['Too short', 'Invited. To Room 12']);
});

it('says a toast only once that stays and lets another pass', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  jest.useFakeTimers();
  renderOnScreen(<Toast />);
  const next = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  const region = () => screen.UNSAFE_getByProps({ accessibilityRole: 'alert' }).props.accessibilityLiveRegion;
  act(() => ToastQueue.clear());
  next(1);
  say.mockClear();
  act(() => ToastQueue.show({ type: 'error', autoHide: false, props: { title: 'Not sent' } }));
  expect(region()).toBe('polite');
  act(() => ToastQueue.show({ type: 'error', props: { title: 'Not saved' } }));
  next(60_000);

  expect(ToastQueue.queue).toMatchObject([{ props: { title: 'Not sent' } }]);
  expect(region()).toBe('none');
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Not sent', 'Not saved']);
});

it('shows a toast for its time in view, however long the app was in the background', () => {
  jest.useFakeTimers();
  renderOnScreen(<Toast />);
  const next = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  const turnTo = (state: 'background' | 'active') => act(() => standIns.changeAppState(state));
  act(() => {
    ToastQueue.clear();
    for (const title of ['first', 'second']) {
      ToastQueue.show({ type: 'error', msInView: 6000, props: { title } });
    }
  });

  next(4000);
  turnTo('background');
  next(60_000);
  turnTo('active');
  next(1900);
  expect(ToastQueue.queue).toHaveLength(2);
  next(200);
  expect(ToastQueue.queue).toHaveLength(1);
  next(5800);
  expect(ToastQueue.queue).toHaveLength(1);
  next(200);
  expect(ToastQueue.queue).toHaveLength(0);
});

it('takes no toast from under a finger, and goes on once that has gone', () => {
  jest.useFakeTimers();
  renderOnScreen(<Toast />);
  const next = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  act(() => {
    ToastQueue.clear();
    for (const title of ['first', 'second']) ToastQueue.show({ type: 'info', props: { title } });
  });

  next(1000);
  fireEvent(screen.getByText('first'), 'touchStart');
  next(60_000);
  expect(ToastQueue.queue).toHaveLength(2);
  fireEvent(screen.getByText('first'), 'touchEnd');
  next(500);
  expect(ToastQueue.queue).toHaveLength(1);
  next(5000);
  expect(ToastQueue.queue).toHaveLength(0);
});
