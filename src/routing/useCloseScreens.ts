import { NavigationRouteContext, StackActions, useNavigation } from '@react-navigation/native';
import { use } from 'react';

import type { Sketch } from '../utils';

/**
 * Gives a way to close the flow of the calling step, with all its steps and without what has opened above it.
 * It also ends what was begun there.
 */
export const useCloseFlow = (sketch?: Sketch) => {
  const navigation = useNavigation();

  return () => {
    sketch?.end();
    // It speaks for the flow's own screen in the stack around it, and so names that as the one to go.
    const flow = navigation.getParent();
    const around = flow?.getState();

    if (around?.type === 'stack' && around.index > 0) {
      flow?.dispatch({ ...StackActions.pop(), target: around.key });
    }
  };
};

/**
 * Gives a way to close the calling screen and, with a count above one, those beneath it. Unlike going back it
 * never hits another screen: not when one has opened above meanwhile, nor when this one has closed already.
 * For a form it also ends what was begun there, and so serves its cross as well as its saving.
 */
export const useCloseScreens = (sketch?: Sketch) => {
  const navigation = useNavigation();
  const closeFlow = useCloseFlow();
  const source = use(NavigationRouteContext)?.key;

  return (count = 1) => {
    sketch?.end();
    const stack = source ? navigation.getState() : undefined;
    if (stack?.type !== 'stack') return navigation.goBack();
    const place = stack.routes.findIndex(({ key }) => key === source);

    if (place > 0) navigation.dispatch({ ...StackActions.pop(count), source, target: stack.key });
    // The first screen of a flow leaves with its flow.
    else if (place === 0) closeFlow();
  };
};
