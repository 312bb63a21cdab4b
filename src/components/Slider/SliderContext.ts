import { createContext, use, type RefObject } from 'react';
import type { Animated } from 'react-native';

export type Pager = { setPage: (index: number) => void };

export type PageEvent = { nativeEvent: { position?: number } };

type SliderState = {
  /** The page shown. */
  curSlideIndex: number;
  slideRef: RefObject<Pager | null>;
  handleSetSlide: (index: number) => void;
  handleSlideChange: (event: PageEvent) => void;
  /** Moves one page on; does nothing in the first moments after the slider appeared. */
  handleSlidePress: () => void;
  /** Fades the content of a page in and out as the page comes and goes. */
  animateViewStyle: (index: number) => { opacity: Animated.AnimatedInterpolation<number> };
};

export const SliderContext = createContext<SliderState | null>(null);

export const useSlider = () => {
  const slider = use(SliderContext);
  if (!slider) {
    throw new Error('Slider components are compound component. Must be used inside SliderContainer.');
  }
  return slider;
};
