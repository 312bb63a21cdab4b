import { CommonUtil, type Size } from '../../utils';
import type { Frame } from './ExpandableImageContext';

/** How a view of the window's size is moved and shrunk to lie over a thumbnail; absent for one without a size. */
export const getZoomStart = ({ x, y, width, height }: Frame, window: Size) => {
  const fill = CommonUtil.sizeThatFills(window, { width, height });
  const [scaleX, scaleY] = [fill.width / window.width, fill.height / window.height];
  if (!scaleX || !scaleY) return undefined;

  return { scaleX, scaleY, x: x + (width - window.width) / 2, y: y + (height - window.height) / 2 };
};
