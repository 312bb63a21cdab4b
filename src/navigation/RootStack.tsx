/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import { RouteConstants } from '../constants';
import {
  createAppNativeStack,
  DEFAULT_STACK_NAVIGATOR_OPTIONS,
  getScreenComponent,
  type RootRouteParams,
} from '../routing';

const { AUTH, CAROUSEL, LOADING, MAIN, PROFILE } = RouteConstants.public;

type Entry = { load: () => ComponentType; animation?: NativeStackNavigationOptions['animation'] };

const screens: Record<keyof RootRouteParams, Entry> = {
  [MAIN]: { load: () => require('./MainStack').MainStack, animation: 'fade' },
  [PROFILE]: {
    load: () => require('../features/onboarding/ProfileStack/ProfileStack').ProfileStack,
    animation: 'slide_from_right',
  },
  [AUTH]: { load: () => require('../features/onboarding/AuthStack').AuthStack },
  [CAROUSEL]: {
    load: () => require('../features/onboarding/CarouselStack').CarouselStack,
    animation: 'fade',
  },
  [LOADING]: { load: () => require('../features/onboarding/LoadingScreen/LoadingScreen').LoadingScreen },
};

const Stack = createAppNativeStack<RootRouteParams>();

export const RootStack = () => (
  <Stack.Navigator initialRouteName={LOADING} screenOptions={DEFAULT_STACK_NAVIGATOR_OPTIONS}>
    {(Object.keys(screens) as (keyof RootRouteParams)[]).map(name => (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={getScreenComponent(screens[name].load)}
        options={{ animation: screens[name].animation }}
      />
    ))}
  </Stack.Navigator>
);
