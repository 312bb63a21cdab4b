import { palette } from './palette';
import { spacing } from './spacing';

const shadow = (x: number, y: number, radius: number, opacity: number) => ({
  boxShadow: `${x}px ${y}px ${radius}px ${palette.derivedColor.black(opacity)}`,
});

/** Drawn the same on every platform. */
export const dropShadow = {
  eventCard: shadow(0, 5, spacing(1.875), 0.1),
  fyiCard: shadow(0, 2.5, spacing(1.875), 0.1),
  familyCarouselItem: shadow(3, 5, spacing(0.5), 0.5),
  directorySwitcher: shadow(0, 2, spacing(0.625), 0.25),
  profileCard: shadow(0, 2, spacing(0.625), 0.1),
};
