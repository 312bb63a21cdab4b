import { getCalendars } from 'expo-localization';

import type { TimeZone } from './contract';

const name = () => getCalendars()[0].timeZone ?? 'UTC';

/** Hermes keeps this one's offsets, and React Native never tells it of another. */
const nameAtStart = name();

export const timeZone: TimeZone = { name, isOutdated: () => name() !== nameAtStart };
