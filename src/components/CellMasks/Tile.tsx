import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type ViewProps } from 'react-native';

import { HexagonUtil } from '../../utils';

export const CORNER_RADIUS = 20;
export const BORDER_WIDTH = 3;

/** The box of a hexagon. */
export const Tile = ({ width, style, ...props }: ViewProps & { width: number }) => (
  <View {...props} style={[{ width, height: HexagonUtil.heightFromWidth(width) }, style]} />
);

/** Lies over the middle of its tile. */
export const Layer = ({ children }: { children: ReactNode }) => <View style={styles.layer}>{children}</View>;

/** For a photo, which may come late or never, over the colour of its hexagon. A little larger, it leaves no edge of that. */
export const coveringColour: ImageStyle = {
  position: 'absolute',
  top: '-0.5%',
  left: '-0.5%',
  width: '101%',
  height: '101%',
};

type PictureProps = Pick<ImageProps, 'source' | 'placeholder' | 'style'> & { opacity?: number };

/** Fills whatever it lies in. The app's own pictures stay in memory, or each tile would decode them anew. */
export const Picture = ({ source, placeholder, opacity, style }: PictureProps) => (
  <Image
    accessibilityLabel=""
    source={source}
    placeholder={placeholder}
    placeholderContentFit="cover"
    {...(typeof source === 'string' ? { recyclingKey: source } : { cachePolicy: 'memory-disk' })}
    style={[StyleSheet.absoluteFill, { opacity }, style]}
  />
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
