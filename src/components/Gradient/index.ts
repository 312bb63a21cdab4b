export { GradientBorder } from './GradientBorder';
export { GradientSeparator } from './GradientSeparator';
export { GradientText } from './GradientText';
export { GradientView } from './GradientView';
