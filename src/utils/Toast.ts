import type { ImageSourcePropType } from 'react-native';

import type { CatalogueEntry } from '../types';
import { ObjectUtil } from './ObjectUtil';

export type ToastType = 'error' | 'info' | 'friending';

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

export type AlertOptions = ToastContent & {
  type: ToastType;
  /** Milliseconds on screen; absent or 0 means five seconds. */
  duration?: number;
  onPress?: () => void;
};

export type ToastRequest = {
  type: ToastType;
  /** Milliseconds on screen. */
  visibilityTime?: number;
  autoHide?: boolean;
  /** Holds something that would be lost with it, so it goes ahead of the toasts that wait. */
  isUrgent?: boolean;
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
  /** Shows the request and calls its `onHide` once it has left the screen. */
  show(request: ToastRequest): void;
  /** Hides the toast on screen, if there is one. */
  hide(): void;
  /** Calls back once, when the sound starts or cannot be loaded. */
  playSound(fileName: string, onStart: () => void): void;
};

let display: ToastDisplay | undefined;
/** The head of the queue as it was handed to the display; absent while the head waits for its sound or a display. */
let shown: ToastRequest | undefined;

/** One queue for the whole app, so that toasts follow one another and never overlap. */
export const Toast = {
  /** The first request is the one on screen, or the next to appear there. */
  queue: [] as ToastRequest[],

  /** Repeating the request that was queued last does nothing. */
  show(request: ToastRequest) {
    if (request.isUrgent) {
      const place = Toast.queue.findIndex(({ isUrgent }, index) => index > 0 && !isUrgent);
      Toast.queue.splice(place < 0 ? Toast.queue.length : place, 0, request);
    } else if (ObjectUtil.isEqual(Toast.queue.at(-1), request)) {
      return;
    } else {
      Toast.queue.push(request);
    }
    if (Toast.queue.length === 1) Toast.showNextToast();
  },

  hide() {
    display?.hide();
  },

  /** Hides the toast on screen and drops those behind it: they are meant for nobody else. */
  clear() {
    Toast.queue.splice(shown ? 1 : 0);
    Toast.hide();
  },

  showNextToast() {
    const request = Toast.queue[0];
    const target = display;
    if (!request || !target) return;

    const { sound, ...props } = request.props;
    const draw = () => {
      // While the sound was loading, the display may have been replaced and have shown the toast already.
      if (shown || display !== target || Toast.queue[0] !== request) return;
      const drawn: ToastRequest = {
        ...request,
        props: {
          ...props,
          onPress:
            props.onPress ??
            (() => {
              request.onPress?.();
              Toast.hide();
            }),
        },
        onHide: () => {
          // A display may report the same toast hidden twice; the second time the next one stands at the head.
          if (shown !== drawn) return;
          request.onHide?.();
          Toast.didHide();
        },
      };
      shown = drawn;
      target.show(drawn);
    };
    if (sound) target.playSound(sound, draw);
    else draw();
  },

  didHide() {
    Toast.queue.shift();
    shown = undefined;
    Toast.showNextToast();
  },

  /** Called by the display when it appears; gives the function that takes it out of service. */
  connect(newDisplay: ToastDisplay) {
    display = newDisplay;
    // A toast that an earlier display took with it is over, and would block the queue for good.
    if (shown) Toast.didHide();
    else Toast.showNextToast();
    return () => {
      if (display === newDisplay) display = undefined;
    };
  },
};
