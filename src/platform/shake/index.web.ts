import { shakeListeners } from '../standIns';
import type { Shake } from './contract';

export const shake: Shake = { subscribe: shakeListeners.subscribe };
