import { dropShadow } from './dropShadow';
import { fontsPresets } from './fonts';
import { palette } from './palette';
import { spaceUnit, spacing } from './spacing';
import { typography } from './typography';

export { shadow } from './dropShadow';

export const Theme = { fontsPresets, palette, spaceUnit, spacing, typography, dropShadow };

export type FontPreset = keyof typeof fontsPresets;
export type PaletteColor = keyof typeof palette.color;
export type TypographyVariant = keyof typeof typography;
