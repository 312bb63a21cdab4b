import { standIns } from '../standIns';
import type { Monitoring } from './contract';

/** Nothing leaves the browser. */
export const monitoring: Monitoring = {
  start: async () => {},
  setAttributes: async () => {},
  setUser: async () => {},
  log: async (message, context) => void standIns.logLines.push({ message, context }),
};
