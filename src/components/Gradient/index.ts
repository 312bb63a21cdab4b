export * from './GradientBorder';
export * from './GradientSeparator';
export * from './GradientText';
export * from './GradientView';
