import { Theme } from '../theme';

const margin = Theme.spacing(1.75);

export const Touchable = {
  /** Makes a small icon as easy to hit as a large one. */
  hitSlop: { top: margin, bottom: margin, left: margin, right: margin },
};
