export { ClosingHeader } from './ClosingHeader';
export { EIRLHeaderMode, IRLHeader } from './IRLHeader';
