import { HexagonUtil } from '../../../utils';

export const TILE_CORNER_RADIUS = 20;

export const tileSize = (width: number) => ({ width, height: HexagonUtil.heightFromWidth(width) });
