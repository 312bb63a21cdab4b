import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';

export type Gradient = {
  colors: readonly [string, string, ...string[]];
  /** Fractions of the box; by default from the top centre to the bottom centre. */
  start?: { x: number; y: number };
  end?: { x: number; y: number };
  /** Where each colour lies along the line, from 0 to 1. */
  locations?: readonly [number, number, ...number[]];
};

/** A text whose glyphs are filled with a gradient, laid out as the plain text would be. */
export type GradientTextView = (props: TextProps & { gradient: Gradient }) => ReactNode;
