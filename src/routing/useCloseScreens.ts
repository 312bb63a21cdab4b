import { NavigationRouteContext, StackActions, useNavigation } from '@react-navigation/native';
import { use } from 'react';

/**
 * Gives a way to close the calling screen and, with a count above one, those beneath it. Unlike going back it
 * never hits another screen: not when one has opened above meanwhile, nor when this one has closed already.
 */
export const useCloseScreens = () => {
  const navigation = useNavigation();
  const source = use(NavigationRouteContext)?.key;

  return (count = 1) => {
    const stack = source ? navigation.getState() : undefined;
    const place = stack?.type === 'stack' ? stack.routes.findIndex(({ key }) => key === source) : 0;

    if (place > 0) navigation.dispatch({ ...StackActions.pop(count), source, target: stack?.key });
    // The first screen of a flow leaves with its flow.
    else if (place === 0) navigation.goBack();
  };
};
