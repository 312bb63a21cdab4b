import { designName, DeviceType, deviceType, isDevice, modelId, modelName, osVersion } from 'expo-device';

import type { DeviceInformation } from './contract';

const types: Record<DeviceType, string> = {
  [DeviceType.UNKNOWN]: 'unknown',
  [DeviceType.PHONE]: 'phone',
  [DeviceType.TABLET]: 'tablet',
  [DeviceType.DESKTOP]: 'desktop',
  [DeviceType.TV]: 'tv',
};

export const deviceInfo: DeviceInformation = {
  isEmulator: async () => !isDevice,
  type: types[deviceType ?? DeviceType.UNKNOWN],
  model: modelName ?? 'unknown',
  id: (modelId as string | null) ?? designName ?? 'unknown',
  systemVersion: osVersion ?? '',
};
