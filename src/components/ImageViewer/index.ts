export { BeneathImageViewer } from './BeneathImageViewer';
export { ExpandableImageContainer } from './ExpandableImageContainer';
export { useExpandableImage } from './ExpandableImageContext';
export { ExpandableImageProvider } from './ExpandableImageProvider';
export { ExpandableImageView } from './ExpandableImageView';
export { HeroImage } from './HeroImage';
export { useMediaMenu } from './useMediaMenu';
