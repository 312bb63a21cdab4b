import { HexagonBorder } from './HexagonBorder';
import { HexagonDotted } from './HexagonDotted';
import { HexagonShape } from './HexagonShape';
import { HexagonSpinner } from './HexagonSpinner';
import { HexagonView } from './HexagonView';

export type { HexagonGradientStop } from './HexagonShape';
export { LoadingVeil } from './LoadingVeil';

export const Hexagon = {
  Border: HexagonBorder,
  Dotted: HexagonDotted,
  Shape: HexagonShape,
  Spinner: HexagonSpinner,
  View: HexagonView,
};
