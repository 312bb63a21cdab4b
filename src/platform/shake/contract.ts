import type { Subscription } from '../Subscription';

export type Shake = { subscribe(listener: () => void): Subscription };
