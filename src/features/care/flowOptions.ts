import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

export const flowOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
};
