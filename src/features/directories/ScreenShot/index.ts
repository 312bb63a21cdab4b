import { FeedShot } from './FeedShot';
import { GatheringsShot } from './GatheringsShot';

export type { ShotHandle } from './OffScreenFrame';

/** Pictures of a community, taken out of sight. */
export const ScreenShot = { Feed: FeedShot, Gatherings: GatheringsShot };
