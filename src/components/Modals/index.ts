export { ActivityIndicatorModal } from './ActivityIndicatorModal';
export { Modal } from './Modal';
export { Modals } from './Modals';
