import { FittedPhoto, type PinchToZoomProps } from './FittedPhoto';

/** Only iOS zooms. */
export const PinchToZoom = ({ imageSrc, onError }: PinchToZoomProps) => (
  <FittedPhoto imageSrc={imageSrc} onError={onError} />
);
