export { EIRLHeaderMode, IRLHeader } from './IRLHeader';
