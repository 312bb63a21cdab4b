import { Border } from './Border';
import { Dotted } from './Dotted';
import { Shape } from './Shape';
import { Spinner } from './Spinner';
import { View } from './View';

export type { HexagonGradientStop } from './Shape';

export const Hexagon = { Border, Dotted, Shape, Spinner, View };
