/*
 * Translates an error message and its stay into the fields of an error toast and shows it.
 */
import type { CatalogueEntry, ErrorMessage } from '../types';
import { Toast, type ToastStay } from '../utils';

type Content = { title?: string | CatalogueEntry; message?: string };

const contentOf = (message: ErrorMessage): Content => {
  if (typeof message === 'string') return { message };

  if ('defaultMessage' in message) return { title: message };

  return { title: message.title, message: message.body };
};

/**
 * A function turns `autoHide` off and is passed on as `isNeeded`, an object is spread as it is,
 * and a number such as 2500 becomes the `visibilityTime`.
 */
const timingOf = (stay?: ToastStay) => {
  if (typeof stay === 'function') return { autoHide: false, isUrgent: true, isNeeded: stay };

  return typeof stay === 'object' ? stay : { visibilityTime: stay };
};

export const showError = (
  message: ErrorMessage,
  onPress?: () => unknown,
  showActionButton?: boolean,
  actionButtonLabel?: string,
  stay?: ToastStay,
  onHide?: () => void,
): void =>
  Toast.show({
    type: 'error',
    ...timingOf(stay),
    onHide,
    props: {
      ...contentOf(message),
      // Without an action, a press still dismisses the toast.
      onPress: () => {
        Toast.hide();
        onPress?.();
      },
      showActionButton,
      actionButtonLabel,
    },
  });
