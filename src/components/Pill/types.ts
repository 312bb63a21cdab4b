import type { Directory, PseudoDirectory } from '../../types';

/** A community, or "All communities". */
export type DirectoryEntry = Directory | PseudoDirectory;

/** A community as a row of an indented list. */
export type DirectoryFilter = DirectoryEntry & { offset: number };

/** What else a tab can be narrowed to; the short name stands beside a community's. */
export type PillFilterEntry = { id: number; name: string; shortName: string; offset: number };

/** Where the pill lies in the window. */
export type PillFrame = { x: number; y: number; width: number; height: number };

/** By the id of a row; what is truthy gives the row a dot. */
export type BadgeMap = Readonly<Record<number, unknown>>;
