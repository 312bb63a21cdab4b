import { getCalendars } from 'expo-localization';

import type { TimeZone } from './contract';

export const timeZone: TimeZone = { name: () => getCalendars()[0].timeZone ?? 'UTC' };
