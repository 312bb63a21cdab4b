export { SwipeableRow, type SwipeableRowHandle, type SwipeAction } from './SwipeableRow';
