export { PinchToZoom } from './PinchToZoom';
