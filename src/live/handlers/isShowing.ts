import type { CurrentRoute } from '../../routing';

/** Whether the parent has just this chat or list before them. */
export const isShowing = (
  route: CurrentRoute | undefined,
  name: string,
  params: Record<string, number | null | undefined>,
): boolean =>
  route?.name === name &&
  Object.entries(params).every(([key, id]) => (route.params as typeof params | undefined)?.[key] === id);
