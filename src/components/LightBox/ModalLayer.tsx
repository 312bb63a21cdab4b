import { useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { focus } from '../../platform/focus';
import { useCloseOnBack } from '../../routing';
import { useFocusVisit } from '../Reach';

type Props = ViewProps & { onClose: () => void };

/** Lies over the screens and has the focus. The system's way back and a screen reader's gesture close it. */
export const ModalLayer = ({ onClose, ...props }: Props) => {
  const [visit] = useState(() => focus.beginVisit());
  const layer = useFocusVisit(visit);
  useCloseOnBack(() => {
    onClose();
    return true;
  });

  return (
    <View
      {...props}
      ref={layer}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      onAccessibilityEscape={onClose}
    />
  );
};
