import Svg, { Path, type SvgProps } from 'react-native-svg';

import { type PaletteColor, Theme } from '../../theme';

type Layer = {
  d: string;
  /**
   * A "line" is stroked, "dashes" are a broken line, the "inside" shows only in the caller's `fill`. Any other layer is
   * an area in the icon's colour; most are the outline of a line, which a stroke thickens.
   */
  role?: string;
  /** A colour of its own, whatever the caller's. */
  paint?: string;
  width?: number;
};

type Look = {
  /** Colour while the caller gives none. */
  tint?: string;
  /** Points, when not 24 x 24. `strokeWidth` counts in points at this size. */
  size?: number[];
  box?: number[];
  /** Thickness of its lines in units of the box. */
  weight?: number;
  /** It has no lines: `fill` is its colour. */
  solid?: boolean;
};

/** Most are one path in the usual look. */
export type Drawing = string | (Look & (Layer | { layers: Layer[] }));

export type IconProps = SvgProps & { size?: number };

const isPaletteColor = (name: string): name is PaletteColor => name in Theme.palette.color;
const toColor = (paint: string) => (isPaletteColor(paint) ? Theme.palette.color[paint] : paint);

/** The colours of one look: line icons listen to `stroke` first, solid ones to `fill`. */
const tintOf = ({ solid, tint = 'lightOrange' }: Look, { stroke, fill, color }: IconProps) => {
  const asked = solid ? (fill ?? color ?? stroke) : (stroke ?? color ?? fill);
  return asked ?? toColor(tint);
};

/** A decoration: screen readers hear the control around it. */
export const createIcon = (source: Drawing) => {
  const drawing = typeof source === 'string' ? { d: source } : source;
  const { solid, size: [ownWidth = 24, ownHeight = 24] = [], weight = 16 } = drawing;
  const { box = [0, 0, 256, 256] } = drawing;
  const layers = 'd' in drawing ? [drawing] : drawing.layers;
  const [, , boxWidth = 256] = box;

  const Icon = ({ size, width, height, stroke, strokeWidth, fill, color, ...props }: IconProps) => {
    const tint = tintOf(drawing, { stroke, fill, color });
    const asked = strokeWidth === undefined ? undefined : (Number(strokeWidth) * boxWidth) / ownWidth;
    const thickness = asked ?? weight;
    const thicker = solid ? 0 : Math.max(0, thickness - weight);
    const drawnWidth =
      width ?? size ?? (height === undefined ? ownWidth : (Number(height) * ownWidth) / ownHeight);
    const drawnHeight = height ?? (Number(drawnWidth) * ownHeight) / ownWidth;

    return (
      <Svg aria-hidden width={drawnWidth} height={drawnHeight} viewBox={box.join(' ')} {...props}>
        {layers.map(({ d, role, paint, width: ownThickness }) => {
          const shade = paint ? toColor(paint) : tint;
          if (role === 'inside') return <Path key={d} d={d} fill={fill ?? 'none'} />;
          if (role === 'line' || role === 'dashes') {
            const dash = role === 'dashes' ? [thickness * 1.5, thickness * 1.5] : undefined;
            return (
              <Path
                key={`${role}${d}`}
                d={d}
                fill="none"
                stroke={shade}
                strokeWidth={ownThickness ?? thickness}
                strokeLinecap={dash ? 'butt' : 'round'}
                strokeLinejoin="round"
                strokeDasharray={dash}
              />
            );
          }
          return (
            <Path
              key={d}
              d={d}
              fill={shade}
              stroke={!paint && thicker > 0 ? shade : undefined}
              strokeWidth={paint ? undefined : thicker}
              strokeLinejoin="round"
            />
          );
        })}
      </Svg>
    );
  };
  return Icon;
};
