export const DEFAULT_STACK_NAVIGATOR_OPTIONS = { headerShown: false, gestureEnabled: true } as const;

export const DEFAULT_TAB_NAVIGATOR_CONFIG = { headerShown: false } as const;

/** On these routes the system's back leaves the app, whatever lies below. */
export const exitRoutes = ['onboardingIntro'];

export const canExit = (routeName: string) => exitRoutes.includes(routeName);
