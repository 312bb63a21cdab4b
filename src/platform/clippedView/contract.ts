import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A box of which only what lies inside the outline shows. */
export type ClippedViewProps = {
  /** Vector path data, in points from the top left of the box. */
  outline: string;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};
