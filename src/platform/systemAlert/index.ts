import { Alert } from 'react-native';

import type { SystemAlert } from './contract';

export const systemAlert: SystemAlert = {
  ask: ({ title, message, choices, preferred }) =>
    new Promise(resolve =>
      Alert.alert(
        title,
        message,
        choices.map(text => ({ text, isPreferred: text === preferred, onPress: () => resolve(text) })),
        { cancelable: true, onDismiss: () => resolve(undefined) },
      ),
    ),
};
