export { ActionsControl, type SpokenAction } from './ActionsControl';
export { announce } from './announce';
export { Covered } from './Covered';
export { createUseIsLatest } from './createUseIsLatest';
export { StillOpening } from './StillOpening';
export { useFocusVisit } from './useFocusVisit';
export { UnseenButton } from './UnseenButton';
