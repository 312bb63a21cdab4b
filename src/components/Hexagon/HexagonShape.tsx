import { useId } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import Svg, { ClipPath, Defs, Image, LinearGradient, Path, Stop } from 'react-native-svg';

import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';

/** One colour of a gradient that runs from the top (offset 0) to the bottom (offset 1). */
export type HexagonGradientStop = { offset: number; color: string; opacity: number };

type Props = {
  width?: number;
  cornerRadius?: number;
  color?: string;
  /** Replaces the colour. */
  gradient?: readonly HexagonGradientStop[];
  opacity?: number;
  image?: ImageSourcePropType;
  imageOpacity?: number;
  /** Draws a red edge. */
  error?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const HexagonShape = ({
  width,
  cornerRadius = 0,
  color = 'rgba(252, 239, 224, 1)',
  gradient,
  opacity,
  image,
  imageOpacity,
  error,
  style,
}: Props) => {
  // In the browser all drawings share one space of names.
  const id = useId().replace(/[^\w-]/g, '');
  if (!width) return null;

  const outline = HexagonUtil.descriptionPath(width, cornerRadius);
  return (
    <Svg
      aria-hidden
      width={Math.ceil(width)}
      height={Math.ceil(HexagonUtil.heightFromWidth(width))}
      opacity={opacity}
      style={style}
    >
      <Defs>
        {image && (
          <ClipPath id={`clip-${id}`}>
            <Path d={outline} />
          </ClipPath>
        )}
        {gradient && (
          <LinearGradient id={`gradient-${id}`} x1="0%" y1="0%" x2="0%" y2="100%">
            {gradient.map(stop => (
              <Stop
                key={stop.offset}
                offset={`${stop.offset * 100}%`}
                stopColor={stop.color}
                stopOpacity={stop.opacity}
              />
            ))}
          </LinearGradient>
        )}
      </Defs>
      <Path
        d={outline}
        fill={gradient ? `url(#gradient-${id})` : color}
        stroke={error ? Theme.palette.color.red : 'none'}
      />
      {image && (
        <Image
          // A little larger than the drawing, so that no edge shows through.
          x="-0.5%"
          y="-0.5%"
          width="101%"
          height="101%"
          preserveAspectRatio="xMidYMid slice"
          href={image}
          opacity={imageOpacity}
          clipPath={`url(#clip-${id})`}
        />
      )}
    </Svg>
  );
};
