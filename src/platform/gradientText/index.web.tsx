import { Text, type TextStyle } from 'react-native';

import type { Gradient, GradientTextView } from './contract';
import { withEmoji } from './withEmoji';

/** Exact along an axis; a slanted line gets its direction, and the whole box as its length. */
const cssGradient = ({ colors, start = { x: 0.5, y: 0 }, end = { x: 0.5, y: 1 }, locations }: Gradient) => {
  const dx = end.x - start.x;
  const dy = end.y - start.y;
  const angle = (Math.atan2(dx, -dy) * 180) / Math.PI;
  const along = (location: number) => {
    if (dx === 0) return dy > 0 ? start.y + location * dy : 1 - start.y - location * dy;
    if (dy === 0) return dx > 0 ? start.x + location * dx : 1 - start.x - location * dx;
    return location;
  };
  const stops = colors.map(
    (color, index) => `${color} ${100 * along(locations?.[index] ?? index / (colors.length - 1))}%`,
  );
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`;
};

/** One element, so that a screen reader reads it once. */
export const GradientTextMask: GradientTextView = ({ gradient, style, ...text }) => {
  const fill = {
    backgroundImage: cssGradient(gradient),
    backgroundClip: 'text',
    // Unlike `color`, it also holds for runs inside that have a colour of their own.
    WebkitTextFillColor: 'transparent',
  } as unknown as TextStyle;
  return (
    <Text {...text} style={[style, fill]}>
      {withEmoji(text, { WebkitTextFillColor: gradient.colors[0] } as TextStyle)}
    </Text>
  );
};
