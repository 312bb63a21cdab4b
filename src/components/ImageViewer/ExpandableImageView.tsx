import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { press } from '../../platform/press';
import { BaseButton } from '../BaseButton';
import { useExpandableImage, ZOOM_START, type ExpandImageRequest } from './ExpandableImageContext';

type Props = Pick<ExpandImageRequest, 'imageUri' | 'posts' | 'imageIndex' | 'canDeleteImage' | 'chatId'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  disabled?: boolean;
  /** Shows the photo mirrored. */
  flipImage?: boolean;
  /** Called at each opening. */
  handlePress?: () => void;
  /** Opens on a long press only, and leaves taps to its children. */
  usesLongPress?: boolean;
  delayLongPress?: number;
  /** Takes the place of the opening when a thumbnail that opens on a tap is held. */
  handleLongPress?: () => void;
};

/** A thumbnail out of which its photo zooms to the full screen. */
export const ExpandableImageView = ({
  children,
  style,
  accessibilityLabel = 'View photo',
  disabled,
  flipImage,
  handlePress,
  usesLongPress,
  delayLongPress,
  handleLongPress,
  ...request
}: Props) => {
  const wrapper = useRef<View>(null);
  const { animatedValue, isVisible, expandedComponentRef, expandImage, refreshPosts } = useExpandableImage();
  const isInViewer = isVisible && expandedComponentRef === wrapper;
  const hiding = useAnimatedStyle(() => ({
    opacity: isInViewer && animatedValue.get() > ZOOM_START ? 0 : 1,
  }));
  const { posts } = request;

  useEffect(() => {
    if (isInViewer && posts) refreshPosts(posts);
  }, [isInViewer, posts, refreshPosts]);

  const isDisabled = disabled || !request.imageUri;

  const open = () => {
    if (isDisabled) return;
    wrapper.current?.measureInWindow((x, y, width, height) =>
      expandImage({
        ...request,
        contentFrame: { x, y, width, height },
        isImageFlipped: flipImage,
        expandedComponentRef: wrapper,
      }),
    );
    handlePress?.();
  };

  const content = <Animated.View style={[styles.content, hiding]}>{children}</Animated.View>;

  if (usesLongPress) {
    return (
      <HeldToOpen isDisabled={isDisabled} onOpen={open}>
        <View
          ref={wrapper}
          collapsable={false}
          accessibilityActions={isDisabled ? undefined : [{ name: 'expand', label: accessibilityLabel }]}
          onAccessibilityAction={open}
          style={style}
        >
          {content}
        </View>
      </HeldToOpen>
    );
  }

  // Without a photo to show it is no control, and leaves the touch to whatever lies around it.
  if (isDisabled) return <View style={style}>{content}</View>;

  return (
    <BaseButton.Pressable
      ref={wrapper}
      accessibilityLabel={accessibilityLabel}
      delayLongPress={delayLongPress}
      useThrottling={false}
      onPress={open}
      onLongPress={handleLongPress ?? open}
      style={style}
    >
      {content}
    </BaseButton.Pressable>
  );
};

type HoldProps = { isDisabled: boolean; onOpen: () => void; children: ReactNode };

const HeldToOpen = ({ isDisabled, onOpen, children }: HoldProps) => {
  const hold = Gesture.LongPress()
    .enabled(!isDisabled)
    .runOnJS(true)
    .onStart(() => {
      press.drop();
      onOpen();
    });

  return (
    <GestureDetector gesture={hold} touchAction="pan-y">
      {children}
    </GestureDetector>
  );
};

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
