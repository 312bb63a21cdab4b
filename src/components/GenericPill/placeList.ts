import { DeviceConstants } from '../../constants';

/** In the window's coordinates. */
export type PillFrame = { x: number; y: number; width: number; height: number };

export type ListPlacement = {
  /** Makes the list as wide as the pill. */
  shouldDropDownInheritWidth?: boolean;
  /** How far the list stands in from the pill's left edge. */
  pillDropDownLeftEmptySpace?: number;
  /** Always opens the list above the pill. */
  shouldInverseDirection?: boolean;
  /** The list's expected height: it opens above the pill when the room below is short of that. */
  inverseDirectionRemainingSpace?: number;
  /** Of a footer that the list must not cover. */
  footerHeight?: number;
};

const GAP = 4;
const SPARE_ROOM_BELOW = 64;

const topAbove = ({ y, height }: PillFrame, placement: ListPlacement) => {
  const expected = placement.inverseDirectionRemainingSpace;
  if (placement.shouldInverseDirection) return y - 2 * height - 32;

  return expected && DeviceConstants.SCREEN_HEIGHT - y < expected + SPARE_ROOM_BELOW
    ? y - expected - GAP
    : undefined;
};

export const placeList = (frame: PillFrame, placement: ListPlacement) => {
  const { shouldDropDownInheritWidth, pillDropDownLeftEmptySpace: inset, footerHeight = 0 } = placement;
  const bottom = DeviceConstants.SCREEN_HEIGHT - footerHeight;
  const above = topAbove(frame, placement);
  const top = above ?? frame.y + frame.height + GAP;

  return {
    top,
    left: frame.x,
    size: {
      ...(inset !== undefined && { marginLeft: inset }),
      ...(shouldDropDownInheritWidth && { width: frame.width - (inset ?? 0) }),
      // Below, the last row must stay in reach; above, the list has at least the room down to the pill.
      maxHeight: above === undefined ? bottom - top : Math.max(bottom - frame.y, frame.y - GAP - top),
    },
  };
};
