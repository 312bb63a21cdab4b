import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { HexagonUtil } from '../../utils';

export const CORNER_RADIUS = 20;
export const BORDER_WIDTH = 3;

const sizeOfTile = (width: number) => ({ width, height: HexagonUtil.heightFromWidth(width) });

/** The box of a hexagon. */
export const Tile = ({ width, style, ...props }: ViewProps & { width: number }) => (
  <View {...props} style={[sizeOfTile(width), style]} />
);

/** Lies over the middle of its tile. */
export const Layer = ({ children }: { children: ReactNode }) => <View style={styles.layer}>{children}</View>;

/** Fills whatever it lies in. */
export const Picture = ({ source, opacity }: Pick<ImageProps, 'source'> & { opacity?: number }) => (
  <Image
    accessibilityLabel=""
    source={source}
    recyclingKey={typeof source === 'string' ? source : undefined}
    style={[StyleSheet.absoluteFill, { opacity }]}
  />
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
