import { palette } from './palette';
import { spacing } from './spacing';

/** Black, and drawn the same on every platform. A box shadow spreads by twice the radius of a drop shadow. */
export const shadow = (x: number, y: number, radius: number, opacity: number) => ({
  boxShadow: `${x}px ${y}px ${2 * radius}px ${palette.derivedColor.black(opacity)}`,
});

export const dropShadow = {
  eventCard: shadow(0, 5, spacing(1.875), 0.1),
  fyiCard: shadow(0, 2.5, spacing(1.875), 0.1),
  familyCarouselItem: shadow(3, 5, spacing(0.5), 0.5),
  directorySwitcher: shadow(0, 2, spacing(0.625), 0.25),
  profileCard: shadow(0, 2, spacing(0.625), 0.1),
};
