import type { NavigationAction, NavigationState, ParamListBase, Router } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ObjectUtil } from '../utils';

type Screens = {
  /** What a screen is about, by the names of its params. A route without any has one screen. */
  readonly [name: string]: { about?: readonly string[] };
};

type Payload = { name: string; params?: { params?: object } };

/**
 * `navigate` returns to an open screen that is about the same thing, closing what lies above it. For another thing
 * it opens another screen; the library would go by the name alone, and turn the open one to the other thing.
 */
const returnToSameThing =
  (screens: Screens) =>
  <State extends NavigationState, Action extends NavigationAction>(
    router: Router<State, Action>,
  ): Partial<Router<State, Action>> => ({
    getStateForAction: (state, action, options) => {
      if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);

      const payload = action.payload as Payload;
      const subjectOf = (params: Payload['params'] = {}) => {
        // A flow of several steps is about what its steps are.
        const held = (params.params ?? params) as Record<string, unknown>;

        return screens[payload.name]?.about?.map(key => held[key]);
      };
      const subject = subjectOf(payload.params);
      const place = state.routes.findLastIndex(
        ({ name, params }) => name === payload.name && ObjectUtil.isEqual(subjectOf(params), subject),
      );

      return place < 0
        ? router.getStateForAction(state, { ...action, type: 'PUSH' }, options)
        : router.getStateForAction(
            { ...state, index: place, routes: state.routes.slice(0, place + 1) },
            action,
            options,
          );
    },
  });

/** Every native stack of the app is made here. */
export const createAppNativeStack = <Params extends ParamListBase>(screens: Screens = {}) => {
  const Stack = createNativeStackNavigator<Params>();
  const BaseNavigator = Stack.Navigator;
  const router = returnToSameThing(screens);
  const Navigator: typeof BaseNavigator = ({ screenOptions, ...props }) => (
    <BaseNavigator
      UNSTABLE_router={router}
      {...props}
      // Otherwise iOS 26 goes back on a swipe anywhere, also on a carousel.
      screenOptions={screen => ({
        fullScreenGestureEnabled: false,
        ...(typeof screenOptions === 'function' ? screenOptions(screen) : screenOptions),
      })}
    />
  );

  return { ...Stack, Navigator };
};
