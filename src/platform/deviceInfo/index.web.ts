import type { DeviceInformation } from './contract';

export const deviceInfo: DeviceInformation = {
  isEmulator: async () => false,
  type: 'browser',
  model: 'browser',
  id: 'browser',
  systemVersion: '',
};
