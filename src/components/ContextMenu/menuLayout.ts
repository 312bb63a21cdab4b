import { DeviceConstants } from '../../constants';
import { Theme } from '../../theme';
import {
  FONT_SCALE,
  MENU_TEXT_DARK_COLOR,
  MENU_TEXT_DESTRUCTIVE_COLOR_DARK,
  MENU_TEXT_DESTRUCTIVE_COLOR_LIGHT,
  MENU_TEXT_LIGHT_COLOR,
  MENU_TITLE_COLOR,
  MENU_TRANSFORM_ORIGIN_TOLERENCE,
  MENU_WIDTH,
} from './constants';

type Vertical = 'top' | 'bottom';
type Horizontal = 'left' | 'center' | 'right';
/** The point that a menu grows out of. */
export type Anchor = `${Vertical}-${Horizontal}`;

export type Rect = { x: number; y: number; width: number; height: number };

export const contextMenuStyleGuide = {
  spacing: Theme.spacing(1),
  typography: { callout: { ...Theme.typography.default }, callout2: { ...Theme.typography.smallMedium } },
};

const { spacing, typography } = contextMenuStyleGuide;
const { lineHeight } = typography.callout;

export const MenuItemHeight = () => {
  'worklet';
  return lineHeight * FONT_SCALE + spacing * 2.5;
};

/** The rows, a line between any two of them, and a bar for each separator. */
export const calculateMenuHeight = (itemLength: number, separatorCount: number) => {
  'worklet';
  return MenuItemHeight() * itemLength + (itemLength - 1 + separatorCount * spacing);
};

/** A menu scales about its anchor when it is shifted there before the scaling, and back after it. */
export const menuAnimationAnchor = (
  anchorPoint: Anchor,
  itemWidth: number,
  itemLength: number,
  itemsWithSeparatorLength: number,
) => {
  'worklet';
  const height = calculateMenuHeight(itemLength, itemsWithSeparatorLength);
  const [vertical, horizontal] = anchorPoint.split('-') as [Vertical, Horizontal];
  const half = MENU_WIDTH / 2;
  const beginX = { left: -half, center: itemWidth, right: half }[horizontal];
  const endX = { left: half, center: 0, right: -half }[horizontal];
  const y = vertical === 'top' ? height / 2 : -height / 2;

  return {
    beginningTransformations: { translateX: beginX, translateY: -y },
    endingTransformations: { translateX: endX, translateY: y },
  };
};

/** The side of the screen that a content leans to. */
const sideOf = ({ x, width }: Rect): Horizontal => {
  'worklet';
  const offset = x + width / 2 - DeviceConstants.SCREEN_WIDTH / 2;
  if (Math.abs(offset) <= MENU_TRANSFORM_ORIGIN_TOLERENCE) return 'center';
  return offset > 0 ? 'right' : 'left';
};

export const getTransformOrigin = (rect: Rect): Anchor => {
  'worklet';
  return `top-${sideOf(rect)}`;
};

/** Where a menu starts so that it ends with a content on the right, or stands in its middle. */
export const leftOrRight = (rect: Rect) => {
  'worklet';
  const free = rect.width - MENU_WIDTH;
  return { left: 0, center: free / 2, right: free }[sideOf(rect)];
};

export const getColor = (
  isTitle: boolean | undefined,
  isDestructive: boolean | undefined,
  themeValue: 'light' | 'dark',
) => {
  if (isTitle) return MENU_TITLE_COLOR;
  if (isDestructive) {
    return themeValue === 'dark' ? MENU_TEXT_DESTRUCTIVE_COLOR_DARK : MENU_TEXT_DESTRUCTIVE_COLOR_LIGHT;
  }
  return themeValue === 'dark' ? MENU_TEXT_DARK_COLOR : MENU_TEXT_LIGHT_COLOR;
};
