import type { ImageSourcePropType } from 'react-native';

import type { CatalogueEntry } from '../types';
import { ObjectUtil } from './ObjectUtil';
import { onceSeen } from './onceSeen';

export type ToastType = 'error' | 'info' | 'friending';

/** How long toasts stay: so many milliseconds, or as long as this holds. */
export const toastMs = {
  error: 2500,
  short: 4000,
  standard: 5000,
  long: 6000,
  /** For one whose press is the only way to get something back, or that must not be missed. */
  untilDismissed: () => true,
};

/** How long the toast of an error stays: so many milliseconds, as long as it is needed, or both. */
export type ToastStay = number | (() => boolean) | { msInView: number; isNeeded: () => boolean };

/** What a toast shows; the body may carry the display markup. */
type ToastContent = {
  title?: string | CatalogueEntry;
  message?: string | CatalogueEntry;
  /** The address of a remote picture, or a picture shipped with the app. */
  icon?: string | ImageSourcePropType;
  /** The sender's photo, shown in a hexagon. */
  profilePhoto?: string;
  /** The sender's initials, for want of a photo. */
  profilePhotoAlt?: string;
  /** The file name of a sound shipped with the app; the toast waits until it starts. */
  sound?: string;
  typeDetail?: string;
};

/** What has happened elsewhere; every other toast answers what the parent has just done. */
export type News = {
  /** Of all that wait with the same name, only the newest is kept. */
  about?: string;
  /** Whether the parent sees it without being told. */
  isOnScreen?: () => boolean;
};

export type AlertOptions = ToastContent & {
  type: ToastType;
  news?: News;
  /** Milliseconds on screen; absent or 0 means five seconds. */
  duration?: number;
  onPress?: () => void;
};

export type ToastRequest = {
  type: ToastType;
  /** Milliseconds on screen. */
  visibilityTime?: number;
  /** The same without the time in the background. */
  msInView?: number;
  /** When false it stays until it is pressed, swiped away or no longer needed, and lets others pass meanwhile. */
  autoHide?: boolean;
  news?: News;
  /** Holds something that would be lost with it, so it goes ahead of the toasts that wait. */
  isUrgent?: boolean;
  isNeeded?: () => boolean;
  /** Set by the queue once it has been in view for its time: a screen reader has said it by then. */
  isKnown?: boolean;
  /** Runs before the pressed toast hides. */
  onPress?: () => void;
  onHide?: () => void;
  props: ToastContent & {
    /** Replaces what a press does, the hiding included. */
    onPress?: () => void;
    showActionButton?: boolean;
    actionButtonLabel?: string;
    onActionButtonPress?: () => void;
  };
};

/** Draws the toasts; there is one, at the root of the app. */
export type ToastDisplay = {
  /** Shows the request until it is hidden or swiped away, and calls its `onHide` then. */
  show(request: ToastRequest): void;
  /** Hides the toast on screen, if there is one. */
  hide(): void;
  /** Calls back once, when the sound starts or cannot be loaded. */
  playSound(fileName: string, onStart: () => void): void;
};

let display: ToastDisplay | undefined;
/** The head of the queue as it was handed to the display; absent while the head waits for its sound or a display. */
let shown: ToastRequest | undefined;
let stopCounting: (() => void) | undefined;
/** The time of the toast on screen has ended; one that stays then lets others pass. */
let isDue = false;
/** A finger lies on it, or has only just left. */
let isHeld = false;
let release: ReturnType<typeof setTimeout> | undefined;
/** Those that stay, while others pass. */
let aside: ToastRequest[] = [];
/** Runs between a toast and the next. */
let pause: ReturnType<typeof setTimeout> | undefined;

/** A browser tells of a press only after the finger has left. */
const PRESS_MS = 200;

const isOver = ({ news, isNeeded }: ToastRequest) => news?.isOnScreen?.() || isNeeded?.() === false;

/** The lower goes first. What parents have just done is answered before they are told of anything else. */
const rankOf = ({ isUrgent, news }: ToastRequest) => (isUrgent ? 0 : news ? 2 : 1);

const stays = ({ autoHide }: ToastRequest) => autoHide === false;

const leaveScreen = () => {
  shown = undefined;
  isDue = isHeld = false;
  stopCounting?.();
};

/** Nobody has dismissed it, so it comes back once none of the others waits. */
const stepAside = () => {
  const others = Toast.queue.filter(request => !stays(request));
  if (others.length === 0) return;

  const [first, ...next] = Toast.queue.filter(stays);
  aside.push({ ...first!, isKnown: true }, ...next);
  Toast.queue = others;
  // Before the display reports that it is hidden, which would count as dismissed.
  leaveScreen();
  display?.hide();
  pauseForNext();
};

/** Not from under a finger, which would then press the next one. */
const hideIfDue = () => {
  if (!shown || !isDue || isHeld) return;
  if (stays(shown) && !isOver(shown)) stepAside();
  else Toast.hide();
};

const end = () => {
  isDue = true;
  hideIfDue();
};

const countDown = (request: ToastRequest) => {
  const { msInView = stays(request) && toastMs.long, visibilityTime = toastMs.standard } = request;
  if (msInView) return onceSeen(msInView, end);

  const timer = setTimeout(end, visibilityTime);
  return () => clearTimeout(timer);
};

/** A toast that was swiped away has left with its place, which moves back in only if it has been empty. */
const pauseForNext = () => {
  pause = setTimeout(() => {
    pause = undefined;
    Toast.showNextToast();
  });
};

const draw = (request: ToastRequest) => {
  // One that moves to another display goes on with its time.
  isDue ||= !!request.isKnown;
  if (!shown && !isDue) stopCounting = countDown(request);

  const { sound: _, ...props } = request.props;
  const drawn: ToastRequest = {
    ...request,
    isKnown: isDue,
    props: {
      ...props,
      onPress: () => {
        // While it moves out to let others pass: it would come back after that, and be pressed twice.
        if (stays(request) && shown !== drawn) return;
        if (props.onPress) return props.onPress();

        request.onPress?.();
        Toast.hide();
      },
    },
    onHide: () => {
      // A display may report the same toast hidden twice; the second time the next one stands at the head.
      if (shown !== drawn) return;
      leaveScreen();
      request.onHide?.();
      Toast.didHide();
    },
  };
  shown = drawn;
  display?.show(drawn);
};

/** One queue for the whole app, so that toasts follow one another and never overlap. */
export const Toast = {
  /** The first request is the one on screen, or the next to appear there. */
  queue: [] as ToastRequest[],

  /** Repeating the request that it would follow does nothing. */
  show(request: ToastRequest) {
    if (isOver(request)) return;
    const about = request.news?.about;
    if (about) Toast.queue = Toast.queue.filter(({ news }, index) => index === 0 || news?.about !== about);

    const next = Toast.queue.findIndex((other, index) => index > 0 && rankOf(other) > rankOf(request));
    const place = next < 0 ? Toast.queue.length : next;
    if (!request.isUrgent && ObjectUtil.isEqual(Toast.queue[place - 1], request)) return;

    Toast.queue.splice(place, 0, request);
    if (Toast.queue.length === 1) Toast.showNextToast();
    else hideIfDue();
  },

  hide() {
    const hidden = shown;
    display?.hide();
    // The display reports only what it has drawn by now.
    hidden?.onHide?.();
  },

  /** Called by the display when a finger comes down on the toast, and when it has gone. */
  hold(isUnderFinger: boolean) {
    clearTimeout(release);
    if (isUnderFinger) isHeld = !!shown;
    else
      release = setTimeout(() => {
        isHeld = false;
        hideIfDue();
      }, PRESS_MS);
  },

  /** Hides the toast on screen and drops those behind it: they are meant for nobody else. */
  clear() {
    aside = [];
    Toast.queue.splice(shown ? 1 : 0);
    Toast.hide();
  },

  /** Drops the news of what the parent has come to see, and what is no longer true. */
  dropSeen() {
    Toast.queue = Toast.queue.filter((request, index) => (index === 0 && !pause) || !isOver(request));
    aside = aside.filter(request => !isOver(request));
    if (shown && isOver(shown)) end();
  },

  showNextToast() {
    const target = display;
    if (!target || pause) return;

    if (Toast.queue.length === 0) {
      Toast.queue = aside.filter(request => !isOver(request));
      aside = [];
    }
    const [request] = Toast.queue;
    if (!request) return;

    const { sound } = request.props;
    if (!sound) return draw(request);
    target.playSound(sound, () => {
      // While the sound was loading, the display may have been replaced and have shown the toast already.
      if (!shown && display === target && Toast.queue[0] === request) draw(request);
    });
  },

  didHide() {
    Toast.queue.shift();
    pauseForNext();
  },

  /** Called by the display when it appears; gives the function that takes it out of service. */
  connect(newDisplay: ToastDisplay) {
    display = newDisplay;
    // A toast that an earlier display took with it moves to this one.
    if (shown && Toast.queue[0]) draw(Toast.queue[0]);
    else Toast.showNextToast();
    // The finger was on the other display.
    Toast.hold(false);
    return () => {
      if (display === newDisplay) display = undefined;
    };
  },
};
