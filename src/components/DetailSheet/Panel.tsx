import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { focus } from '../../platform/focus';
import { useCloseOnBack, type SheetOpening } from '../../routing';
import { Theme } from '../../theme';
import { outOfReach } from '../../utils';
import { HalfSheet, type HalfSheetHandle } from '../HalfSheet';
import { createUseIsLatest, useFocusVisit } from '../Reach';

type Props = {
  opening: SheetOpening<unknown>;
} & Pick<ComponentProps<typeof HalfSheet.Regular>, 'label' | 'scrollsItself' | 'footer' | 'children'>;

/** No sheet has opened since that is still there, as the invitees are over their get-together. */
const useIsOnTop = createUseIsLatest();

const RisingPanel = ({ opening: { isLeaving, onClose }, ...content }: Props) => {
  const isScreenInFront = useIsFocused();
  const isOnTop = useIsOnTop();
  const { height } = useWindowDimensions();
  const sheet = useRef<HalfSheetHandle>(null);
  const [isDrawn, setIsDrawn] = useState(false);
  const [visit] = useState(() => focus.beginVisit());
  const layer = useFocusVisit(isDrawn && isOnTop && isScreenInFront ? visit : undefined);
  // Two modal layers side by side would hide each other from a screen reader.
  const reach = isOnTop ? { 'aria-modal': true, accessibilityViewIsModal: true } : outOfReach;
  const hide = () => sheet.current?.hide();

  useEffect(() => {
    if (!isLeaving) sheet.current?.show();
    else if (sheet.current?.isOpen()) sheet.current.hide();
    else onClose();
  }, [isLeaving, onClose]);

  // The sheet stays open beneath a screen that it leads to, and leaves the way back to that screen.
  useCloseOnBack(() => {
    if (!isScreenInFront) return false;
    hide();
    return true;
  });

  return (
    <View
      {...reach}
      ref={layer}
      role="dialog"
      aria-label={content.label}
      onAccessibilityEscape={hide}
      style={styles.layer}
    >
      <HalfSheet.Regular
        ref={sheet}
        isModal={false}
        closeOnPressBack={false}
        maxHeight={(2 / 3) * height}
        gap={Theme.spacing(1.5)}
        onOpen={() => setIsDrawn(true)}
        onClose={onClose}
        {...content}
      />
    </View>
  );
};

/** Covers the screen that hosts it, and no other. Each opening rises anew. */
export const Panel = (props: Props) => <RisingPanel key={props.opening.key} {...props} />;

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 1, overflow: 'hidden' } });
