/*
 * Draws a white panel above its siblings while `open` is true, and nothing otherwise. It is an
 * absolutely placed View and not a native modal window, so it is positioned within its parent and
 * brings no backdrop. It keeps no state: the host owns `open`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { IconNode } from '../IconNode';
import { Icons } from '../Icons';
import { Text } from '../Text';

type Props = {
  open: boolean;
  /**
   * Without it there is no close button. A press only calls it, so the panel stays until the host
   * sets `open` to false.
   */
  onClose?: () => void;
  /**
   * A string gets the header style and role; an element is drawn as it is and must bring its own.
   */
  title?: ReactNode;
  /**
   * An empty string draws nothing: `!!` turns it into false, as React Native rejects bare text in
   * a View.
   */
  description?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const Modal = ({ open, onClose, title, description, style, children }: Props) =>
  open ? (
    <View accessibilityViewIsModal style={[styles.panel, style]}>
      {onClose && (
        <IconNode.Touchable
          icon={Icons.Close}
          width={Theme.spacing(3)}
          color={Theme.palette.color.darkBrown}
          strokeWidth={2}
          accessibilityLabel="Close"
          onPress={onClose}
          style={styles.close}
        />
      )}
      {typeof title === 'string' ? (
        <Text variant="header2" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : (
        title
      )}
      {!!description && <Text variant="default">{description}</Text>}
      {children}
    </View>
  ) : null;

/**
 * 10% on the left plus 80% of width leaves 10% on the right. Only the top is fixed, so longer
 * content grows downwards.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: '30%',
    left: '10%',
    width: '80%',
    padding: Theme.spacing(2.5),
    borderRadius: 15,
    backgroundColor: Theme.palette.color.white,
    ...Theme.dropShadow.eventCard,
  },
  close: { alignSelf: 'flex-end' },
  title: { marginBottom: Theme.spacing(1) },
});
