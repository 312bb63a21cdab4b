import type { ToastDisplay, ToastRequest } from './Toast';

const info = (title: string, more: Partial<ToastRequest> = {}): ToastRequest => ({
  type: 'info',
  props: { title },
  ...more,
});

/** A display that shows one toast and hides it when told to, as the real one does. */
const fakeDisplay = () => {
  const log: string[] = [];
  let visible: ToastRequest | undefined;
  let startSound = () => {};
  const display: ToastDisplay = {
    show: request => {
      visible = request;
      log.push(`shows ${String(request.props.title)}`);
    },
    hide: () => visible?.onHide?.(),
    playSound: (fileName, onStart) => {
      log.push(`plays ${fileName}`);
      startSound = onStart;
    },
  };
  return { display, log, press: () => visible?.props.onPress?.(), startSound: () => startSound() };
};

describe('Toast', () => {
  let Toast: typeof import('./Toast').Toast;
  /** The next one comes a tick later. */
  const hide = () => {
    Toast.hide();
    jest.advanceTimersByTime(1);
  };
  beforeEach(() => {
    jest.useFakeTimers();
    jest.isolateModules(() => {
      ({ Toast } = jest.requireActual<typeof import('./Toast')>('./Toast'));
    });
  });

  it('answers before it tells news, and of each matter only the newest that is not on screen', () => {
    const { display, log } = fakeDisplay();
    let open = '';
    const news = (title: string, about: string) =>
      Toast.show(info(title, { news: { about, isOnScreen: () => about === open } }));
    Toast.connect(display);
    news('Garden 1', 'garden');
    ['Garden 2', 'Garden 3'].forEach(title => news(title, 'garden'));
    news('Picnic 1', 'picnic');
    Toast.show(info('Copied'));
    news('Picnic 2', 'picnic');
    Toast.show(info('Copied'));

    open = 'garden';
    Toast.dropSeen();
    news('Garden 4', 'garden');
    while (Toast.queue.length) hide();

    expect(log).toEqual(['Garden 1', 'Copied', 'Picnic 2'].map(title => `shows ${title}`));
  });

  it('lets an urgent toast pass those that wait, but not one of its kind', () => {
    const { display, log } = fakeDisplay();
    Toast.connect(display);
    ['a', 'b'].forEach(title => Toast.show(info(title)));
    ['first', 'second', 'second'].forEach(title => Toast.show(info(title, { isUrgent: true })));
    while (Toast.queue.length) hide();

    expect(log).toEqual(['a', 'first', 'second', 'second', 'b'].map(title => `shows ${title}`));
  });

  it('shows one toast after another and drops only a repetition of the last', () => {
    const { display, log } = fakeDisplay();
    Toast.connect(display);
    ['a', 'a', 'b', 'a', 'a'].forEach(title => Toast.show(info(title)));
    expect(log).toEqual(['shows a']);

    hide();
    hide();
    hide();
    expect(log).toEqual(['shows a', 'shows b', 'shows a']);

    Toast.show(info('a'));
    expect(log).toHaveLength(4);
  });

  it('runs the press before it hides, unless the request handles presses itself', () => {
    const { display, log, press } = fakeDisplay();
    Toast.connect(display);
    Toast.show(info('a', { onPress: () => log.push('pressed'), onHide: () => log.push('hidden') }));
    Toast.show(info('b', { props: { title: 'b', onPress: () => log.push('own press') } }));
    press();
    jest.advanceTimersByTime(1);
    press();
    expect(log).toEqual(['shows a', 'pressed', 'hidden', 'shows b', 'own press']);
  });

  it('lets others pass one that stays once it has had its time, and returns to it while it is needed', () => {
    const { display, log, press, startSound } = fakeDisplay();
    let isNeeded = true;
    const stay = {
      autoHide: false,
      isUrgent: true,
      onPress: () => log.push('pressed'),
      onHide: () => log.push('dismissed'),
    };
    const shows = (run: () => void) => {
      log.length = 0;
      run();
      return log.join();
    };
    const wait = (ms: number) => () => void jest.advanceTimersByTime(ms);
    const show = (title: string) => () => {
      Toast.show(info(title));
      jest.advanceTimersByTime(1);
    };
    Toast.connect(display);
    Toast.show(info('unsent', { ...stay, isNeeded: () => isNeeded }));
    Toast.show(info('unsent too', stay));
    Toast.show(info('a', { props: { title: 'a', sound: 'ding.wav' } }));

    expect(shows(wait(5900))).toBe('');
    expect(shows(wait(200))).toBe('plays ding.wav');
    // It is still on its way out.
    expect(shows(press)).toBe('');
    expect(shows(startSound)).toBe('shows a');
    expect(shows(wait(60_000))).toBe('shows unsent');
    expect(shows(show('b'))).toBe('shows b');

    isNeeded = false;
    expect(shows(wait(60_000))).toBe('shows unsent too');
    // A finger lies on it, and presses it.
    Toast.hold(true);
    expect(shows(show('c'))).toBe('');
    Toast.hold(false);
    expect(shows(wait(50))).toBe('');
    expect(shows(press)).toBe('pressed,dismissed');
    expect(shows(wait(1))).toBe('shows c');
    expect(shows(wait(60_000))).toBe('');
  });

  it('drops one that waits to return when everything is cleared', () => {
    const { display, log } = fakeDisplay();
    Toast.connect(display);
    Toast.show(info('unsent', { autoHide: false }));
    Toast.show(info('a'));
    jest.advanceTimersByTime(7000);
    Toast.clear();
    jest.advanceTimersByTime(60_000);

    expect(log).toEqual(['shows unsent', 'shows a']);
  });

  it('loses none of those that wait when one tidies up as it goes', () => {
    const { display, log } = fakeDisplay();
    let isNeeded = true;
    const onHide = () => {
      isNeeded = false;
      Toast.dropSeen();
    };
    Toast.connect(display);
    Toast.show(info('a', { isNeeded: () => isNeeded, onHide }));
    ['b', 'c'].forEach(title => Toast.show(info(title)));
    hide();

    expect(log).toEqual(['shows a', 'shows b']);
  });

  it('waits for the sound, and is not hidden by a second report about the toast before', () => {
    const { display, log, startSound } = fakeDisplay();
    Toast.connect(display);
    Toast.show(info('a'));
    Toast.show(info('b', { props: { title: 'b', sound: 'ding.wav' } }));
    hide();
    hide();
    expect(log).toEqual(['shows a', 'plays ding.wav']);
    startSound();
    expect(log.at(-1)).toBe('shows b');
  });

  it.each([undefined, 'ding.wav'])('shows nothing of before after a clearing, with the sound %s', sound => {
    const { display, log, startSound } = fakeDisplay();
    Toast.connect(display);
    ['a', 'b'].forEach(title => Toast.show(info(title, { props: { title, sound } })));
    Toast.clear();
    startSound();
    Toast.show(info('next'));
    jest.advanceTimersByTime(1);
    expect(log).toEqual([sound ? 'plays ding.wav' : 'shows a', 'shows next']);
  });

  it('goes on when the display is replaced', () => {
    Toast.show(info('before any display'));
    const first = fakeDisplay();
    const disconnect = Toast.connect(first.display);
    Toast.show(info('second'));
    disconnect();
    Toast.show(info('third'));

    const next = fakeDisplay();
    Toast.connect(next.display);
    hide();
    expect(first.log).toEqual(['shows before any display']);
    expect(next.log).toEqual(['shows before any display', 'shows second']);
  });

  it('lets none stay for good when the display goes from under a finger', () => {
    const next = fakeDisplay();
    Toast.connect(fakeDisplay().display);
    ['a', 'b'].forEach(title => Toast.show(info(title)));
    Toast.hold(true);
    jest.advanceTimersByTime(60_000);
    Toast.connect(next.display);
    jest.advanceTimersByTime(500);

    expect(next.log).toEqual(['shows a', 'shows b']);
  });
});
