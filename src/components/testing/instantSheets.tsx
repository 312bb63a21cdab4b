import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { ScrollView } from 'react-native';

type Props = { ref?: Ref<object>; onOpen?: () => void; onClose?: () => void; children?: ReactNode };

/** The library's sheet waits for a layout and for animations, which a component test has none of. */
const InstantSheet = ({ ref, onOpen, onClose, children }: Props) => {
  const [isOpen, setIsOpen] = useState(false);

  useImperativeHandle(ref, () => ({
    isOpen: () => isOpen,
    show: () => {
      setIsOpen(true);
      onOpen?.();
    },
    hide: () => {
      setIsOpen(false);
      onClose?.();
    },
  }));

  return isOpen ? children : null;
};

/** What a test gives for `react-native-actions-sheet`. */
export const instantSheets = {
  __esModule: true,
  default: InstantSheet,
  SheetManager: {
    add: () => undefined,
    remove: () => undefined,
    registerRef: () => undefined,
    hideAll: () => undefined,
  },
  getSheetStack: () => [],
  ScrollView,
  useScrollHandlers: () => ({ simultaneousHandlers: [] }),
};
