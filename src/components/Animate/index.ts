import { Fade } from './Fade';
import { FadeIn } from './FadeIn';
import { useFade } from './useFade';
import { useScroll } from './useScroll';

export { AnimatedTitle } from './AnimatedTitle';
export { AnimationContext, AnimationProvider, useAnimations } from './AnimationProvider';

export const Animate = { Fade, FadeIn };
export const AnimateHook = { useFade, useScroll };
