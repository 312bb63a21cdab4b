import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { HexagonUtil } from '../../utils';

export const CORNER_RADIUS = 20;
export const BORDER_WIDTH = 3;

/** The box of a hexagon. */
export const Tile = ({ width, style, ...props }: ViewProps & { width: number }) => (
  <View {...props} style={[{ width, height: HexagonUtil.heightFromWidth(width) }, style]} />
);

/** Lies over the middle of its tile. */
export const Layer = ({ children }: { children: ReactNode }) => <View style={styles.layer}>{children}</View>;

type PictureProps = Pick<ImageProps, 'source' | 'placeholder'> & { opacity?: number };

/** Fills whatever it lies in. The app's own pictures stay in memory, or each tile would decode them anew. */
export const Picture = ({ source, placeholder, opacity }: PictureProps) => (
  <Image
    accessibilityLabel=""
    source={source}
    placeholder={placeholder}
    placeholderContentFit="cover"
    {...(typeof source === 'string' ? { recyclingKey: source } : { cachePolicy: 'memory-disk' })}
    style={[StyleSheet.absoluteFill, { opacity }]}
  />
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
