import type { CatalogueEntry, ErrorMessage } from '../types';
import { Toast } from '../utils';

type Content = { title?: string | CatalogueEntry; message?: string };

const contentOf = (message: ErrorMessage): Content => {
  if (typeof message === 'string') {
    return { message };
  }

  if ('defaultMessage' in message) {
    return { title: message };
  }

  return { title: message.title, message: message.body };
};

/** The time on screen of a toast whose press is the only way to get something back. */
export const UNTIL_DISMISSED = Infinity;

export const showError = (
  message: ErrorMessage,
  onPress?: () => unknown,
  showActionButton?: boolean,
  actionButtonLabel?: string,
  visibilityTime?: number,
): void =>
  Toast.show({
    type: 'error',
    ...(visibilityTime === UNTIL_DISMISSED ? { autoHide: false, isUrgent: true } : { visibilityTime }),
    props: {
      ...contentOf(message),
      onPress: () => {
        Toast.hide();
        onPress?.();
      },
      showActionButton,
      actionButtonLabel,
    },
  });
