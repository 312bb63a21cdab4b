export { SwipeableRow, type SwipeableRowHandle } from './SwipeableRow';
