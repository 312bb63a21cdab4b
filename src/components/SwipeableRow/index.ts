export { dropPress } from './dropPress';
export { SwipeableRow, type SwipeableRowHandle, type SwipeAction } from './SwipeableRow';
