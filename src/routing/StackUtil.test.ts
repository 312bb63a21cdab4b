import type { StackCardInterpolationProps } from '@react-navigation/stack';
import { Animated } from 'react-native';

import { StackUtil } from './StackUtil';

const halfWay = {
  current: { progress: new Animated.Value(0.5) },
  layouts: { screen: { width: 400, height: 800 } },
} as unknown as StackCardInterpolationProps;

const styleOf = (kind: string, direction: string) =>
  JSON.parse(JSON.stringify(StackUtil.transition(kind, direction)(halfWay))) as unknown;

it.each([
  ['slide', 'bottom', { cardStyle: { transform: [{ translateY: 400 }] }, overlayStyle: { opacity: 0.25 } }],
  ['slide', 'left', { cardStyle: { transform: [{ translateX: 400 }] }, overlayStyle: { opacity: 0.25 } }],
  ['fade', 'bottom', { cardStyle: { opacity: 0.5 } }],
  ['flip', 'bottom', {}],
])('%s from the %s, half way', (kind, direction, style) => {
  expect(styleOf(kind, direction)).toEqual(style);
});
