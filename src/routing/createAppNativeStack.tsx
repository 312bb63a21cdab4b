import type { NavigationAction, NavigationState, ParamListBase, Router } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

/**
 * `navigate` to a screen that is already open in the stack returns to it, closing
 * what lies above; the library by itself would open the screen a second time.
 * `push`, or `navigate` with `pop: false`, opens a second copy on purpose.
 */
const returnToOpenScreen = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) => {
    if (action.type !== 'NAVIGATE') {
      return router.getStateForAction(state, action, options);
    }

    // The payload always has the key `pop`, mostly undefined, so a spread default would be overwritten.
    const payload = action.payload as { pop?: boolean } | undefined;
    const returning = { ...action, payload: { ...payload, pop: payload?.pop ?? true } } as Action;

    return router.getStateForAction(state, returning, options);
  },
});

/** Every native stack of the app is made here. */
export const createAppNativeStack = <Params extends ParamListBase>() => {
  const Stack = createNativeStackNavigator<Params>();
  const BaseNavigator = Stack.Navigator;
  const Navigator: typeof BaseNavigator = props => (
    <BaseNavigator UNSTABLE_router={returnToOpenScreen} {...props} />
  );

  return { ...Stack, Navigator };
};
