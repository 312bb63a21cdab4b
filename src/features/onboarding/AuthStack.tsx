/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import { RouteConstants } from '../../constants';
import { createAppNativeStack, getScreenComponent, type AuthRouteParams } from '../../routing';

const Stack = createAppNativeStack<AuthRouteParams>();

const signup = getScreenComponent(() => require('./SignupScreen/SignupScreen').SignupScreen);
const confirmCode = getScreenComponent(
  () => require('./ConfirmCodeScreen/ConfirmCodeScreen').ConfirmCodeScreen,
);

export const AuthStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={RouteConstants.auth.SIGNUP_WITH_PHONE} getComponent={signup} />
    <Stack.Screen name={RouteConstants.auth.CONFIRM_CODE} getComponent={confirmCode} />
  </Stack.Navigator>
);
