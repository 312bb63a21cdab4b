import type { StackCardStyleInterpolator } from '@react-navigation/stack';

const slideFrom =
  (direction: string): StackCardStyleInterpolator =>
  ({ current, layouts }) => {
    const offset = current.progress.interpolate({
      inputRange: [0, 1],
      outputRange: [layouts.screen.height, 0],
    });
    const opacity = current.progress.interpolate({
      inputRange: [0, 1],
      outputRange: [0, 0.5],
      extrapolate: 'clamp',
    });

    return {
      cardStyle: { transform: [direction === 'left' ? { translateX: offset } : { translateY: offset }] },
      overlayStyle: { opacity },
    };
  };

const fade: StackCardStyleInterpolator = ({ current }) => ({
  cardStyle: { opacity: current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1] }) },
});

export const StackUtil = {
  /** The movement of a card: "slide" from the right with "left", else from the bottom, or "fade". */
  transition: (kind: string, direction: string): StackCardStyleInterpolator => {
    if (kind === 'slide') return slideFrom(direction);

    return kind === 'fade' ? fade : () => ({});
  },
};
