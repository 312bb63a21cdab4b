/** The app's own records and codes, so that the two sides cannot drift apart. */
import type { User } from '../../src/types/records';

export type * from '../../src/types/records';
export * from '../../src/types/chat';
export * from '../../src/constants/codes';

/** A household as other households see it. */
export type PublicUser = User & {
  /** The family that invited this one. */
  createdBy?: number;
};
