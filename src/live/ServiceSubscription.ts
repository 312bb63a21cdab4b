/** What a service listens to; ended when its user signs out. */
export type ServiceSubscription = { unsubscribe(): void } | { remove(): void };
