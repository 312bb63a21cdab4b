import { BackHandler } from 'react-native';

import type { BackButton } from './contract';

export const backButton: BackButton = {
  subscribe: listener => BackHandler.addEventListener('hardwareBackPress', listener),
};
