import { Platform } from 'react-native';

export const isIOS17OrHigher = () => Platform.OS === 'ios' && parseInt(String(Platform.Version), 10) >= 17;
