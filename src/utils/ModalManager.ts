import { DeviceEvents } from './DeviceEvents';

/** The overlays that can cover the whole app. */
export enum EModalName {
  NETWORK_SPINNER = 'network-spinner',
  NO_NETWORK = 'no-network',
}

/** The payload of the device event "modal-toggle-listener". */
export type ModalToggleEvent = {
  modalName: EModalName;
  /** Whether to show the modal. */
  value: boolean;
  options?: Record<string, unknown>;
};

/** Asks for an overlay; the modal layer at the root of the app draws it. */
export const ModalManager = {
  toggle: (modalName: EModalName, visible: boolean, options?: Record<string, unknown>) =>
    DeviceEvents.emit<ModalToggleEvent>('modal-toggle-listener', { modalName, value: visible, options }),
};
