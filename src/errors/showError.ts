import type { CatalogueEntry, ErrorMessage } from '../types';
import { Toast } from '../utils';

type Content = { title?: string | CatalogueEntry; message?: string };

const contentOf = (message: ErrorMessage): Content => {
  if (typeof message === 'string') return { message };

  if ('defaultMessage' in message) return { title: message };

  return { title: message.title, message: message.body };
};

export const showError = (
  message: ErrorMessage,
  onPress?: () => unknown,
  showActionButton?: boolean,
  actionButtonLabel?: string,
  stay?: number | (() => boolean),
  onHide?: () => void,
): void =>
  Toast.show({
    type: 'error',
    ...(typeof stay === 'function'
      ? { autoHide: false, isUrgent: true, isNeeded: stay }
      : { visibilityTime: stay }),
    onHide,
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
