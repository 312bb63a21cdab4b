export { ActionsControl, type SpokenAction } from './ActionsControl';
export { Covered } from './Covered';
export { useFocusVisit } from './useFocusVisit';
export { UnseenButton } from './UnseenButton';
