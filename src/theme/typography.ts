import { fontsPresets } from './fonts';

export const typography = {
  default: { fontSize: 17, lineHeight: 22, letterSpacing: -0.041, ...fontsPresets.Medium },
  defaultEmphasized: { fontSize: 17, lineHeight: 22, letterSpacing: -0.041, ...fontsPresets.SemiBold },
  defaultBold: { fontSize: 17, lineHeight: 22, letterSpacing: -0.041, ...fontsPresets.Bold },
  header1: { fontSize: 24, lineHeight: 28, ...fontsPresets.SemiBold },
  header2: { fontSize: 20, lineHeight: 24, ...fontsPresets.SemiBold },
  smallEmphasized: { fontSize: 14, lineHeight: 16, ...fontsPresets.SemiBold },
  smallMedium: { fontSize: 14, lineHeight: 16, ...fontsPresets.Medium },
  smallBold: { fontSize: 14, lineHeight: 16, ...fontsPresets.Bold },
  extraSmall: { fontSize: 12, lineHeight: 12, ...fontsPresets.SemiBold },
  extraSmallMedium: { fontSize: 12, lineHeight: 12, ...fontsPresets.Medium },
  extraSmallEmphasized: { fontSize: 12, lineHeight: 12, ...fontsPresets.Bold },
} as const;
