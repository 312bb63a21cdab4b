/** Each channel from 0 to 255. */
type RGB = { r: number; g: number; b: number };

/**
 * Takes exactly six hex digits, with or without "#", so "#fff" gives null. A channel of "00" is
 * still a non-empty text and passes the check.
 */
const hexToRGB = (color: string): RGB | null => {
  const [, r, g, b] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? [];
  return r && g && b ? { r: parseInt(r, 16), g: parseInt(g, 16), b: parseInt(b, 16) } : null;
};

const rgbToHex = ({ r, g, b }: RGB) =>
  `#${[r, g, b].map(channel => channel.toString(16).padStart(2, '0')).join('')}`;

const interpolateRGB = (from: RGB, to: RGB, fraction: number): RGB => {
  const clamped = Math.min(Math.max(fraction, 0), 1);
  // Rounds down to a whole number, since `rgbToHex` would otherwise write hex fractions: halfway
  // from 0 to 255 is 127, "7f".
  const between = (start: number, end: number) => Math.floor(clamped * (end - start) + start);
  return { r: between(from.r, to.r), g: between(from.g, to.g), b: between(from.b, to.b) };
};

export const ColorUtil = {
  hexToRGB,
  rgbToHex,
  interpolateRGB,
  interpolateHex: (from: string, to: string, fraction: number) => {
    const start = hexToRGB(from);
    const end = hexToRGB(to);
    return start && end && rgbToHex(interpolateRGB(start, end, fraction));
  },
};
