import type { ComponentType } from 'react';

const wrappers = new WeakMap<ComponentType, ComponentType>();

/**
 * For a navigator's `getComponent`: the screen's module is loaded when its route
 * first shows. One loaded screen always gives the same component, so that a
 * redraw of the navigator does not mount the screen anew.
 */
export const getScreenComponent = (load: () => ComponentType) => (): ComponentType => {
  const Screen = load();
  const known = wrappers.get(Screen);

  if (known) return known;

  const LazyScreen = (props: object) => <Screen {...props} />;
  wrappers.set(Screen, LazyScreen);

  return LazyScreen;
};
