import type { TimeZone } from './contract';

export const timeZone: TimeZone = {
  name: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  isOutdated: () => false,
};
