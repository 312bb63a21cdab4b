import { standIns } from '../standIns';
import type { DevicePermissions } from './contract';

export const permissions: DevicePermissions = {
  check: async name => standIns.permissions[name],
  request: async name => {
    if (standIns.permissions[name] === 'denied') {
      standIns.permissions[name] = 'granted';
    }

    return standIns.permissions[name];
  },
};
