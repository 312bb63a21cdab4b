import RNShake from 'react-native-shake';

import type { Shake } from './contract';

export const shake: Shake = { subscribe: listener => RNShake.addListener(listener) };
