import type { CatalogueEntry, ErrorMessage } from '../types';
import { Toast, toastMs } from '../utils';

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

export const showError = (
  message: ErrorMessage,
  onPress?: () => unknown,
  showActionButton?: boolean,
  actionButtonLabel?: string,
  visibilityTime?: number,
): void =>
  Toast.show({
    type: 'error',
    ...(visibilityTime === toastMs.untilDismissed ? { autoHide: false, isUrgent: true } : { visibilityTime }),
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
